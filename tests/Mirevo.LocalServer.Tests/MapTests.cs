using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class MapTests
{
    const int Moonwell = 101, TrophyHunt = 103, BeanPot = 113, Champions = 3;
    const uint Ticket = 1133, Beans = 1134, Candy = 1000;

    [Fact]
    public async Task OnlyClientsOfThisRunGetAnswers()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect();
        var platform = client.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() }).VersionCheck;

        Assert.Equal("200", (await Ask(platform, "filter")).Code);
        Assert.Equal("403", (await Ask(platform, "filter", key: "guessed")).Code);
        Assert.Equal("403", (await Ask(platform, "library", ("keyword", "moon"), tamper: query => query.Replace("moon", "pair"))).Code);
        using var web = new HttpClient();
        using var odd = new StringContent("""{"id":"101","content":null}""");
        Assert.Contains("403",
            await (await web.PostAsync(platform.PlatUrl + "report", odd,
                TestContext.Current.CancellationToken)).Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.Equal(HttpStatusCode.NotFound,
            (await web.GetAsync(platform.PlatUrl + "cover/..%2Fmaps.json", TestContext.Current.CancellationToken)).StatusCode);
        var intro = (await Ask(platform, "detail", ("id", $"{Moonwell}"))).Data!["introContent"]!.ToString();
        Assert.Contains("mana", await web.GetStringAsync(intro, TestContext.Current.CancellationToken));
    }

    [Fact]
    public async Task NobodyReportsInTheNameOfAnother()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        using var stranger = server.Connect();
        Assert.True(await Report(anna));
        Assert.False(await Report(stranger));

        async Task<bool> Report(BareClient client) => (bool)(await Ask(client.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() })
            .VersionCheck, "report", ("id", $"{Moonwell}"), ("playerId", login.Id), ("type", "1"))).Data!;
    }

    [Fact]
    public async Task MapsAreFoundByWhatOneKnowsOfThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect();
        var platform = client.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() }).VersionCheck;
        var cases = new (string What, string Value, int[] Found)[]
        {
            ("keyword", "MOON", [Moonwell]),
            ("keyword", "月泉", [Moonwell]),
            ("keyword", "rimegold", [Moonwell]),
            ("keyword", "a&b=c#%", []),
            ("tagIds", "21", [Moonwell]),
            ("tagIds", "21,22", [Moonwell, TrophyHunt]),
            ("playerId", "10027", [Moonwell]),
            ("page", "2147483647", []),
        };
        foreach (var (what, value, found) in cases)
            Assert.Equal((what, value, string.Join(' ', found)),
                (what, value, string.Join(' ', (await Ask(platform, "library", ("size", "20"), (what, value))).Data!["list"]!.AsArray())));

        var page = (await Ask(platform, "library", ("size", "5"), ("page", "3"))).Data!;
        Assert.Equal((13, 3, 3, true),
            ((int)page["total"]!, (int)page["pages"]!, page["list"]!.AsArray().Count, (bool)page["isLastPage"]!));
    }

    [Fact]
    public async Task WhatAPlayerLikesIsKeptAndCounted()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var anna = server.Connect("anna", out _))
        {
            for (var time = 0; time < 2; time++)
                Assert.True(anna.Ask(CSMsgID.ReqFavouriteWorkshopMap,
                    new() { FavouriteWorkshopMap = new() { MapID = Moonwell, IsFavourite = true } }).FavouriteWorkshopMap.Success);
            Assert.Equal(RESULT.WorkshopMapNotFound,
                anna.Ask(CSMsgID.ReqFavouriteWorkshopMap,
                    new() { FavouriteWorkshopMap = new() { MapID = 7, IsFavourite = true } }).ErrCode);
            anna.Ask(CSMsgID.ReqScoreWorkshopMap, new() { ScoreWorkshopMap = new() { MapID = Moonwell } });
            anna.Ask(CSMsgID.ReqScoreWorkshopMap, new() { ScoreWorkshopMap = new() { MapID = Moonwell, IsLike = true } });
        }
        server.Restart();
        using var again = server.Connect("anna", out var login);
        Assert.Equal([Moonwell], login.FavouriteWSMaps.Select(map => (int)map));
        Assert.Equal([Moonwell], login.ShortcutWSMaps.Select(map => (int)map));
        Assert.True(Assert.Single(login.ScoredWSMaps).IsLike);

        var platform = again.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() }).VersionCheck;
        var map = (await Ask(platform, "detail", ("id", $"{Moonwell}"))).Data!;
        Assert.Equal((913, 38, 2961), ((int)map["goodNum"]!, (int)map["badNum"]!, (int)map["collectionNum"]!));
    }

    [Fact]
    public void PlayingAMapLeadsToOthersAndToItsRules()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var match = Play(server, anna, Moonwell, 1);
        using var battle = server.Connect();
        var entry = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match.PvpId, Id = login.Id } }).PvpLogin;
        Assert.Equal((PVPMODE.Custom, 2000u, (uint)Moonwell, 1u, 8),
            (entry.Mode, entry.CustomSubMode, entry.ExtData.MapID, entry.ExtData.SubMapID, entry.Players.Count));
        Assert.Null(match.CostData);

        using var ben = server.Connect("ben", out var watcher);
        var shown = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { login.Id } } })
            .GetRecommendPvp.Recommends.Single();
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = shown.PvpId, PlayerId = login.Id } });
        using var watching = server.Connect();
        var map = watching.Ask(CSMsgID.ReqObserveLogin,
            new() { ObserveLogin = new() { PvpId = shown.PvpId, PlayerId = watcher.Id, OpenId = "ben" } }).ObserveLogin.WSSetting;
        Assert.Equal((Moonwell, 1), (map?.MapId, map?.SubMapId));
    }

    [Fact]
    public unsafe void AtTheBeanTableEverybodyPaysIntoThePot()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var match = Play(server, anna, BeanPot, 1);
        using var battle = server.Connect();
        battle.ChangeKey(battle.Ask(CSMsgID.ReqPvpLogin,
            new() { PvpLogin = new() { PvpId = match.PvpId, Id = login.Id } }).PvpLogin.TcpKey);
        PlayedMatches.Send(battle, new ClientRequest(RequestKind.Join));
        var told = new WireReader(PlayedMatches.WaitFor(battle, CSMsgID.NtfPassThrough).PassThrough.Data.Span);
        Assert.Equal((byte)ServerMessageKind.State, told.TakeByte());
        using var mirror = new GameMirror();
        Assert.True(mirror.Apply(ref told));
        Assert.Equal((1, 8 * 200, 800, 800),
            (mirror.Game->gamble_enabled, mirror.Game->jackpot, mirror.Game->players[0].current_ttq, mirror.Game->players[7].current_ttq));

        PlayedMatches.Watch(server, anna, battle);
        var results = anna.Ask(CSMsgID.ReqGetEvalAward, new() { GetEvalAward = new() { PvpId = match.PvpId } }).GetEvalAward;
        Assert.Equal(Beans, results.TotalJackpot.Awards[0].Id);
        var pot = (int)results.TotalJackpot.Awards[0].Count;
        Assert.True(pot > 8 * 200, "refreshes feed it, too");
        Assert.Equal([pot * 50 / 100, pot * 30 / 100, pot * 20 / 100, 0, 0, 0, 0, 0],
            results.PvpIncomes.Values.Select(won => (int)won.Awards[0].Count).OrderDescending());
    }

    [Fact]
    public void ChampionsPayWithTicketsAndStakesAndTheFirstWinThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var anna = server.Connect("anna", out var login))
        {
            Join(anna, TrophyHunt, Champions);
            Assert.Equal([login.Id], Until(server, anna, CSMsgID.NtfPlayerLackResource).PlayerLackResource.LackTicketPlayers);
        }
        server.Give("anna", Ticket, 2);
        using var again = server.Connect("anna", out var before);
        var room = Join(again, TrophyHunt, Champions);
        var stakes = new[] { 5, 201,
            100 }.Select(
                stake =>
                    again.Ask(CSMsgID.ReqTeamOp,
                        new() { TeamOP =
                            new() { OP = new() { Type = TEAMOP.BetOnBounty, BetOnBounty = new() { Num = stake } } } }).ErrCode);
        Assert.Equal([RESULT.Fail, RESULT.Fail, RESULT.Success], stakes);
        var match = Until(server, again, CSMsgID.NtfPvp).Pvp;
        Assert.Equal(((int)Ticket, 1, (int)Candy, 100),
            (match.CostData.TicketId, match.CostData.CostTicketNum, match.CostData.CurrencyId, match.CostData.CostBountyNum));
        using var battle = server.Connect();
        battle.ChangeKey(battle.Ask(CSMsgID.ReqPvpLogin,
            new() { PvpLogin = new() { PvpId = match.PvpId, Id = before.Id } }).PvpLogin.TcpKey);
        var news = PlayedMatches.Watch(server, again, battle);
        var status = news.Single(line => line.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        var place = (int)news.Single(line => line.Id == CSMsgID.NtfPvpEnd).Body.PvpEnd.CampResult.Camp.Single(
            camp => camp.PlayerStat.Any(player => player.Id == before.Id)).Rank;
        var results = again.Ask(CSMsgID.ReqGetEvalAward, new() { GetEvalAward = new() { PvpId = match.PvpId } }).GetEvalAward;
        var pot = results.TotalJackpot.Awards[0].Count;
        Assert.InRange(pot, 550u + 100 + 7 * 10, 550u + 100 + 7 * 105);
        // Also of those who still played when this player was out.
        Assert.Equal(pot, results.PvpIncomes.Values.Sum(won => won.Awards[0].Count));
        var prize = status.Award.Where(award => award.Id == Candy).Sum(award => award.Count);
        Assert.Equal(results.PvpIncomes.GetValueOrDefault(before.Id)?.Awards[0].Count ?? 0, prize);
        Assert.InRange(prize, place switch { 0 => 400, 1 => 150, 2 => 100, _ => 0 }, pot);
        // The others play for something again.
        Assert.Equal(7, again.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room } }).JoinTeam.BetData.BetFromPlayers.Count);
    }

    /// <summary>Also if the captain doesn't wait until the friend is there.</summary>
    [Fact]
    public void WhoWasInvitedAMomentAgoComesAlongToAMap()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var friend = PlayedMatches.FreeCast(anna)[0];
        anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { friend }, Mode = PVPMODE.Mirevo } });
        var found = anna.Ask(CSMsgID.ReqWorkshopMatch, new() { WorkshopMatch = new() { MapId = Moonwell, SubMapId = 1 } }).WorkshopMatch;
        var room = new CSReqJoinTeam { TeamId = found.TeamID, JoinType = JOINTEAMTYPE.Num };
        Assert.Contains(friend, anna.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = room }).JoinTeam.Ids);
    }

    [Fact]
    public void APairSharesItsPrize()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Candy, 900);
        using var anna = server.Connect("anna", out var login);
        anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } });
        var setting = new TeamOPSetting { SubMode = (uint)PVPMODE.TeamBattle,
            Bounty = new() { CurrencyId = (int)Candy, CurrencyMin = 500, CurrencyMax = 900 } };
        anna.Ask(CSMsgID.ReqSetTeamMode, new() { SetTeamMode = new() { Mode = PVPMODE.Custom, Setting = setting } });
        Assert.NotNull(PlayedMatches.WaitFor(anna, CSMsgID.NtfBetonBounty).BetOnBounty.BetData);
        var friend = PlayedMatches.FreeCast(anna)[0];
        anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { friend } } });
        Assert.Equal(500, Until(server, anna, CSMsgID.NtfBetonBounty).BetOnBounty.BetData.BetFromPlayers[friend]);
        var rivals = PlayedMatches.FreeCast(anna).Except([friend]).Take(2);
        anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { rivals } } });
        Assert.Equal(RESULT.Success,
            anna.Ask(CSMsgID.ReqTeamOp,
                new() { TeamOP = new() { OP = new() { Type = TEAMOP.BetOnBounty, BetOnBounty = new() { Num = 700 } } } }).ErrCode);

        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } }).ErrCode);
        var match = PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp).Pvp;
        using var battle = server.Connect();
        battle.ChangeKey(battle.Ask(CSMsgID.ReqPvpLogin,
            new() { PvpLogin = new() { PvpId = match.PvpId, Id = login.Id } }).PvpLogin.TcpKey);
        var status = PlayedMatches.Watch(server, anna, battle).Single(line => line.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        var camp = status.CampResult.Camp.Single(camp => camp.PlayerStat.Any(player => player.Id == login.Id));
        Assert.Equal((2, camp.Rank == 0 ? 900u : 500), (camp.PlayerStat.Count, Assert.Single(status.Award).Count));
        // Told to everybody.
        var results = anna.Ask(CSMsgID.ReqGetEvalAward, new() { GetEvalAward = new() { PvpId = match.PvpId } }).GetEvalAward;
        Assert.Equal(camp.Rank == 0 ? [900, 700, 300, 300] : (uint[])[700, 700, 500, 300],
            results.PvpIncomes.Values.Select(won => won.Awards[0].Count).OrderDescending());
    }

    [Fact]
    public void ARoomAsksForFairStakesOnly()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        anna.Ask(CSMsgID.ReqTeamGame,
            new() { TeamGame = new() { Mode = PVPMODE.Custom,
                Setting = new() { Bounty = new() { CurrencyId = (int)Candy, CurrencyMax = 50 } } } });
        Assert.NotNull(PlayedMatches.WaitFor(anna, CSMsgID.NtfBetonBounty).BetOnBounty.BetData); // without it the client counts nothing
        var cases = new (int Currency, int Least, int Most, RESULT Result)[]
        {
            ((int)Candy, 10, 200, RESULT.Success), ((int)Candy, 10, 0, RESULT.Success), (0, 0, 0, RESULT.Success),
            ((int)Candy, -1000, 200, RESULT.Fail), ((int)Candy, 200, 10, RESULT.Fail), ((int)Candy, 1, int.MaxValue, RESULT.Fail),
            ((int)Ticket, 1, 2, RESULT.Fail),
        };
        foreach (var (currency, least, most, result) in cases)
        {
            var setting = new TeamOPSetting { Bounty = new() { CurrencyId = currency, CurrencyMin = least, CurrencyMax = most } };
            Assert.Equal((currency, least, most, result),
                (currency, least, most,
                    anna.Ask(CSMsgID.ReqTeamOp,
                        new() { TeamOP = new() { OP = new() { Type = TEAMOP.Setting, Setting = setting } } }).ErrCode));
        }
    }

    [Fact]
    public void NobodyComesIntoARoomThatHasBeenClosed()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var setting = new TeamOPSetting { Visible = true, Workshop = new() { MapId = Moonwell, SubMapId = 1 } };
        anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = setting } });
        Until(server, anna, CSMsgID.NtfPlayerJoinTeam);
        setting.Pwd = "frost";
        Assert.Equal(RESULT.Success,
            anna.Ask(CSMsgID.ReqTeamOp, new() { TeamOP = new() { OP = new() { Type = TEAMOP.Setting, Setting = setting } } }).ErrCode);
        anna.TakeEarly();
        for (var second = 0; second < 20; second++)
        {
            server.Clock.Advance(1);
            anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            Assert.DoesNotContain(anna.TakeEarly(), news => news.Id == CSMsgID.NtfPlayerJoinTeam);
        }
    }

    [Fact]
    public void ComputerPlayersLeaveARoomThatGetsAMap()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() } });
        anna.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = 3 } });
        anna.Ask(CSMsgID.ReqTeamOp, new() { TeamOP = new() { OP = new() { Type = TEAMOP.Setting,
            Setting = new() { Workshop = new() { MapId = Moonwell, SubMapId = 1 } } } } });
        var left = PlayedMatches.WaitFor(anna, CSMsgID.NtfKickoffTeamPlayer).KickOffTeamPlayer;
        Assert.Equal((true, 3u), (left.IsAI, left.Slot));
    }

    [Fact]
    public void ATeamGoesToTheMapTogether()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team.TeamId } });
        var choice = new CSReqBody { TeamOP =
            new() { OP = new() { Type = TEAMOP.Setting, Setting = new() { Workshop = new() { MapId = Moonwell, SubMapId = 1 } } } } };
        Assert.Equal(RESULT.Fail, ben.Ask(CSMsgID.ReqTeamOp, choice).ErrCode);
        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqTeamOp, choice).ErrCode);
        Assert.Equal(Moonwell, PlayedMatches.WaitFor(ben, CSMsgID.NtfTeamOp).TeamOP.OP.Setting.Workshop.MapId);

        var room =
            anna.Ask(CSMsgID.ReqWorkshopMatch, new() { WorkshopMatch = new() { MapId = Moonwell, SubMapId = 1 } }).WorkshopMatch.TeamID;
        Assert.Equal(room, PlayedMatches.WaitFor(ben, CSMsgID.NtfWorkshopMatchResult).WorkshopMatchResult.TeamID);
        foreach (var player in new[] { anna, ben })
            Assert.Equal(RESULT.Success,
                player.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room, JoinType = JOINTEAMTYPE.Num } }).ErrCode);
    }

    [Fact]
    public void WhoeverLooksAtManyMapsFindsRoomsEverywhere()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        for (var map = Moonwell; map < Moonwell + 12; map++)
            Assert.NotEmpty(anna.Ask(CSMsgID.ReqObTeamInfo, new() { OBTeamInfo = new() { MapID = map } }).OBTeamInfo.BaseInfo);
        Assert.True(anna.Ask(CSMsgID.ReqObTeamInfo, new() { OBTeamInfo = new() }).OBTeamInfo.BaseInfo.Count >= 6);
    }

    /// <summary>Rooms in which nobody waits give up their guests.</summary>
    [Fact]
    public void ARoomFillsUpAlthoughEverybodySitsSomewhere()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        for (var map = Moonwell; map < Moonwell + 12; map++)
            anna.Ask(CSMsgID.ReqObTeamInfo, new() { OBTeamInfo = new() { MapID = map } });
        anna.Ask(CSMsgID.ReqTeamGame,
            new() { TeamGame = new() { Mode = PVPMODE.Custom,
                Setting = new() { Visible = true, Workshop = new() { MapId = Moonwell, SubMapId = 1 } } } });
        anna.TakeEarly();
        var guests = 0;
        for (var second = 0; second < 40; second++)
        {
            server.Clock.Advance(1);
            anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            guests += anna.TakeEarly().Count(news => news.Id == CSMsgID.NtfPlayerJoinTeam);
        }
        Assert.Equal(7, guests);
    }

    static CSNtfPvp Play(ServerFixture server, BareClient client, int map, int variant)
    {
        Join(client, map, variant);
        return Until(server, client, CSMsgID.NtfPvp).Pvp;
    }

    static uint Join(BareClient client, int map, int variant)
    {
        var found = client.Ask(CSMsgID.ReqWorkshopMatch, new() { WorkshopMatch = new() { MapId = map, SubMapId = variant } }).WorkshopMatch;
        Assert.True(found.Success);
        Assert.True(client.Ask(CSMsgID.ReqJoinTeam,
            new() { JoinTeam = new() { TeamId = found.TeamID, JoinType = JOINTEAMTYPE.Num } }).JoinTeam.SlotPlayers.Count >= 5);
        client.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        return found.TeamID;
    }

    /// <summary>Lets time pass until the room has filled up.</summary>
    static CSNtfBody Until(ServerFixture server, BareClient client, CSMsgID id)
    {
        for (var second = 0; second < 600; second++)
        {
            server.Clock.Advance(1);
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            foreach (var news in client.TakeEarly())
                if (news.Id == id)
                    return news.Body;
        }
        throw new TimeoutException($"{id} didn't come.");
    }

    static Task<(string Code, JsonNode? Data)> Ask(CSRspVersionCheck platform, string question, params (string, string)[] parameters) =>
        Ask(platform, question, parameters, null, null);

    static Task<(string Code, JsonNode? Data)> Ask(CSRspVersionCheck platform, string question, (string, string) parameter,
        Func<string, string> tamper) => Ask(platform, question, [parameter], null, tamper);

    static Task<(string Code, JsonNode? Data)> Ask(CSRspVersionCheck platform, string question, string key) =>
        Ask(platform, question, [], key, null);

    static async Task<(string Code, JsonNode? Data)> Ask(CSRspVersionCheck platform, string question,
        (string Name, string Value)[] parameters, string? key, Func<string, string>? tamper)
    {
        var sorted = parameters.Concat([("lang", "en"), ("app_id", platform.PlatAppId)])
            .OrderBy(pair => pair.Item1, StringComparer.Ordinal).ToList();
        var text = Convert.ToBase64String(Encoding.UTF8.GetBytes(string.Join('&', sorted.Select(pair => $"{pair.Item1}={pair.Item2}"))));
        var code = Convert.ToHexStringLower(HMACSHA1.HashData(Encoding.UTF8.GetBytes(key ?? platform.PlatAppSecret),
            Encoding.UTF8.GetBytes(text)));
        var query = string.Join('&', sorted.Select(pair => $"{pair.Item1}={Uri.EscapeDataString(pair.Item2)}")) + "&sign="
            + Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(code)));
        using var web = new HttpClient();
        var answer = JsonNode.Parse(await web.GetStringAsync($"{platform.PlatUrl}{question}?{tamper?.Invoke(query) ?? query}",
            TestContext.Current.CancellationToken))!;
        return (answer["code"]!.ToString(), answer["data"]);
    }
}
