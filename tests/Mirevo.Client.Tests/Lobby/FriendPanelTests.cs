namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class FriendPanelTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    static FriendsDataMgr Friends => FriendsDataMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    /// <summary>It comes again after each reconnection, and much may have happened meanwhile.</summary>
    [Fact]
    public void TheServersListReplacesTheOldOne()
    {
        Tell(new CSNtfFollowList { Follows = { ["PIM"] = true, ["TILDA"] = true } });
        Tell(new CSNtfFollowList { Follows = { ["TILDA"] = false } });
        Assert.Equal(["TILDA"], Friends.GetFriendIdsByType(FRIENDTYPE.Follow));
        Assert.Empty(Friends.GetFriendIdsByType(FRIENDTYPE.FollowEachOther));

        static void Tell(CSNtfFollowList list) => HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, list);
    }

    [Fact]
    public void FollowersComePageByPageUntilThereAreNoMore()
    {
        CfgDataMgr.Instance.CommonCfgInfo!.GetBatchFansCount = 2;
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { FansCount = 9 });
        foreach (var page in (string[][])[["PIM", "TILDA"], ["ODA", "RUSK"], []])
        {
            Friends.LoadMoreFans();
            HallConnector.Instance.Network.Pretend(CSMsgID.RspGetFansList, new CSRspGetFansList { IdList = { page } });
        }
        Friends.LoadMoreFans();
        Assert.Equal([0, 1, 2], LobbyGame.Asked.Where(static asked => asked.GetFansList != null)
            .Select(static asked => (int)asked.GetFansList.BeginIndex));
        Assert.Equal(["PIM", "TILDA", "ODA", "RUSK"], Friends.GetFriendIdsByType(FRIENDTYPE.Fans));
    }

    [Fact]
    public void WhoIsBlockedIsNoLongerFollowed()
    {
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["PIM"] = true } });
        Friends.ReqAddPlayerToBlacklist("PIM");
        HallConnector.Instance.Network.Pretend(CSMsgID.RspAddBlacklist, new CSRspAddBlacklist { Id = "PIM" });
        Assert.True(Friends.IsPlayerInBlacklist("PIM"));
        Assert.False(Friends.CheckFriendStatuByIdByType("PIM", FRIENDTYPE.Follow)); // the server has ended it
    }
}
