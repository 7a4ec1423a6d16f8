/*
 * Adds the buttons for teaming up and watching to a player row. The base class finds the player
 * and calls Refresh, which leads to ShowActions; HookUpdate calls it again, so buttons and
 * countdown follow changes without a refill. The click methods pass their requests on to
 * TeamManager or SpectatorMgr.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A friend, with what one can do together now: team up, or watch each other's matches.</summary>
public class FriendItemView : SocialPlayerView
{
    public Node TeamBtn, TeamInviteCD, WatchBtn, FollowWatchBtn, InviteWatchBtn;
    public Text Seconds;

    /// <summary>
    /// Starts at -1, which no remaining wait equals, so the first countdown is always written.
    /// </summary>
    int _shownSeconds = -1;

    static TeamManager Team => TeamManager.Instance;

    public void InviteToTeam()
    {
        if (Player is not { } player)
            return;
        Invite(player);
        // Redraws at once instead of waiting for the next HookUpdate.
        ShowActions();
    }

    /// <summary>Says so if the player's team can take nobody now.</summary>
    public static void Invite(PlayerInfo player)
    {
        // The checks run from feature switch to game mode to free place; the first that fails ends
        // the attempt, and the request goes out only if all pass.
        if (!SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.MakeTeam))
            return;
        if (!ModeMgr.Instance.CheckTeamSupport(out var reason))
            UIPopupTips.Show(reason);
        else if (Team.IsTeamFull)
            UIPopupTips.ShowLocalized("Team_41");
        else
            Team.ReqCheckInvite(player.UserId, WorkshopMgr.Instance.CurSetting);
    }

    /// <summary>Watches the match that the friend plays.</summary>
    public void Watch()
    {
        // The match is read once and kept by the callback, so accepting the offer opens the match
        // it named, even if the row shows another player by then.
        if (FollowedMatch is { BaseData: var match } && SpectatorMgr.Instance.CheckCanSpectator(bShowTips: true))
            SpectatorMgr.Instance.Offer(Localization.GetText("Spectator_5", match.PlayerInfo.Name),
                () => SpectatorMgr.Instance.ReqDoSpectator(match.PvpId, match.PlayerInfo.Id, "Follow"));
    }

    /// <summary>Watches what the friend watches.</summary>
    public void FollowWatch() =>
        SpectatorMgr.Instance.FollowWatch(Player!.playerStatusInfo?.ObservePvpId ?? 0, Player.UserId, Player.UserName, "FollowFriend");

    public void InviteToWatch() => Team.InviteToOwnSeat(Player!.UserId);

    protected override void Refresh(PlayerInfo player) => ShowActions();

    protected override void HookUpdate()
    {
        base.HookUpdate();
        ShowActions();
    }

    /// <summary>
    /// Null if there is no match or it is no longer valid. Needs Player to be set, which
    /// ShowActions and a filled row ensure.
    /// </summary>
    SpectatorData? FollowedMatch =>
        SpectatorMgr.Instance.GetFollowSpectatorDataByUserId(Player!.UserId) is { IsValid: true } match ? match : null;

    void ShowActions()
    {
        if (Player is not { } player)
            return;
        // While a friend is being chosen, or for a blacklisted player, no button is offered at
        // all.
        var isOpen = Chosen == null && !FriendsDataMgr.Instance.IsPlayerInBlacklist(player.UserId);
        var inMatch = OnlineState.InMatch;
        // This needs the player to be outside a match and mayWatch needs a match, so at most one
        // of the two invitations is possible.
        var mayTeam = isOpen && !inMatch && CMatch.ExpectSec < 1 && player.CanInvite && !Team.IsInTeam(player.UserId);
        var mayWatch = isOpen && inMatch && player.Status == PLAYERSTATUS.Hall && Team.IsWatching;
        // Both invitations share one wait per player. With 12 seconds left, both buttons are
        // hidden and the countdown shows 12; at 0 the permitted button returns.
        var wait = mayTeam || mayWatch ? Team.GetRemainInviteTime(player.UserId) : 0;
        TeamBtn.SetActive(mayTeam && wait <= 0);
        InviteWatchBtn.SetActive(mayWatch && wait <= 0);
        TeamInviteCD.SetActive(wait > 0);
        if (wait > 0)
            ShowSeconds((int)wait);
        WatchBtn.SetActive(isOpen && !inMatch && FollowedMatch != null);
        FollowWatchBtn.SetActive(isOpen && !inMatch && player.IsInWatch);
    }

    void ShowSeconds(int left)
    {
        // HookUpdate asks again and again, so the text is rebuilt only when the whole second
        // changes.
        if (left == _shownSeconds)
            return;
        _shownSeconds = left;
        Seconds.Content = left + Localization.GetText("Common_Second");
    }
}
