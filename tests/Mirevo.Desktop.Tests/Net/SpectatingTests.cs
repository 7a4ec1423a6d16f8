namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class SpectatingTests
{
    /// <summary>A filter has a list of its own; matches that are over leave all of them.</summary>
    [Fact]
    public void MatchesAreListedByFilter()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var spectators = SpectatorMgr.Instance;
        var all = ListOf(-1);
        Assert.Equal(all.Order(Comparer<SpectatorData>.Create(SpectatorData.Compare)), all);

        var teams = ListOf((int)PVPMODE.TeamBattle);
        Assert.All(teams, match => Assert.Equal(PVPMODE.TeamBattle, match.BaseData.Mode));

        var (gone, known) = (teams[0].BaseData.PvpId, all.Count);
        spectators.RemoveSpectatorData(gone, "");
        Assert.DoesNotContain(teams.Concat(all), match => match.BaseData.PvpId == gone);
        Assert.Equal(known - 1, all.Count);

        List<SpectatorData> ListOf(int mode)
        {
            Assert.Null(spectators.GetWonderfulDatas(mode, -1));
            game.RunUntil(() => spectators.ListFor(SpectatorMgr.GenerateModeDanKey(mode, -1)).Datas.Count > 0);
            return spectators.GetWonderfulDatas(mode, -1)!;
        }
    }

    [Fact]
    public void MatchesOfThoseWhomOneFollowsAreListed()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        Util.SetSvrUtcTime(game.ServerClock.GetUtcNow().ToUnixTimeSeconds());
        var spectators = SpectatorMgr.Instance;
        spectators.GetWonderfulDatas(-1, -1);
        game.RunUntil(() => spectators.ListFor(SpectatorMgr.GenerateModeDanKey(-1, -1)).Datas.Count > 0);
        var player = spectators.GetWonderfulDatas(-1, -1)![0].BaseData.PlayerInfo.Id;
        foreach (var isFollowed in new[] { true, false })
        {
            if (isFollowed)
                FriendsDataMgr.Instance.OnReqFollowPlayerById(player);
            else
                FriendsDataMgr.Instance.OnUnfollowPlayerById(player);
            game.RunUntil(() =>
            {
                PlayerInfoManager.Instance.GetPlayerInfo(player, true)?.CheckUpdateStatus(true);
                return isFollowed == (spectators.GetFollowSpectatorDataByUserId(player) != null);
            });
        }
    }

    /// <summary>Time counts once, also when a match ends twice, never or on another day.</summary>
    [Fact]
    public void BoxesCountTheTimeOfWatching()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var spectators = SpectatorMgr.Instance;
        var box = spectators.GetNextNormalBoxInfo()!;
        Assert.Equal((0, 300), (box.progress, box.needWatchTime));
        Assert.Null(spectators.GetNextActiveBoxInfo());

        var clock = new Mirevo.TestKit.FakeClock(DateTimeOffset.UtcNow);
        using var time = new OtherClock(clock);
        spectators.AllBoxRecordTimer(isEnd: false);
        clock.Advance(200);
        spectators.AllBoxRecordTimer(isEnd: true);
        clock.Advance(5000);
        spectators.AllBoxRecordTimer(isEnd: true);
        Assert.Equal(200, box.progress);

        spectators.AllBoxRecordTimer(isEnd: false);
        clock.Advance(1000);
        spectators.OnBoxStateInit([new CSDTTaskItem { Id = box.boxId, Progress = 10 }]);
        clock.Advance(290);
        spectators.AllBoxRecordTimer(isEnd: true);
        Assert.Equal(300, spectators.GetNextActiveBoxInfo()!.progress);

        spectators.OnBoxStateInit([new CSDTTaskItem { Id = box.boxId }]);
        spectators.AllBoxRecordTimer(isEnd: false);
        clock.Advance(1000); // the server is gone, and nobody says that the match is over
        spectators.AllBoxRecordTimer(isEnd: false);
        clock.Advance(50);
        spectators.AllBoxRecordTimer(isEnd: true);
        Assert.Equal(50, spectators.GetNextNormalBoxInfo()!.progress);
    }

    /// <summary>The client's clock for the length of a test.</summary>
    sealed class OtherClock : IDisposable
    {
        readonly TimeProvider _before = Util.Clock;

        public OtherClock(TimeProvider clock)
        {
            Util.Clock = clock;
            Util.SetSvrUtcTime(clock.GetUtcNow().ToUnixTimeSeconds());
        }

        public void Dispose() => Util.Clock = _before;
    }
}
