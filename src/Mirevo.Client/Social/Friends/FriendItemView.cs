namespace Mirevo.Client.Social;

/// <summary>A player in the friends panel, with what one can do together now.</summary>
public class FriendItemView : UILink
{
    const float HeadSize = .5f;

    public Node HeadBg, TeamBtn, TeamInviteCD, CapIcon, Selected;
    public Text UserName, Lv, State, Seconds;
    public Image DanIcon, StateIcon;

    PlayerInfo? _player;
    GroupType _group;
    UIHeadBoxItem? _head;

    bool IsInRoomOrTeam => _group is GroupType.Team or GroupType.Judge or GroupType.Observer;

    public override void Initialize() => SetClickEvent(OpenMenu);

    public void RefreshByUserID(string id, GroupType group)
    {
        _group = group;
        _player = SelfPlayerInfo.IsSelf(id) ? SelfPlayerInfo.PlayerInfo : PlayerInfoManager.Instance.GetPlayerInfo(id, true);
        if (_player == null)
            return;
        _player.CheckUpdateStatus(true);
        ShowHead(_player);
        UserName.Content = _player.UserName == "" ? Localization.GetText("Common_UpdatingNickName") : _player.UserName;
        Lv.Content = Localization.GetText("Team_26", _player.Level);
        if (CupDataMgr.Instance.GetCupDataByScore(_player.IsCurrSeason ? _player.CurMaxMMr : 0) is { } cup)
            DanIcon.SetSpriteDynamic(cup.Icon2);
        var isSelf = SelfPlayerInfo.IsSelf(id);
        StateIcon.SetSpriteDynamic(isSelf ? "ui_haoyou_online" : _player.GetStateIconName(IsInRoomOrTeam));
        State.Content = isSelf ? Localization.GetText("Social_PlayerStatus_Online") : _player.GetStateDes(!IsInRoomOrTeam);
        CapIcon.SetActive(IsInRoomOrTeam && id == TeamManager.Instance.CaptainId);
        ShowActions();
    }

    public void InviteToTeam()
    {
        if (_player == null || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.MakeTeam))
            return;
        if (!ModeMgr.Instance.CheckTeamSupport(out var reason))
            UIPopupTips.Show(reason);
        else if (TeamManager.Instance.IsTeamFull)
            UIPopupTips.ShowLocalized("Team_41");
        else
            TeamManager.Instance.ReqCheckInvite(_player.UserId, WorkshopMgr.Instance.CurSetting);
        ShowActions();
    }

    protected override void HookUpdate() => ShowActions();

    void ShowHead(PlayerInfo player)
    {
        UIHeadBoxItem.ShowAt(ref _head, HeadBg, HeadSize)?.InitUI(player, OpenMenu);
    }

    void ShowActions()
    {
        if (_player == null)
            return;
        var isFree = CMatch.ExpectSec < 1 && !OnlineState.InMatch;
        var mayInvite = isFree && !IsInRoomOrTeam && _group != GroupType.Blacklist && _player.CanInvite && !TeamManager.Instance.IsInTeam(_player.UserId);
        var wait = mayInvite ? TeamManager.Instance.GetRemainInviteTime(_player.UserId) : 0;
        TeamBtn.SetActive(mayInvite && wait <= 0);
        TeamInviteCD.SetActive(wait > 0);
        if (wait > 0)
            Seconds.Content = ((long)MathF.Ceiling(wait)).ToCachedString();
    }

    void OpenMenu()
    {
        if (_player == null)
            return;
        Selected.SetActive(true);
        UIPopupPlayerMenu.ShowMenu(_player, _group, RectNode, () =>
        {
            if (!IsDestroyed)
                Selected.SetActive(false);
        });
    }
}
