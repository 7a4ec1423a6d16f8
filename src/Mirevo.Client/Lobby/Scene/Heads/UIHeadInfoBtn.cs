namespace Mirevo.Client.Lobby;

/// <summary>Menu of actions for a team member. Closes when the player presses anywhere else.</summary>
public class UIHeadInfoBtn : UIHeadInfoBase
{
    PlayerInfo? _playerInfo;
    [Authored] RectNode _root;
    [Authored] Node _goFocusOn, _goPrivate, _goKickedOut, _goLeaveTeam;

    /// <param name="title">Key of a text.</param>
    public static void AskToLeave(string title = "Common_Prompt")
    {
        if (IsMatching("Team_19"))
            return;
        UIPopupDialog.Confirm(Localization.GetText("Team_16"), static () =>
        {
            if (!IsMatching("Team_19"))
                TeamManager.Instance.ReqLeaveTeam();
        }, title, yes: "Common_Ok", no: "Common_Cancel");
    }

    public void Init(PlayerInfo player, Vector2 place)
    {
        (_playerInfo, anchoredPosition) = (player, place);
        var friends = FriendsDataMgr.Instance;
        var team = TeamManager.Instance;
        var isOwn = SelfPlayerInfo.IsSelf(player.UserId);
        var isFriend = Has(FRIENDTYPE.FollowEachOther) || Has(FRIENDTYPE.Follow) || Has(FRIENDTYPE.ThirdParty);
        _goPrivate.SetActive(!isOwn);
        _goFocusOn.SetActive(!isOwn && !isFriend);
        _goLeaveTeam.SetActive(isOwn && team.HasTeam);
        _goKickedOut.SetActive(!isOwn && team.HasTeam && team.IsCaptain(SelfPlayerInfo.UserId));

        bool Has(FRIENDTYPE type) => friends.CheckFriendStatuByIdByType(player.UserId, type);
    }

    public void Chat() => Do(player => UIChat.OpenUI(player.UserId));

    public void Follow() => Do(player => FriendsDataMgr.Instance.OnReqFollowPlayerById(player.UserId));

    public void ShowProfile() => Do(UIHallMainPlayer.OpenUI);

    public void KickOut()
    {
        if (!IsMatching("Invite_Tips_4"))
            Do(player => TeamManager.Instance.ReqKickOffPlayer(player.UserId, isAi: false, slot: 0));
    }

    public void LeaveTeam()
    {
        if (!IsMatching("Team_19"))
            Do(_ => TeamManager.Instance.ReqLeaveTeam());
    }

    protected override void OnUpdate() => MoveTo(anchoredPosition);

    protected override void HookUpdate()
    {
        if (PressOutside.Of(_root))
            Close();
    }

    /// <summary>Shows a message and returns true during matchmaking, when teams can't change.</summary>
    static bool IsMatching(string tip)
    {
        if (CMatch.ExpectSec <= 0)
            return false;
        UIPopupTips.ShowLocalized(tip, negativeFeedbackAudio: true);
        return true;
    }

    void Do(Action<PlayerInfo> action)
    {
        if (_playerInfo != null)
            action(_playerInfo);
        Close();
    }

    void Close() => UIHead.Despown(this);
}
