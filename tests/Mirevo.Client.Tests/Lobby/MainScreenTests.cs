using Mirevo.Client.App;
using Mirevo.Client.Config;
using Mirevo.Client.Lobby;
using Msg;

namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class MainScreenTests
{
    const float BannerTime = 6;

    /// <summary>Nobody touches anything. Missing pictures are asked for again in real time, so the quietest stretch counts.</summary>
    [Fact]
    public void NothingIsAllocatedWhileNothingHappens()
    {
        const int Frames = 600;
        using var lobby = new LobbyGame();
        lobby.Run(20);
        Assert.InRange(Enumerable.Range(0, 5).Min(_ => Allocated()), 0, 8 * Frames); // some things are looked at once a second
        Assert.Empty(lobby.Content.Complaints);

        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            lobby.Content.Game.Run(Frames, 1 / 30f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 25, .25f)]
    [InlineData(0, 0, 1)] // the highest one has nothing to reach any more
    public void BarShowsTheWayToTheNextLevel(int level, int percent, float filled)
    {
        using var lobby = new LobbyGame(login =>
        {
            login.Base.Level = level > 0 ? (uint)level : CfgDataMgr.Instance.MaxAccountLv;
            login.Base.Exp = CfgDataMgr.Instance.GetAccountLevelData(login.Base.Level)!.NeedExp * (uint)percent / 100;
        });
        Assert.Equal(filled, lobby.Find("CityMainPlayerButton").GetBelow<Slider>()!.Value, 2);
    }

    [Fact]
    public void BannersGoRoundForEver()
    {
        using var lobby = new LobbyGame();
        var carousel = lobby.Find("UIHallBanner").Get<UIHallBanner>()!;
        carousel.Show([new CSDTBanner { Id = 1 }, new CSDTBanner { Id = 2 }, new CSDTBanner { Id = 3 }]);
        var seen = new List<uint>();
        for (var turn = 0; turn < 8; turn++)
        {
            seen.Add(InView());
            lobby.Run(BannerTime);
        }
        Assert.Equal([1, 2, 3, 1, 2, 3, 1, 2], seen);

        uint InView()
        {
            var window = carousel.Node.GetBelow<ScrollView>()!;
            var middle = ((RectNode)window.Node).PointToWorld(default);
            return carousel.Node.GetAllBelow<UIHallBannerItem>().MinBy(item => MathF.Abs(((RectNode)item.Node).PointToWorld(default).X - middle.X))!.banner!.Id;
        }
    }
}
