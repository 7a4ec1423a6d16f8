namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class RankingTests : IDisposable
{
    const float Patience = 10;

    readonly LobbyGame _lobby = new();

    static RankDataMgr Ranks => RankDataMgr.Instance;

    /// <summary>Whoever comes next doesn't wait for boards that are fresh.</summary>
    public void Dispose()
    {
        ((IPlayerData)Ranks).Logout();
        _lobby.Dispose();
    }

    [Fact]
    public void FriendsAreOrderedByWhatTheBoardIsAbout()
    {
        var follows = new CSNtfFollowList();
        foreach (var (id, score, wins) in new[] { ("PIM", 900u, 9u), ("ODA", 1500u, 1u) })
        {
            var player = Meet(id);
            (player.MMR, player.MvpInfos[(uint)PVPMODE.MirevoRank]) = (score, wins);
            follows.Follows.Add(id, true);
        }
        _ = FriendsDataMgr.Instance;
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, follows);
        Assert.Equal("ODA", Ranks.GetFriendsRankList(RANKTYPE.Mmr, PVPMODE.MirevoRank, FRIENDTYPE.Follow)[0].UserId);
        Assert.Equal("PIM", Ranks.GetFriendsRankList(RANKTYPE.MvpMirevoRank, PVPMODE.MirevoRank, FRIENDTYPE.Follow)[0].UserId);
    }

    [Fact]
    public void EachBoardHasItsOwnRankAndNobodyTwice()
    {
        SelfPlayerInfo.PlayerInfo.Country = "SE";
        Meet("PIM");
        Bring("", own: 70);
        Bring("SE", own: 7);
        Assert.Equal((70, 7), (OwnRank(ERankType.World, out var world), OwnRank(ERankType.Loca, out _)));
        Assert.Equal(("PIM", 1), (Assert.Single(world).UserId, world[0].Rank));
    }

    /// <summary>Only boards that have come are fresh for a while.</summary>
    [Fact]
    public void ABoardThatNeverCameIsAskedForAgain()
    {
        Ranks.ReqGetRankData(RANKTYPE.Mmr, "");
        _lobby.Run(Patience);
        Bring("", own: 5);
        Assert.Equal(5, OwnRank(ERankType.World, out _));
    }

    [Fact]
    public void EachModeHasItsBoard()
    {
        UIRanking.OpneUI(null);
        _lobby.Run(1);
        var board = UIRanking.Instance.Node.GetBelow<UIHallCupRankView>()!;
        foreach (var (mode, name) in new[] { (PVPMODE.TeamBattleRank, "Team"), (PVPMODE.MirevoRank, "Classic") })
        {
            board.OnRankChooseClick(mode, ERankType.World);
            Assert.StartsWith(name, board.ScopeText.Content);
        }
    }

    static PlayerInfo Meet(string id) => PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = id, UsrName = id })!;

    static void Bring(string country, int own)
    {
        Ranks.ReqGetRankData(RANKTYPE.Mmr, country);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspGetNumRank, new CSRspGetNumRank
        {
            Rank = own, RankThreshold = 100,
            Items = { new CSDTNumRankItem { Id = "NOBODY", Number = 9 }, new CSDTNumRankItem { Id = "PIM", Number = 8 },
                new CSDTNumRankItem { Id = "PIM", Number = 8 } },
        });
    }

    static int OwnRank(ERankType scope, out List<RankData> rows)
    {
        rows = Ranks.GetDataByRankTypeByMode(scope, RANKTYPE.Mmr, PVPMODE.MirevoRank, out var own, out _);
        return own.Rank;
    }
}
