using System.Diagnostics;
using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>
/// Kills the server again and again, and looks for what it had told the players. <c>MIREVO_KILLS=100 ./test LocalServer</c> takes some
/// minutes.
/// </summary>
public sealed class KillTests : IDisposable
{
    const uint Candy = 1000, Chest = 3286;

    static readonly int kills = int.TryParse(Environment.GetEnvironmentVariable("MIREVO_KILLS"), out var wanted) ? wanted : 3;

    readonly ServerFixture saves = new(withConfig: true);

    public KillTests()
    {
        saves.Give("anna", Candy, 100_000_000);
        saves.Stop();
    }

    public void Dispose()
    {
        saves.Start(); // so that there is something to end
        saves.Dispose();
    }

    [Fact]
    public void WhatWasBoughtIsThere()
    {
        uint answered = 0;
        for (var kill = 0; kill < kills; kill++)
        {
            using var server = Start(out var port);
            using var anna = new BareClient(port);
            anna.Login("anna", "");
            var goods = anna.Ask(CSMsgID.ReqGetMallGoods,
                new() { GetMallGoods = new() }).GetMallGoods.MallTabs.Values.SelectMany(tab => tab.MallGoods);
            Assert.InRange(goods.Single(row => row.MallGoods.Id == Chest).BuyCount, answered, uint.MaxValue);
            answered = Buy(anna);
            using var end = new Timer(_ => server.Kill(), null, 20 + kill * 37 % 400, Timeout.Infinite);
            try
            {
                while (true)
                    answered = Buy(anna);
            }
            catch (IOException) { }
            server.WaitForExit();
        }
        Assert.True(answered >= kills);
    }

    static uint Buy(BareClient client) =>
        client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = Chest, Count = 1 } }).BuyMallGoods.BuyCount;

    [Fact]
    public void AMatchThatHasEndedCounts()
    {
        for (var kill = 0u; kill < kills; kill++)
        {
            using var server = Start(out var port);
            using var anna = new BareClient(port);
            var login = anna.Login("anna", "");
            Assert.Equal(kill, login.Stat.CompetitionCnt);
            anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
            var match = PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp).Pvp.PvpId;
            using var battle = new BareClient(port);
            battle.ChangeKey(battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = login.Id } }).PvpLogin.TcpKey);
            PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready));
            battle.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
            PlayedMatches.WaitFor(anna, CSMsgID.NtfPvpStatus);
            server.Kill();
            server.WaitForExit();
        }
    }

    Process Start(out int port)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Mirevo.LocalServer.dll");
        var server = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--data", saves.Options.DataFolder, "--config", saves.Options.ConfigFolder!])
            {
                RedirectStandardOutput = true,
            })!;
        port = int.Parse(server.StandardOutput.ReadLine()!.Split(':')[1].Split('.')[0]);
        return server;
    }
}
