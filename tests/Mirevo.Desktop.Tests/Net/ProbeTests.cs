using System.Net;
using System.Net.Sockets;

namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public class ProbeTests
{
    [Fact]
    public void AServerThatFailedLosesToAnotherWayToIt()
    {
        using var game = new OnlineGame();
        var server = new UrlPort(game.Hall.OriginalSvr);
        var dead = new UrlPort("127.0.0.1", UnusedPort());
        var probes = NetworkProbeMgr.Instance;
        probes.AccCfg = new AccelerateConfig { iplist = [new() { origin = dead.ToString(), aws = $" {server} ,, {server}" }] };
        probes.AddConnectFailedCnt(dead.ToString());

        var chosen = new List<UrlPort>();
        probes.GetBetterAddress(dead.Url, dead.Port, 100, (ip, port) => chosen.Add(new(ip, port)));
        Assert.Empty(chosen);
        game.Until(() => chosen.Count > 0);
        probes.GetBetterAddress("no.address", 7, 100, (ip, port) => chosen.Add(new(ip, port)));
        Assert.Equal([server, new("no.address", 7)], chosen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AConnectionTestTimesTheAnswer(bool isThere)
    {
        using var game = new OnlineGame();
        var address = isThere ? game.Hall.OriginalSvr : $"127.0.0.1:{UnusedPort()}";
        using var probe = new GateServerPickConnect(address, type: GateServerPickConnect.ProbeType.Business);
        probe.Start();
        if (!isThere)
            game.After(1.1f);
        var (answered, ping) = (false, 0);
        game.Until(() => probe.CheckFinishPing(out answered, out ping, out _));
        Assert.Equal((isThere, isThere ? 0 : 1000), (answered, ping)); // the clock stands while the server answers
    }

    [Fact]
    public void TheRegionThatAnswersIsTheBest()
    {
        using var game = new OnlineGame();
        var regions = GateServerPickMgr.Instance;
        var here = new GameRegion { region = "here", serverurl = game.Hall.OriginalSvr, ping = "0.0.0.1" };
        regions.SetRegionInfo([new() { region = "nowhere", serverurl = "nowhere:1" }, here]);
        var over = false;
        Client.Framework.Scheduler.Instance.StartRoutine(Test());
        game.RunUntil(() => over);
        Assert.Same(here, regions.GetBestRegion());

        System.Collections.IEnumerator Test()
        {
            yield return regions.ContinueTest(isLoop: false);
            over = true;
        }
    }

    [Fact]
    public void AnAddressWithoutAnAnswerIsTheSlowest()
    {
        using var game = new OnlineGame();
        using var probe = new IpAddressProbe("0.0.0.1", 7, 2, null, 100, needBusinessTest: false);
        game.Until(probe.CheckCompleted);
        Assert.Equal(100, probe.Time);
    }

    [Fact]
    public void ARegionThatAnswersLaterIsNoBetter()
    {
        using var game = new OnlineGame();
        var run = new RegionRun([]);
        var regions = new[] { new GameRegion { region = "near" }, new GameRegion { region = "far" } };
        foreach (var region in regions)
        {
            run.Start(region, game.Hall.OriginalSvr, GateServerPickConnect.ProbeType.Business, 1000);
            Assert.True(run.Look());
            game.Until(() => !run.Look());
        }
        Assert.Same(regions[0], run.Best);
    }

    static int UnusedPort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
