namespace Mirevo.Client.Lobby;

/// <summary>Somebody who invites the player.</summary>
public class PopupTeamInviteItem : UILink
{
    public Node HeadPoint, Select;
    public Text UserName, Dan, invitedetail;
    public Image DanIcon;

    TeamInviteData? _invite;
    UIHeadBoxItem? _head;
    Action<TeamInviteData>? _clicked;

    public override void Initialize() => SetClickEvent(Choose);

    public void RefreshByTeamInviteData(TeamInviteData invite, Action<TeamInviteData> clicked)
    {
        (_invite, _clicked) = (invite, clicked);
        var head = UIHeadBoxItem.ShowAt(ref _head, HeadPoint);
        invitedetail.Content = Localization.GetText(invite.type == INVITETYPE.InviteObserve ? "Invite_Type_2"
            : invite.Mode == PVPMODE.Custom ? "Invite_Type_3" : "Invite_Type_1");
        if (PlayerInfoManager.Instance.GetPlayerInfo(invite.InviteUserId, true) is not { } player)
            return;
        head?.InitUI(player, Choose);
        UserName.Content = player.ShownName;
        if (CupDataMgr.Instance.GetCupDataByScore(player.MMR) is not { } cup)
            return;
        Dan.Content = Localization.GetCfgText(cup.Name);
        DanIcon.SetSpriteDynamic(cup.Icon2);
    }

    public void SetSelectedID(string id) => Select.SetActive(_invite?.InviteUserId == id);

    void Choose()
    {
        if (_invite != null)
            _clicked?.Invoke(_invite);
    }
}
