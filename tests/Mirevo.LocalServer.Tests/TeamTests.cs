using Mirevo.BattleCore;
using Mirevo.LocalServer.Accounts;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class TeamTests
{
    [Fact]
    public void FriendsPlayInARoom()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var room =
            anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() { Pwd = "tea" } } }).TeamGame;
        Assert.Equal(RESULT.Fail, anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } }).ErrCode);
        Assert.Null(ben.Ask(CSMsgID.ReqSearchTeam, new() { SearchTeam = new() { TeamId = 1 } }).SearchTeam.BaseInfo);
        Assert.True(ben.Ask(CSMsgID.ReqSearchTeam, new() { SearchTeam = new() { TeamId = room.TeamId } }).SearchTeam.BaseInfo.HasPwd);

        var join = new CSReqJoinTeam { TeamId = room.TeamId, JoinType = JOINTEAMTYPE.Num };
        Assert.Equal(RESULT.TeamPwdErr, ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = join }).ErrCode);
        join.Pwd = "tea";
        Assert.Equal([annaLogin.Id, benLogin.Id],
            ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = join }).JoinTeam.SlotPlayers.Select(player => player.Id));
        Assert.Equal(1u, PlayedMatches.WaitFor(anna, CSMsgID.NtfPlayerJoinTeam).PlayerJoinTeam.Slot);
        anna.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = -1 } });
        Assert.True(PlayedMatches.WaitFor(ben, CSMsgID.NtfPlayerJoinTeam).PlayerJoinTeam is { IsAI: true, Slot: 2 });

        Assert.Equal(RESULT.TeamNotReady, anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } }).ErrCode);
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        Assert.Equal(RESULT.TeamNotReady, ben.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } }).ErrCode);
        anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } });
        var annas = PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp).Pvp.PvpId;
        var match = PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp).Pvp.PvpId;
        using (var thief = server.Connect()) // a fellow player can't take the seat
            Assert.Equal(RESULT.PvpNotExist,
                thief.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = annaLogin.Id } }).ErrCode);
        Assert.NotEqual(annas, match);
        using var battle = server.Connect();
        var entry = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = benLogin.Id } }).PvpLogin;
        battle.ChangeKey(entry.TcpKey);
        Assert.Equal([(annaLogin.Id, 1u), (benLogin.Id, 2u)], entry.Players.Take(2).Select(player => (player.Id, player.Camp)));
        Assert.Equal(3, entry.Players.Count);

        // A match among friends is for the fun of it. Who is out early may get ready for the next one.
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        var status = PlayedMatches.Watch(server, ben, battle).Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        Assert.True(status is { ChangeExp: 0, ChangeStar: 0, Award.Count: 0, LeaveInAdvance: false });
        PlayedMatches.WaitFor(ben, CSMsgID.NtfTeamPvpEnd);
        server.Clock.Advance(5);
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.DoesNotContain(ben.TakeEarly(), news => news.Body.TeamReady?.Id == benLogin.Id);
    }

    /// <summary>Nobody is left searching, and nobody is led into a match without the others.</summary>
    [Theory]
    [InlineData(CSMsgID.ReqLeaveTeam, false)]
    [InlineData(CSMsgID.ReqLeaveTeam, true)]
    [InlineData(CSMsgID.ReqTeamGame, true)]
    [InlineData(CSMsgID.ReqSetTeamMode, false)]
    public void ASearchEndsWhenItsTeamChanges(CSMsgID change, bool isFound)
    {
        using var server = new ServerFixture(withConfig: true, confirmMatches: isFound);
        using var anna = server.Connect("anna", out var login);
        using var ben = server.Connect("ben", out _);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team } });
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        Assert.Equal(RESULT.Success, Search(anna));
        if (isFound)
        {
            server.Clock.Advance(2);
            PlayedMatches.WaitFor(ben, CSMsgID.NtfMatchSuccess);
        }
        anna.Ask(change, new()
        {
            TeamGame = new() { Mode = PVPMODE.Mirevo }, SetTeamMode = new() { Mode = PVPMODE.Custom, Setting = new() },
        });
        Assert.All([anna, ben],
            client => Assert.Equal(login.Id, PlayedMatches.WaitFor(client, CSMsgID.NtfPvpMatchCancel).PvpMatchCancel.Id));
        ben.Ask(CSMsgID.ReqLeaveTeam);
        server.Clock.Advance(20);
        Assert.All([anna, ben], client =>
        {
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            Assert.DoesNotContain(client.TakeEarly(), news => news.Id == CSMsgID.NtfPvp);
        });
        Assert.Equal(RESULT.Success, Search(ben));

        static RESULT Search(BareClient client) => client.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } }).ErrCode;
    }

    /// <summary>The others would wait for him before the match.</summary>
    [Fact]
    public void ASearchEndsWhenAMemberHasGone()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var benLogin);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team } });
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
        ben.Dispose();
        var question = new CSReqBody { PlayersStatusInfo = new() { Ids = { benLogin.Id } } };
        Assert.True(SpinWait.SpinUntil(() => anna.Ask(CSMsgID.ReqPlayersStatusInfo, question).PlayersStatusInfo.Info.Single()
            .PlayerStatus == PLAYERSTATUS.Offline, 10_000));
        server.Clock.Advance(2);
        Assert.Equal(benLogin.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfPvpMatchCancel).PvpMatchCancel.Id);
    }

    /// <summary>Else the others would search with the same player again, and wait once more.</summary>
    [Fact]
    public void WhoSleepsThroughAFoundMatchIsNotReady()
    {
        using var server = new ServerFixture(withConfig: true, confirmMatches: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team } });
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        Assert.Equal(RESULT.Success, Search());
        server.Clock.Advance(2);
        PlayedMatches.WaitFor(ben, CSMsgID.NtfMatchSuccess);
        server.Clock.Advance(20);
        Assert.Equal(RESULT.TeamNotReady, Search());
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        Assert.Equal(RESULT.Success, Search());

        RESULT Search() => anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } }).ErrCode;
    }

    /// <summary>Otherwise the guest would be in a match without having been asked.</summary>
    [Fact]
    public void NobodyJoinsDuringASearch()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
        Assert.Equal(RESULT.TeamMatching, Join());
        anna.Ask(CSMsgID.ReqPvpMatchCancel);
        ben.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
        Assert.Equal(RESULT.TeamMatching, Join());
        ben.Ask(CSMsgID.ReqPvpMatchCancel);
        Assert.Equal(RESULT.Success, Join());

        RESULT Join() => ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team } }).ErrCode;
    }

    [Fact]
    public void OnlyTheCaptainArrangesOthersAndSeatsHoldOne()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var room = anna.Ask(CSMsgID.ReqTeamGame,
            new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() { TeamType = TEAMTYPE.Observer } } }).TeamGame;
        anna.Ask(CSMsgID.ReqTeamOp,
            new() { TeamOP = new() { OP = new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 0 } } } });
        PlayedMatches.WaitFor(anna, CSMsgID.NtfTeamOp);
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room.TeamId } });

        var cases = new (BareClient Who, TeamOP What, bool IsDone)[]
        {
            (ben, new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 0 } }, false), // anna sits there
            (ben, new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 8 } }, false),
            (ben, new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 5 } }, true),
            (ben, new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = annaLogin.Id, Slot = 3 } }, false),
            (anna, new() { Type = TEAMOP.SwitchSlot,
                SwitchSlot = new() { PlayerOne = annaLogin.Id, PlayerTwo = benLogin.Id, SlotTwo = 1 } }, false),
            (anna, new() { Type = TEAMOP.SwitchSlot,
                SwitchSlot = new() { PlayerOne = annaLogin.Id, PlayerTwo = benLogin.Id, SlotTwo = 5 } }, true),
            (anna, new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = benLogin.Id, GroupId = 1 } }, true),
            (anna, new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = benLogin.Id, GroupId = 3 } }, false),
            (anna, new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = benLogin.Id, GroupId = 2 } }, true),
            (anna, new() { Type = TEAMOP.SwitchSlot, SwitchSlot = new() // there is only one referee
                { PlayerOne = annaLogin.Id, SlotOne = 5, PlayerTwo = benLogin.Id, GroupTwo = 2 } }, true),
            (anna, new() { Type = TEAMOP.SwitchGroup, ChangeGroup = new() { Pid = benLogin.Id, GroupId = 1 } }, true),
            (anna, new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 5 } }, true),
            (anna, new() { Type = TEAMOP.Appointleader, AppointLeader = new() { Pid = benLogin.Id } }, true),
            (anna, new() { Type = TEAMOP.ChangeName, ChangeName = new() { Name = "Mine" } }, false),
            (ben, new() { Type = TEAMOP.RefreshSlot }, true),
        };
        foreach (var (who, what, isDone) in cases)
        {
            Assert.Equal(isDone ? RESULT.Success : RESULT.Fail, who.Ask(CSMsgID.ReqTeamOp, new() { TeamOP = new() { OP = what } }).ErrCode);
            if (isDone)
                Assert.Equal(what.Type, PlayedMatches.WaitFor(anna, CSMsgID.NtfTeamOp).TeamOP.OP.Type);
        }
        using var carl = server.Connect("carl", out _);
        var seats = carl.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room.TeamId } }).JoinTeam;
        Assert.Equal([(annaLogin.Id, TEAMGROUP.TypeCompetotpr, 5u), (benLogin.Id, TEAMGROUP.TypeObserver, 0u)],
            seats.SlotPlayers.Take(2).Select(player => (player.Id, player.Group, player.Slot)));
        Assert.Equal(benLogin.Id, seats.Captain);
    }

    [Fact]
    public void RefereesAndObserversComeAlong()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", NewPlayer.Candy, 100);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        using var carl = server.Connect("carl", out var carlLogin);
        var setting = new TeamOPSetting { TeamType = TEAMTYPE.Observer, SubMode = 3000,
            Bounty = new() { CurrencyId = (int)NewPlayer.Candy, CurrencyMin = 10, CurrencyMax = 200 } };
        var room = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = setting } }).TeamGame;
        anna.Ask(CSMsgID.ReqTeamOp,
            new() { TeamOP = new() { OP = new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { Slot = 0 } } } });
        foreach (var (other, group) in new[] { (ben, TEAMGROUP.TypeReferee), (carl, TEAMGROUP.TypeObserver) })
        {
            other.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room.TeamId } });
            other.Ask(CSMsgID.ReqTeamOp,
                new() { TeamOP =
                    new() { OP = new() { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new() { GroupId = (int)group } } } });
        }
        anna.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = -1 } });
        anna.Ask(CSMsgID.ReqTeamOp,
            new() { TeamOP = new() { OP = new() { Type = TEAMOP.BetOnBounty, BetOnBounty = new() { Num = 50 } } } });
        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } }).ErrCode);

        BareClient Enter(BareClient lobby, string id, out CSRspPvpLogin entry)
        {
            var link = server.Connect();
            entry = link.Ask(CSMsgID.ReqPvpLogin,
                new() { PvpLogin = new() { PvpId = PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvp).Pvp.PvpId, Id = id } }).PvpLogin;
            link.ChangeKey(entry.TcpKey);
            return link;
        }
        using var player = Enter(anna, annaLogin.Id, out var played);
        using var referee = Enter(ben, benLogin.Id, out var judged);
        using var observer = Enter(carl, carlLogin.Id, out var watched);
        Assert.Equal((3000u, 3u), (played.CustomSubMode, played.MeleeRule));
        Assert.Equal([TEAMGROUP.TypeCompetotpr, TEAMGROUP.TypeReferee, TEAMGROUP.TypeObserver],
            new[] { played, judged, watched }.Select(entry => entry.TeamGroup));
        Assert.Equal([(benLogin.Id, 1000u), (carlLogin.Id, 2000u)], played.Players.Skip(2).Select(other => (other.Id, other.Index)));

        PlayedMatches.Send(player, new(RequestKind.Join), new(RequestKind.Ready));
        PlayedMatches.Send(observer, new ClientRequest(RequestKind.Join));
        server.Clock.Advance(.1);
        Assert.NotEmpty(PlayedMatches.WaitFor(observer, CSMsgID.NtfPassThrough).PassThrough.Data);
        Assert.Equal(RESULT.Success, observer.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() }).ErrCode);
        carl.Dispose();
        using (var later = server.Connect("carl", out _)) // who has left isn't led back
        {
            later.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            Assert.DoesNotContain(later.TakeEarly(), news => news.Id == CSMsgID.NtfPvpReconnect);
        }
        var status = PlayedMatches.Watch(server, ben, referee).Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        Assert.True(status is { Observer: true, CustomSubMode: 3000, Stat: null });
        var won = ben.Ask(CSMsgID.ReqGetEvalAward, new() { GetEvalAward = new() { PvpId = status.PvpId } }).GetEvalAward;
        Assert.Equal((50u, 50), (won.TotalJackpot.Awards[0].Count, won.PvpIncomes.Values.Sum(static prize => prize.Awards[0].Count)));
        PlayedMatches.WaitFor(ben, CSMsgID.NtfTeamPvpEnd);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // starts at once
    public void AFriendOfTheCastComesAlong(bool waits)
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var friend = PlayedMatches.FreeCast(anna)[0];
        anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { friend }, Mode = PVPMODE.TeamBattle } });
        if (waits)
            server.Clock.Advance(3);
        else
            anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.TeamBattle } });
        Assert.Equal(friend, PlayedMatches.WaitFor(anna, CSMsgID.NtfPlayerJoinTeam).PlayerJoinTeam.Id);
        var (_, battle) = PlayedMatches.Enter(server, anna, login.Id, PVPMODE.TeamBattle);
        battle.Dispose();
        anna.Ask(CSMsgID.ReqLeaveTeam);
        Assert.Equal(RESULT.TeamDismissed, anna.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() }).ErrCode);
    }

    /// <summary>What was said before one came isn't told.</summary>
    [Fact]
    public void WhoStartsTheGameAgainReadsWhatTheTeamHasSaid()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        void Say(string words) => anna.Ask(CSMsgID.ReqTeamMsg, new() { TeamMsg = new() { Msg = words } });
        void Join(BareClient player) => player.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team } });
        Say("Nobody here?");
        using (var ben = server.Connect("ben", out _))
        {
            Join(ben);
            Say("Hello");
            Say("Hello"); // at once
        }
        using var back = server.Connect("ben", out _);
        Join(back);
        CSNtfTeamMsg NextLine()
        {
            while (true)
                if (back.Next() is { Id: CSMsgID.NtfTeamMsg } line)
                    return line.Body.TeamMsg;
        }
        var lines = new[] { NextLine(), NextLine() };
        Assert.All(lines, static line => Assert.Equal("Hello", line.Msg));
        Assert.NotEqual(lines[0].Timestamp, lines[1].Timestamp);
    }

    /// <summary>Else clients take the second for the first, told again.</summary>
    [Fact]
    public void TwoAnswersOfTheCastAtOnceHaveTheirOwnTimes()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        anna.Ask(CSMsgID.ReqInviteJoinTeam,
            new() { InviteJoinTeam = new() { Ids = { PlayedMatches.FreeCast(anna)[0] }, Mode = PVPMODE.Mirevo } });
        server.Clock.Advance(3);
        PlayedMatches.WaitFor(anna, CSMsgID.NtfPlayerJoinTeam);
        for (var line = 0; line < 4; line++)
            anna.Ask(CSMsgID.ReqTeamMsg, new() { TeamMsg = new() { Msg = "Hello" } });
        server.Clock.Advance(3);
        anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        var answers = anna.TakeEarly().Where(static news => news.Id == CSMsgID.NtfTeamMsg).Select(static news => news.Body.TeamMsg)
            .Where(line => line.Id != login.Id).ToList();
        Assert.InRange(answers.Count, 2, 3);
        Assert.Distinct(answers.Select(static line => line.Timestamp));
    }

    [Fact]
    public void WhoWasRemovedComesBackOnlyWhenTheCaptainInvites()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var room =
            anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() { Pwd = "tea" } } }).TeamGame;
        RESULT Join(string password) =>
            ben.Ask(CSMsgID.ReqJoinTeam,
                new() { JoinTeam = new() { TeamId = room.TeamId, JoinType = JOINTEAMTYPE.Num, Pwd = password } }).ErrCode;
        RESULT Invite(BareClient host, string guest) =>
            host.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { guest }, Mode = PVPMODE.Custom } }).ErrCode;
        Invite(anna, benLogin.Id);
        Assert.Equal(RESULT.Success, Join("?"));
        Assert.Equal(RESULT.Fail, Invite(ben, annaLogin.Id)); // in this room only the captain may
        anna.Ask(CSMsgID.ReqKickoffTeamPlayer, new() { KickOffTeamPlayer = new() { Id = benLogin.Id } });
        Assert.Equal((RESULT.TeamPwdErr, RESULT.NoMatchRoomMember), (Join("?"), Join("tea")));
        Invite(anna, benLogin.Id);
        Assert.Equal(RESULT.Success, Join("?"));
        ben.Ask(CSMsgID.ReqLeaveTeam);
        anna.Ask(CSMsgID.ReqAddBlacklist, new() { AddBlacklist = new() { Id = benLogin.Id } });
        Assert.Equal(RESULT.NoMatchRoomMember, Join("tea"));
    }
}
