/*
 * Lists the running matches of followed players, filtered by the chosen mode and dan. While the
 * page is hooked up, AskWhoPlays repeats at the configured interval, has the players' statuses
 * checked and redraws. FollowDataChangeDlg redraws it too, when the manager's answers arrive or
 * matches drop out.
 */
namespace Mirevo.Client.Social;

/// <summary>What those are playing whom the player follows.</summary>
[ResourceConfig(resKey)]
public class UIHallSpectatorFollow : FilteredSpectatorPage
{
    public const string resKey = "UI/Templates/Hall/Spectator/UIHallSpectatorFollow";

    public override uint param => AttachTab.UIHallSpectatorFollow;

    protected override int OneRowCnt => 3;

    protected override SpectatorType Kind => SpectatorType.follow;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    public static void FindPeople() => UIRanking.OpneUI(null);

    public override void RefreshContent()
    {
        base.RefreshContent();
        DoRefreshContent(Spectators.GetFollowDatas(_curMode, _curDan));
    }

    /// <summary>
    /// Forgets the request times along with the matches, so no player is held back by the wait
    /// between two requests.
    /// </summary>
    protected override void Load(bool isNew) => Spectators.ClearUnfollowDatas();

    protected override void HookEnable()
    {
        base.HookEnable();
        Follow(Spectators.FollowDataChangeDlg, RefreshContent);
        Repeat(AskWhoPlays, 0, GlobalConfig.Instance.PlayerStatusDirtyItvl);
    }

    /// <summary>People begin matches while the page is open.</summary>
    void AskWhoPlays()
    {
        foreach (var id in FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow))
            PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.CheckUpdateStatus(true);
        // GetFollowDatas filters by status, so this drops matches of players who have stopped even
        // if no new match data came.
        RefreshContent();
    }
}
