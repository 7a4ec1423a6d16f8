namespace Mirevo.Client.Social;

/// <summary>A friend, with what one can do together now: team up, or watch each other's matches.</summary>
public class FriendItemView : SocialPlayerView
{
    public Node TeamBtn, TeamInviteCD, WatchBtn, FollowWatchBtn, InviteWatchBtn;
    public Text Seconds;

    static TeamManager Team => TeamManager.Instance;

    public void InviteToTeam()
    {
        if (Player is not { } player || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.MakeTeam))
            return;
        if (!ModeMgr.Instance.CheckTeamSupport(out var reason))
            UIPopupTips.Show(reason);
        else if (Team.IsTeamFull)
            UIPopupTips.ShowLocalized("Team_41");
        else if (!PlayerInfoManager.Instance.CheckIsPS4Only(player.UserId, true))
            Team.ReqCheckInvite(player.UserId, WorkshopMgr.Instance.CurSetting);
        ShowActions();
    }

    /// <summary>Watches the match that the friend plays.</summary>
    public void Watch()
    {
        if (FollowedMatch is { BaseData: var match } && SpectatorMgr.Instance.CheckCanSpectator(bShowTips: true))
            SpectatorMgr.Instance.Offer(Localization.GetText("Spectator_5", match.PlayerInfo.Name),
                () => SpectatorMgr.Instance.ReqDoSpectator(match.PvpId, match.PlayerInfo.Id, "Follow"));
    }

    /// <summary>Watches what the friend watches.</summary>
    public void FollowWatch() =>
        SpectatorMgr.Instance.FollowWatch(Player!.playerStatusInfo?.ObservePvpId ?? 0, Player.UserId, Player.UserName, "FollowFriend");

    public void InviteToWatch() => Team.InviteToOwnSeat(Player!.UserId);

    protected override void Refresh(PlayerInfo player) => ShowActions();

    protected override void HookUpdate() => ShowActions();

    SpectatorData? FollowedMatch =>
        SpectatorMgr.Instance.GetFollowSpectatorDataByUserId(Player!.UserId) is { IsValid: true } match ? match : null;

    void ShowActions()
    {
        if (Player is not { } player)
            return;
        var (isBlocked, inMatch) = (FriendsDataMgr.Instance.IsPlayerInBlacklist(player.UserId), OnlineState.InMatch);
        var mayTeam = !isBlocked && !inMatch && CMatch.ExpectSec < 1 && player.CanInvite && !Team.IsInTeam(player.UserId);
        var mayWatch = !isBlocked && inMatch && player.Status == PLAYERSTATUS.Hall && Team.IsWatching;
        var wait = mayTeam || mayWatch ? Team.GetRemainInviteTime(player.UserId) : 0;
        TeamBtn.SetActive(mayTeam && wait <= 0);
        InviteWatchBtn.SetActive(mayWatch && wait <= 0);
        TeamInviteCD.SetActive(wait > 0);
        if (wait > 0)
            Seconds.Content = ((long)MathF.Ceiling(wait)).ToCachedString();
        WatchBtn.SetActive(!isBlocked && !inMatch && FollowedMatch != null);
        FollowWatchBtn.SetActive(!isBlocked && !inMatch && player.IsInWatch);
    }
}
