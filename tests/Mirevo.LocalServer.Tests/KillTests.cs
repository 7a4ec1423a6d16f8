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
    static readonly int? wanted = int.TryParse(Environment.GetEnvironmentVariable("MIREVO_KILLS"), out var number) ? number : null;

    readonly ServerFixture saves = new(withConfig: true);

    public KillTests() => saves.Stop();

    public void Dispose()
    {
        saves.Start(); // so that there is something to end
        saves.Dispose();
    }

    /// <summary>What was answered is kept. What wasn't has happened with all that belongs to it, or not at all.</summary>
    [Fact]
    public void NothingIsLostAndNothingHappensByHalves()
    {
        Deed[] deeds = [new Purchase(), new Gift(), new Founding(), new Stake(), new Role(), new Letter()];
        var (faults, answers, done) = (new List<string>(), 0, 0);
        var server = Start(out var port);
        for (var kill = 0; kill < 2 * (wanted ?? deeds.Length); kill++)
        {
            var (deed, isAnswered, name) = (deeds[kill / 2 % deeds.Length], kill % 2 == 0, $"anna{kill}");
            using (var anna = new BareClient(port))
            {
                var before = anna.Login(name, "").Items;
                deed.Prepare(anna, port, kill);
                using var others = new Crowd(port);
                if (isAnswered)
                {
                    Assert.Equal(RESULT.Success, anna.Ask(deed.Id, deed.Request).ErrCode);
                    answers++;
                }
                else
                {
                    anna.Send(deed.Id, deed.Request);
                    var sent = Stopwatch.GetTimestamp();
                    while (Stopwatch.GetElapsedTime(sent).TotalMilliseconds < kill / 2 * 7 % 50 * .1)
                    {
                    }
                }
                End(server);

                server = Start(out port);
                using var back = new BareClient(port);
                var items = back.Login(name, "").Items;
                back.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
                var hasHappened = deed.HasHappened(back, port);
                done += !isAnswered && hasHappened ? 1 : 0;
                if (isAnswered && !hasHappened || deed.MovesGoods && hasHappened == items.Equals(before))
                    faults.Add($"{kill}: {deed.GetType().Name}, answered {isAnswered}, happened {hasHappened}, goods {items}");
            }
        }
        End(server);
        TestContext.Current.TestOutputHelper?.WriteLine($"{answers} answers were kept; of as many others {done} had happened.");
        Assert.Empty(faults);
    }

    [Fact]
    public void AMatchThatHasEndedCounts()
    {
        for (var kill = 0u; kill < (wanted ?? 2); kill++)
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
            End(server);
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

    static void End(Process server)
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    /// <summary>Somebody whose changes are always being written.</summary>
    sealed class Crowd : IDisposable
    {
        readonly BareClient client;
        readonly Thread thread;

        public Crowd(int port)
        {
            client = new(port);
            client.Login("carl", "");
            thread = new(() =>
            {
                try
                {
                    for (var isOpen = true; ; isOpen = !isOpen)
                    {
                        client.Ask(CSMsgID.ReqShieldChat, new() { ShieldChat = new() { Opening = isOpen } });
                        Thread.Sleep(20);
                    }
                }
                catch (IOException) { }
            });
            thread.Start();
        }

        public void Dispose()
        {
            thread.Join();
            client.Dispose();
        }
    }

    abstract class Deed
    {
        public abstract CSMsgID Id { get; }
        public CSReqBody Request { get; protected set; } = new();
        /// <summary>The bag has changed if it has happened, and else not.</summary>
        public virtual bool MovesGoods => true;

        public virtual void Prepare(BareClient anna, int port, int number) { }

        public abstract bool HasHappened(BareClient anna, int port);

        protected static T? Told<T>(BareClient client, Func<CSNtfBody, T?> news) where T : class =>
            client.TakeEarly().Select(line => news(line.Body)).LastOrDefault(line => line != null);
    }

    sealed class Purchase : Deed
    {
        const uint Chest = 3286;

        public override CSMsgID Id => CSMsgID.ReqBuyMallGoods;

        public override void Prepare(BareClient anna, int port, int number) =>
            Request = new() { BuyMallGoods = new() { GoodsId = Chest, Count = 1 } };

        public override bool HasHappened(BareClient anna, int port) => anna.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() })
            .GetMallGoods.MallTabs.Values.SelectMany(tab => tab.MallGoods).Single(row => row.MallGoods.Id == Chest).BuyCount == 1;
    }

    sealed class Gift : Deed
    {
        public override CSMsgID Id => CSMsgID.ReqDaySign;

        public override void Prepare(BareClient anna, int port, int number) => Request = new() { DaySign = new() };

        public override bool HasHappened(BareClient anna, int port) =>
            anna.Ask(Id, new() { DaySign = new() }).ErrCode == RESULT.AwardsBeGotten;
    }

    sealed class Founding : Deed
    {
        public override CSMsgID Id => CSMsgID.ReqGuildCreate;

        public override void Prepare(BareClient anna, int port, int number) =>
            Request = new() { GuildCreate = new() { Name = $"Teapots {number}" } };

        public override bool HasHappened(BareClient anna, int port) => Told(anna, news => news.GuildInfo)!.GuildID != "";
    }

    sealed class Stake : Deed
    {
        const int Candy = 1000;

        public override CSMsgID Id => CSMsgID.ReqPvp;

        public override void Prepare(BareClient anna, int port, int number)
        {
            var setting = new TeamOPSetting { Bounty = new() { CurrencyId = Candy, CurrencyMin = 500, CurrencyMax = 500 } };
            anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = setting } });
            anna.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = -1 } });
            anna.Ask(CSMsgID.ReqTeamOp,
                new() { TeamOP = new() { OP = new() { Type = TEAMOP.BetOnBounty, BetOnBounty = new() { Num = 500 } } } });
            Request = new() { Pvp = new() { Mode = PVPMODE.Custom } };
        }

        public override bool HasHappened(BareClient anna, int port) => Told(anna, news => news.PvpReconnect) != null;
    }

    sealed class Role : Deed
    {
        string ben = "";

        public override CSMsgID Id => CSMsgID.ReqGuildSetRole;
        public override bool MovesGoods => false;

        public override void Prepare(BareClient anna, int port, int number)
        {
            var guild = anna.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = new() { Name = $"Teapots {number}" } }).GuildCreate.ID;
            using var client = new BareClient(port);
            ben = client.Login($"ben{number}", "").Id;
            client.Ask(CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } });
            Request = new() { GuildRole = new() { ID = ben, Role = GUILDROLETYPE.Vice } };
        }

        public override bool HasHappened(BareClient anna, int port) =>
            anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Members.Single(member => member.Player == ben).Role
            == GUILDROLETYPE.Vice;
    }

    sealed class Letter : Deed
    {
        string ben = "";

        public override CSMsgID Id => CSMsgID.ReqChat;
        public override bool MovesGoods => false;

        public override void Prepare(BareClient anna, int port, int number)
        {
            ben = $"ben{number}";
            string id;
            using (var client = new BareClient(port))
                id = client.Login(ben, "").Id;
            while (anna.Ask(CSMsgID.ReqPlayersStatusInfo, new() { PlayersStatusInfo = new() { Ids = { id } } })
                .PlayersStatusInfo.Info[0].PlayerStatus != PLAYERSTATUS.Offline)
                Thread.Sleep(20);
            Request = new() { Chat = new() { ReceiverId = id, Content = "See you tomorrow" } };
        }

        public override bool HasHappened(BareClient anna, int port)
        {
            using var client = new BareClient(port);
            client.Login(ben, "");
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return Told(client, news => news.Chat) != null;
        }
    }
}
