using System.Diagnostics;
using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>
/// Kills the server again and again, and looks for what it had told the players. <c>MIREVO_KILLS=200 ./test LocalServer Kill</c> takes
/// some minutes.
/// </summary>
public sealed class KillTests : IDisposable
{
    const int Candy = 1000;
    const uint Chest = 3286;

    static readonly int? _wanted = int.TryParse(Environment.GetEnvironmentVariable("MIREVO_KILLS"), out var number) ? number : null;

    /// <summary>What a player asks for, and how to see later that it has happened. Most of it also changes the bag.</summary>
    static readonly Deed[] _deeds =
    [
        new(CSMsgID.ReqBuyMallGoods, true, static (_, _, _) => new() { BuyMallGoods = new() { GoodsId = Chest, Count = 1 } },
            static (anna, _, _) => anna.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() }).GetMallGoods.MallTabs.Values
                .SelectMany(tab => tab.MallGoods).Single(row => row.MallGoods.Id == Chest).BuyCount == 1),
        new(CSMsgID.ReqDaySign, true, static (_, _, _) => new() { DaySign = new() },
            static (anna, _, _) => anna.Ask(CSMsgID.ReqDaySign, new() { DaySign = new() }).ErrCode == RESULT.AwardsBeGotten),
        new(CSMsgID.ReqGuildCreate, true, static (_, _, number) => new() { GuildCreate = new() { Name = $"Teapots {number}" } },
            static (anna, _, _) => Told(anna, news => news.GuildInfo?.GuildID is { Length: > 0 })),
        new(CSMsgID.ReqPvp, true, Stake, static (anna, _, _) => Told(anna, news => news.PvpReconnect != null)),
        new(CSMsgID.ReqGuildSetRole, false, FoundTogether, static (anna, _, _) =>
            anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Members[1].Role == GUILDROLETYPE.Vice),
        new(CSMsgID.ReqChat, false, WriteToBen, static (_, port, number) =>
        {
            using var ben = new BareClient(port);
            ben.Login($"ben{number}", "");
            ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return Told(ben, news => news.Chat != null);
        }),
    ];

    readonly ServerFixture _saves = new(withConfig: true);
    Process? _server;

    public KillTests() => _saves.Stop();

    public void Dispose()
    {
        End();
        _saves.Start(); // so that there is something to end
        _saves.Dispose();
    }

    /// <summary>What was answered is kept. What wasn't has happened with all that belongs to it, or not at all.</summary>
    [Fact]
    public void NothingIsLostAndNothingHappensByHalves()
    {
        var (faults, unheard) = (new List<string>(), 0);
        var port = Start();
        for (var kill = 0; kill < 2 * (_wanted ?? _deeds.Length); kill++)
        {
            var (deed, isAnswered, name) = (_deeds[kill / 2 % _deeds.Length], kill % 2 == 0, $"anna{kill}");
            using var anna = new BareClient(port);
            var before = anna.Login(name, "").Items;
            var request = deed.Prepare(anna, port, kill);
            using (new Crowd(port))
            {
                if (isAnswered)
                    Assert.Equal(RESULT.Success, anna.Ask(deed.Id, request).ErrCode);
                else
                    SendAndWait(anna, deed.Id, request, milliseconds: kill / 2 * 7 % 50 * .3);
                End();
            }

            port = Start();
            using var back = new BareClient(port);
            var items = back.Login(name, "").Items;
            back.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            var hasHappened = deed.HasHappened(back, port, kill);
            unheard += !isAnswered && hasHappened ? 1 : 0;
            if (isAnswered && !hasHappened || deed.MovesGoods && hasHappened == items.Equals(before))
                faults.Add($"{kill}: {deed.Id}, answered {isAnswered}, happened {hasHappened}, goods {items}");
        }
        TestContext.Current.TestOutputHelper?.WriteLine($"Of those without an answer, {unheard} had happened.");
        Assert.Empty(faults);
    }

    [Fact]
    public void AMatchThatHasEndedCounts()
    {
        for (var kill = 0u; kill < (_wanted ?? 2); kill++)
        {
            var port = Start();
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
            End();
        }
    }

    /// <returns>The port.</returns>
    int Start()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Mirevo.LocalServer.dll");
        _server = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--data", _saves.Options.DataFolder, "--config", _saves.Options.ConfigFolder!])
            {
                RedirectStandardOutput = true,
            })!;
        return int.Parse(_server.StandardOutput.ReadLine()!.Split(':')[1].Split('.')[0]);
    }

    void End()
    {
        _server?.Kill();
        _server?.WaitForExit();
        _server?.Dispose();
        _server = null;
    }

    static void SendAndWait(BareClient client, CSMsgID id, CSReqBody request, double milliseconds)
    {
        client.Send(id, request);
        var sent = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(sent).TotalMilliseconds < milliseconds)
        {
        }
    }

    static bool Told(BareClient client, Predicate<CSNtfBody> news) => client.TakeEarly().Exists(line => news(line.Body));

    static CSReqBody Stake(BareClient anna, int port, int number)
    {
        var setting = new TeamOPSetting { Bounty = new() { CurrencyId = Candy, CurrencyMin = 500, CurrencyMax = 500 } };
        anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = setting } });
        anna.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = -1 } });
        anna.Ask(CSMsgID.ReqTeamOp,
            new() { TeamOP = new() { OP = new() { Type = TEAMOP.BetOnBounty, BetOnBounty = new() { Num = 500 } } } });
        return new() { Pvp = new() { Mode = PVPMODE.Custom } };
    }

    static CSReqBody FoundTogether(BareClient anna, int port, int number)
    {
        var guild = anna.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = new() { Name = $"Teapots {number}" } }).GuildCreate.ID;
        using var ben = new BareClient(port);
        var id = ben.Login($"ben{number}", "").Id;
        ben.Ask(CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } });
        return new() { GuildRole = new() { ID = id, Role = GUILDROLETYPE.Vice } };
    }

    static CSReqBody WriteToBen(BareClient anna, int port, int number)
    {
        string id;
        using (var ben = new BareClient(port))
            id = ben.Login($"ben{number}", "").Id;
        while (anna.Ask(CSMsgID.ReqPlayersStatusInfo, new() { PlayersStatusInfo = new() { Ids = { id } } })
            .PlayersStatusInfo.Info[0].PlayerStatus != PLAYERSTATUS.Offline)
            Thread.Sleep(20);
        return new() { Chat = new() { ReceiverId = id, Content = "See you tomorrow" } };
    }

    sealed record Deed(CSMsgID Id, bool MovesGoods, Func<BareClient, int, int, CSReqBody> Prepare,
        Func<BareClient, int, int, bool> HasHappened);

    /// <summary>Somebody whose changes are always being written, until the server ends.</summary>
    sealed class Crowd : IDisposable
    {
        readonly BareClient _client;
        readonly Thread _thread;

        public Crowd(int port)
        {
            _client = new(port);
            _client.Login("carl", "");
            _thread = new(Change);
            _thread.Start();
        }

        public void Dispose()
        {
            _client.Dispose();
            _thread.Join();
        }

        void Change()
        {
            try
            {
                for (var isOpen = true; ; isOpen = !isOpen)
                {
                    _client.Ask(CSMsgID.ReqShieldChat, new() { ShieldChat = new() { Opening = isOpen } });
                    Thread.Sleep(20);
                }
            }
            catch (Exception end) when (end is IOException or ObjectDisposedException or InvalidOperationException) { }
        }
    }
}
