using System.Text.Json;
using Mirevo.BattleCore;
using Mirevo.LocalServer.Battles;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class MatchTests
{
    [Fact]
    public void TheStartButtonLeadsIntoABattle()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using (battle)
        {
            Assert.Equal($"127.0.0.1:{server.Port}", pvp.PvpTCPSvrAddr);
            var move = new CSReqSetMessengerPos { Pos = new() { X = 3, Y = 4 } };
            Assert.True(battle.Ask(CSMsgID.ReqSetMsgrPos, new() { SetMessengerPos = move }).SetMessengerPos.Success);
            Assert.Equal(move.Pos, PlayedMatches.WaitFor(battle, CSMsgID.NtfPvpUpdateMsgrPos).PvpUpdateMessengerPos.Pos);
            battle.Ask(CSMsgID.ReqLoadingProgress, new() { LoadingProgress = new() { Progress = 40 } });
            Assert.Equal(40u, PlayedMatches.WaitFor(battle, CSMsgID.NtfLoadingProgress).LoadingProgress.Progress);
            battle.Ask(CSMsgID.ReqVisitPlayer, new() { VisitPlayer = new() { SrcPlayerIndex = 5, DestPlayerIndex = 2 } });
            Assert.Equal(0, PlayedMatches.WaitFor(battle, CSMsgID.NtfVisitPlayer).VisitPlayer.SrcPlayerIndex); // nobody moves for others
            battle.Ask(CSMsgID.ReqPvpPlayerReady);
            Assert.Equal(login.Id, PlayedMatches.WaitFor(battle, CSMsgID.NtfPvpPlayerReady).NtfPvpPlayerReady.Id);
            Assert.Equal(8, battle.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult.CampData.Count);
            Assert.Equal(RESULT.TeamPvping, lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }).ErrCode);
        }
    }

    [Fact]
    public void WhatAnAvatarWearsIsSeenInTheMatch()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Stat.CurChessPlr.Equips[(uint)ITEMTYPE.ChessPlayerWeapon] = 7);
        using var lobby = server.Connect("anna", out var login);
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        server.Clock.Advance(3);
        var match = PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvp).Pvp.PvpId;
        using var battle = server.Connect();
        var players = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = login.Id } }).PvpLogin.Players;
        Assert.Equal(7u, Assert.Single(players.Single(player => player.Id == login.Id).CurChessPlr.Equips).Value);
    }

    /// <summary>Who knows a match's number may take its player's seat.</summary>
    [Fact]
    public void NobodyGuessesTheNumberOfAMatch()
    {
        var next = Enumerable.Range(0, 20).Select(_ => BattleList.NextId(7)).ToList();
        Assert.Equal(20, next.Distinct().Count());
        Assert.All(next, id => Assert.True(id > 7 && (int)id > 0 && BattleList.NextId(id) > id));
    }

    [Theory]
    [InlineData(true, RESULT.Success)]
    [InlineData(false, RESULT.PvpCancelBySelfUnconfirmed)]
    [InlineData(null, RESULT.PvpCancelBySelfUnconfirmed)]
    public void AFoundMatchWaitsForItsPlayers(bool? answer, RESULT result)
    {
        using var server = new ServerFixture(withConfig: true, confirmMatches: true);
        using var lobby = server.Connect("anna", out var login);
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        server.Clock.Advance(3);
        var players = PlayedMatches.WaitFor(lobby, CSMsgID.NtfMatchSuccess).MatchSuccess.Players;
        Assert.Equal(8, players.Values.DistinctBy(player => player.HeadPic).Count());
        server.Clock.Advance(2);
        var present = Enumerable.Range(0, 7).Select(_ => PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvpConfirm).PvpConfirm.Index).ToList();
        Assert.Equal(login.Id, players.Single(player => !present.Contains(player.Key)).Value.PlayerId);

        if (answer is { } isThere)
            Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqPvpConfirm, new() { PvpConfirm = new() { Confirm = isThere } }).ErrCode);
        else
            server.Clock.Advance(15);
        Assert.Equal(result, PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvp).Pvp.Result);
        Assert.Equal(result == RESULT.Success ? RESULT.TeamPvping : RESULT.Success,
            lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }).ErrCode);
    }

    /// <summary>Where every kind of event runs, whoever lets a match down has to wait for the next one. Others can see that.</summary>
    [Fact]
    public void WhoeverDoesNotComeHasToWait()
    {
        using var server = new ServerFixture(withConfig: true, confirmMatches: true, allEvents: true);
        using var lobby = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Search(lobby));
        server.Clock.Advance(3);
        PlayedMatches.WaitFor(lobby, CSMsgID.NtfMatchSuccess);
        server.Clock.Advance(15);
        var penalty = Assert.Single(PlayedMatches.WaitFor(lobby, CSMsgID.NtfNewPunishment).NewPunishment.Punishment);
        Assert.Equal(PUNISHMENTBEHAVIOR.MatchSuccessNotConfirm, Assert.Single(penalty.Triggers));
        Assert.Equal(RESULT.PlayerBePunished, Search(lobby));
        Assert.Equal(penalty.ExecuteDeadline,
            PlayedMatches.WaitFor(lobby, CSMsgID.NtfPunishmentInfo).PunishmentInfo.Punishment.PunishmentDeadline);
        using var again = server.Connect("anna", out var login);
        Assert.Equal(penalty, Assert.Single(login.Punishment));
        server.Clock.Sleep(180);
        using var later = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Search(later));

        static RESULT Search(BareClient client) => client.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } }).ErrCode;
    }

    /// <summary>The player only watches, and is out before the others are done.</summary>
    [Fact]
    public void AMatchEndsWithAResultAndItsRewardsOnce()
    {
        const int DoubleCandy = 3051;
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", DoubleCandy, 1);
        using var lobby = server.Connect("anna", out var login);
        lobby.Ask(CSMsgID.ReqUseBonusCard, new() { UseBonusCard = new() { ItemId = DoubleCandy, Count = 1 } });
        var candy = login.Items.Single(item => item.Id == 1000).Count;
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        var cheat = Command.Cheat(CheatCode.SetEverybodysHealth, 0, 1); // for tests only: all would be out after a fight or two
        var told = PlayedMatches.Watch(server, lobby, battle, cheat);
        Assert.Contains(told, news => news.Id == CSMsgID.NtfPassThrough);
        var status = Assert.Single(told, news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        var end = told[^1].Body.PvpEnd.CampResult;
        Assert.Equal(Enumerable.Range(0, 8).Select(rank => (uint)rank), end.Camp.Select(camp => camp.Rank));
        Assert.Equal(WINTYPE.Win, end.Camp[0].WinType);
        Assert.True(end.Camp[0].PlayerStat[0] is { TotalValue: > 0, ChessList.Count: > 0 });
        var own = Assert.Single(end.Camp, camp => camp.PlayerStat[0].Id == login.Id);
        Assert.True(own.PlayerStat[0] is { IsDeath: true, Round: > 5 });
        Assert.Equal((pvp.PvpId, 1u, false), (status.PvpId, status.Status, status.LeaveInAdvance));
        // The client may ask before it hears of the end.
        Assert.Equal(end.Camp, battle.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult.CampData);
        Assert.Equal(RESULT.Fail, battle.Ask(CSMsgID.ReqAutoBattleOp, new() { AutoBattleOP = new() }).ErrCode);
        Assert.DoesNotContain(server.Log, line => line.Contains("failed"));

        lobby.Dispose();
        using var again = server.Connect("anna", out var later);
        var award = Assert.Single(status.Award);
        Assert.Equal(candy + award.Count, later.Items.Single(item => item.Id == 1000).Count);
        Assert.Equal(1u, later.Stat.CompetitionCnt);

        var (id, path) = Assert.Single(later.Extra.HistoryPvp);
        var files = again.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() }).VersionCheck.ZoneCdn;
        using var http = new HttpClient();
        using var file = http.Send(new(HttpMethod.Get, $"{files}/{path}"), TestContext.Current.CancellationToken);
        Assert.Equal((pvp.PvpId, end),
            (id, PvpHistoryData.Parser.ParseFrom(file.Content.ReadAsStream(TestContext.Current.CancellationToken)).CampResult));
        var shown = again.Ask(CSMsgID.ReqGetEvalAward, new() { GetEvalAward = new() }).GetEvalAward;
        Assert.Equal((award, 10_000u, award.Count / 2),
            (shown.PlayerAwards[login.Id].Awards[0], shown.PlayerRates[login.Id], status.ExtraMoney));
        server.Change("anna", save => Assert.InRange(save.RivalAttention, 1u, 59u)); // the next rivals go easier on her
    }

    /// <summary>The beginners' mode ends after so many rounds, whoever stands.</summary>
    [Fact]
    public void AMatchIsOverEvenIfAnOldResultCannotBeDeleted()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => (save.Extra.HistoryPvpShowLimit, save.Extra.HistoryPvp[1]) = (1, "old"));
        Directory.CreateDirectory(Path.Combine(server.Options.DataFolder, "history", "old"));
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using (battle)
            PlayedMatches.Watch(server, lobby, battle);
        using var again = server.Connect("anna", out var later);
        Assert.Equal(pvp.PvpId, Assert.Single(later.Extra.HistoryPvp).Key);
        again.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.DoesNotContain(again.TakeEarly(), news => news.Id == CSMsgID.NtfPvpReconnect);
    }

    [Fact]
    public void WhoStandsAtTheEndHasNotLeftEarly()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id, PVPMODE.NewPlayer);
        using var _ = battle;
        var told = PlayedMatches.Watch(server, lobby, battle, new Command(CommandKind.SetTrusteeship, 1));
        var status = told.Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        Assert.All(told[^1].Body.PvpEnd.CampResult.Camp, camp => Assert.Equal(camp.Rank > 0, camp.PlayerStat[0].IsDeath));
        Assert.Equal((false, status.DailyFirstWin ? 2 : 1), (status.LeaveInAdvance, status.Award.Count));
    }

    /// <summary>Half of the places cost score, also where two share one.</summary>
    [Fact]
    public void TheLastPairsLoseScore()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Stat.TMMR = 500);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id, PVPMODE.TeamBattleRank);
        using var _ = battle;
        var told = PlayedMatches.Watch(server, lobby, battle);
        var status = told.Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        var own = told[^1].Body.PvpEnd.CampResult.Camp.Single(camp => camp.PlayerStat.Any(player => player.Id == login.Id));
        Assert.Equal(new[] { 40, 20, -10, -30 }[own.Rank], status.MMRChangeOne);
        Assert.Equal(500 + status.MMRChangeOne, (int)status.Stat.TMMR);
    }

    /// <summary>Without its rule the client finds no battle to load.</summary>
    [Fact]
    public void AMeleeNamesTheRuleOfTheWeek()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id, PVPMODE.Melee);
        using var _ = battle;
        using var back = server.Connect();
        var entry = back.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }).PvpLogin;
        uint[] rules = [1, 2, 3, 4, 8, 9, 10, 17];
        Assert.Equal((PVPMODE.Melee, rules[(login.Extra.WeekIndex - 1) % 8]), (entry.Mode, entry.MeleeRule));
    }

    /// <summary>Even when the match has been found, if nobody is in it yet.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASearchCanBeCancelled(bool isFound)
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out _);
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        Assert.True(PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvpMatch).PvpMatch.ExceptSecs > 0);
        if (isFound)
        {
            server.Clock.Advance(5);
            PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvp);
        }
        lobby.Ask(CSMsgID.ReqPvpMatchCancel);
        if (isFound)
            Assert.Equal(CSMsgID.NtfPvpMatchCancel, lobby.Next().Id);
        server.Clock.Advance(5);
        lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvpMatch);
    }

    [Fact]
    public void WhoWasCutOffIsLedBack()
    {
        using var server = new ServerFixture(withConfig: true);
        var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        lobby.Ask(CSMsgID.ReqPvpMatchCancel); // too late: the match has begun
        lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.DoesNotContain(lobby.TakeEarly(), news => news.Id == CSMsgID.NtfPvpMatchCancel);
        lobby.Dispose();
        battle.Dispose();

        using var again = server.Connect("anna", out _);
        Assert.Equal(pvp.PvpId, PlayedMatches.WaitFor(again, CSMsgID.NtfPvpReconnect).PvpReconnect.PvpId);
        using var back = server.Connect();
        var entry = back.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }).PvpLogin;
        Assert.NotEqual(0, entry.GameStartTime);
    }

    [Fact]
    public void NobodyTakesAnothersSeat()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var anna);
        using var other = server.Connect("ben", out var ben);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, anna.Id);
        using var _ = battle;
        using var thief = server.Connect();
        RESULT Try(string id, ulong match) => thief.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = id } }).ErrCode;
        Assert.Equal(RESULT.PvpNotExist, Try(ben.Id, pvp.PvpId));
        Assert.Equal(RESULT.PvpNotExist, Try("", pvp.PvpId));
        Assert.Equal(RESULT.PvpNotExist, Try(anna.Id, pvp.PvpId + 1));
        Assert.Equal(RESULT.Fail, thief.Ask(CSMsgID.ReqPassThrough, new() { PassThrough = new() }).ErrCode);
    }

    /// <summary>What wins is shown to others, and teaches which items suit which piece.</summary>
    [Fact]
    public void WinningLineupsAreRemembered()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        var end = PlayedMatches.Watch(server, lobby, battle)[^1].Body.PvpEnd.CampResult;
        battle.Dispose();
        var winner = end.Camp[0].PlayerStat[0];

        using var latest =
            JsonDocument.Parse(lobby.Ask(CSMsgID.ReqRecommendLatest, new() { RecommendLatest = new() }).RecommendLatest.Info);
        var lineup = Assert.Single(latest.RootElement.EnumerateArray());
        Assert.Equal(winner.ChessList.Select(piece => piece.ToString()),
            lineup.GetProperty("chessIds").EnumerateArray().Select(id => id.GetString()));
        Assert.Equal(("", winner.UsrName, "1"), (lineup.GetProperty("name").GetString(), lineup.GetProperty("userName").GetString(),
            lineup.GetProperty("raceCount").GetString()));
        var id = lineup.GetProperty("id").GetString();
        Assert.Equal(RESULT.Success,
            lobby.Ask(CSMsgID.ReqRecommendCollect, new() { RecommendCollect = new() { Id = id, BSet = true } }).ErrCode);
        Assert.Equal(RESULT.Fail, lobby.Ask(CSMsgID.ReqRecommendSet, new() { RecommendSet = new() { Id = "none", BSet = true } }).ErrCode);
        Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqRecommendSet, new() { RecommendSet = new() { Id = id, BSet = true } }).ErrCode);

        var armed = winner.ShowChessList.First(piece => piece.Equip.Count > 0);
        var piece = 110_000 + (armed.ChessId - 1_000_000) / 100; // clients ask by another number
        var asked = new CSReqRecommendEquip { ReqData = $$"""{"request_id":1,"chess_list":[{{piece}}]}""" };
        using var items = JsonDocument.Parse(lobby.Ask(CSMsgID.ReqRecommendEquip, new() { RecommendEquip = asked }).RecommendEquip.Info);
        Assert.Contains(items.RootElement.GetProperty("chess_recommend").GetProperty($"{piece}").EnumerateArray(),
            item => armed.Equip.Contains(item.GetUInt32() - 6000));

        lobby.Dispose();
        server.Restart();
        using (server.Connect("anna", out login))
            Assert.Equal([id], login.RecommendCollect);

        server.Change("anna", save =>
        {
            save.Collected.Clear();
            Directory.Delete(Path.Combine(server.Options.DataFolder, "lineups"), recursive: true); // it forgets by itself, too
        });
        using var again = server.Connect("anna", out login);
        var chosen = new CSReqRecommendGetCollection { Ids = { login.RecommendSet } };
        Assert.Contains(id!,
            again.Ask(CSMsgID.ReqRecommendGetcollection, new() { RecommendGetCollection = chosen }).RecommendGetCollection.Info);
    }

    [Fact]
    public void AWinOverNobodyTeachesNothing()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id, areAlone: true);
        using var annaPlays = PlayedMatches.Open(server, annas);
        using var benPlays = PlayedMatches.Open(server, bens);
        foreach (var battle in (BareClient[])[annaPlays, benPlays])
            PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready));
        PlayedMatches.Send(annaPlays, new ClientRequest(RequestKind.Command, 0, new(CommandKind.SetTrusteeship, 1)));
        for (var phase = 0; phase < 8; phase++)
            server.Host.NextPhase();
        PlayedMatches.Send(benPlays, new ClientRequest(RequestKind.Command, 1, new(CommandKind.Surrender, 1)));
        var winner = PlayedMatches.WaitFor(annaPlays, CSMsgID.NtfPvpEnd).PvpEnd.CampResult.Camp[0].PlayerStat[0];
        Assert.Equal(annaLogin.Id, winner.Id);
        Assert.NotEmpty(winner.ChessList);
        Assert.DoesNotContain(annaLogin.Id,
            anna.Ask(CSMsgID.ReqRecommendLatest, new() { RecommendLatest = new() }).RecommendLatest.Info);
        Assert.Contains(annaLogin.Id,
            anna.Ask(CSMsgID.ReqRecommendHistory, new() { RecommendHistory = new() }).RecommendHistory.Info);
    }

    /// <summary>After a change of the network, the old connection often ends later than the new one begins.</summary>
    [Fact]
    public void WhoComesBackBeforeTheOldLinkHasEndedPlaysOn()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var back = server.Connect();
        back.ChangeKey(back.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }).PvpLogin.TcpKey);
        Assert.True(battle.IsClosed());
        battle.Dispose();
        PlayedMatches.Send(back, new(RequestKind.Join), new(RequestKind.Ready));
        server.Host.NextPhase();
        back.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.Contains(back.TakeEarly(), news => news.Id == CSMsgID.NtfPassThrough);
    }
}
