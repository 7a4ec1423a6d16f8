using Msg;

namespace Mirevo.LocalServer.Tests;

public class SocialTests
{
    [Fact]
    public void AWorldLineReachesEverybodyOnTheirChatLinks()
    {
        using var server = new ServerFixture();
        using var lobby = server.Connect("anna", out var anna);
        using var other = server.Connect("ben", out var ben);
        var apply = lobby.Ask(CSMsgID.ReqApplyChat, new() { ApplyChat = new() }).ApplyChat;
        using var chat = server.Connect();
        RESULT Login(string session) =>
            chat.Ask(CSMsgID.ReqChatLogin, new() { ChatLogin = new() { Id = anna.Id, SessionId = session } }).ErrCode;
        Assert.Equal(RESULT.AuthenticFail, Login(""));
        Assert.Equal(RESULT.Success, Login(apply.SessionId));

        Assert.Equal(RESULT.Success, other.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = "Hello" } }).ErrCode);
        var line = chat.Next().Body.WorldChat.WorldChat;
        Assert.Equal(("Hello", ben.Id), (line.Content, line.BaseInfo.Id));
        Assert.Equal(RESULT.Fail, other.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = "Hello at once" } }).ErrCode);
        server.Clock.Advance(3);
        Assert.Equal(RESULT.Fail, other.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = new string('x', 201) } }).ErrCode);
        Assert.Equal(RESULT.Success, other.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = "Hello again" } }).ErrCode);
        Assert.Contains(line, lobby.Ask(CSMsgID.ReqHistoryChatMsg, new() { HistoryChat = new() }).HistoryChat.World);

        lobby.Ask(CSMsgID.ReqAddBlacklist, new() { AddBlacklist = new() { Id = ben.Id } });
        other.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = anna.Id, Content = "Unheard" } });
        lobby.Ask(CSMsgID.ReqRemoveBlacklist, new() { RemoveBlacklist = new() { Id = ben.Id } });
        other.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = anna.Id, Content = "Heard" } });
        Assert.Equal("Heard", PlayedMatches.WaitFor(chat, CSMsgID.NtfChat).Chat.Content); // the town may talk, too
    }

    [Fact]
    public void WhoWasBlockedLastStaysAtTheTop()
    {
        using var server = new ServerFixture();
        using var first = server.Connect("ben", out var ben);
        using var second = server.Connect("cora", out var cora);
        using (var lobby = server.Connect("anna", out _))
            foreach (var id in (string[])[cora.Id, ben.Id])
                lobby.Ask(CSMsgID.ReqAddBlacklist, new() { AddBlacklist = new() { Id = id } });
        using var again = server.Connect("anna", out _);
        var list = PlayedMatches.WaitFor(again, CSMsgID.NtfBlacklist).Blacklist.Blacklist;
        Assert.Equal([ben.Id, cora.Id], list.OrderByDescending(static entry => entry.Value).Select(static entry => entry.Key));
    }

    [Fact]
    public void NobodyIsSilentBecauseTheClockWasSetBack()
    {
        var clock = new FakeClock();
        var pauses = new Pauses(clock, seconds: 3);
        Assert.True(pauses.TryBegin("anna", CHATTYPE.World, out _));
        Assert.False(pauses.TryBegin("anna", CHATTYPE.World, out _));
        clock.Advance(-3600);
        Assert.True(pauses.TryBegin("anna", CHATTYPE.World, out _));
    }

    [Fact]
    public void TheCastFollowsBackAndStandsOnTheBoards()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        var board = client.Ask(CSMsgID.ReqGetNumRank, new() { GetNumRank = new() { Type = RANKTYPE.PlayerLevel } }).GetNumRank;
        Assert.Equal(100, board.Items.Count); // of 192, and the player
        Assert.InRange(board.Rank, 101, (int)board.RankThreshold); // a beginner, who sees the own place all the same
        var best = board.Items[0].Id;
        var info =
            client.Ask(CSMsgID.ReqPlayersBaseInfo, new() { PlayersBaseInfo = new() { Ids = { best, "nobody" } } }).PlayersBaseInfo.Info;
        // Otherwise their rank doesn't count.
        Assert.Equal((board.Items[0].Number, login.Season.CurRankSeason), (Assert.Single(info).Level, info[0].CurRankSeason));

        Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = best } }).ErrCode);
        Assert.Equal(RESULT.PlayerNotBeFound,
            client.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = login.Id } }).ErrCode);
        Assert.Contains(best, client.Ask(CSMsgID.ReqGetFansList, new() { GetFansList = new() }).GetFansList.IdList);
        var stats =
            client.Ask(CSMsgID.ReqPlayerDetailInfo, new() { PlayerDetailInfo = new() { Ids = { best } } }).PlayerDetailInfo.Infos[0].Stat;
        Assert.Equal((1u, 1u), (stats.FollowCount, stats.FansCount));
        Assert.NotEqual(0u, stats.CurChessPlr.Id);
        client.Dispose();
        using var again = server.Connect("anna", out _);
        var news = again.Next();
        while (news.Id != CSMsgID.NtfFollowList)
            news = again.Next();
        Assert.True(news.Body.FollowList.Follows[best]);
    }

    [Fact]
    public void FriendshipsAreKnownAtTheNextLogin()
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        anna.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = benLogin.Id } });
        foreach (var (what, isMutual) in new[] { (CSMsgID.ReqFollowPlayer, true), (CSMsgID.ReqUnfollowPlayer, false),
            (CSMsgID.ReqFollowPlayer, true), (CSMsgID.ReqAddBlacklist, false), (CSMsgID.ReqFollowPlayer, true) })
        {
            ben.Ask(what,
                new() { FollowPlayer = new() { Id = annaLogin.Id }, UnfollowPlayer = new() { Id = annaLogin.Id },
                    AddBlacklist = new() { Id = annaLogin.Id } });
            using var again = server.Connect("anna", out _);
            Assert.Equal((what, isMutual), (what, PlayedMatches.WaitFor(again, CSMsgID.NtfFollowList).FollowList.Follows[benLogin.Id]));
        }
        using var later = server.Connect("ben", out _);
        Assert.Empty(PlayedMatches.WaitFor(later, CSMsgID.NtfBlacklist).Blacklist.Blacklist);
    }

    [Fact]
    public void WhoIsAwaySinceARestartIsStillKnown()
    {
        using var server = new ServerFixture();
        server.Connect("ben", out var ben).Dispose();
        server.Restart();
        using var anna = server.Connect("anna", out _);
        Assert.Equal(ben.Id,
            Assert.Single(anna.Ask(CSMsgID.ReqPlayersBaseInfo,
                new() { PlayersBaseInfo = new() { Ids = { ben.Id } } }).PlayersBaseInfo.Info).Id);
        Assert.Equal(PLAYERSTATUS.Offline,
            Assert.Single(anna.Ask(CSMsgID.ReqPlayersStatusInfo,
                new() { PlayersStatusInfo = new() { Ids = { ben.Id } } }).PlayersStatusInfo.Info).PlayerStatus);
    }

    [Fact]
    public void AMailGivesItsGoodsOnce()
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out var login);
        var claim = new CSReqBody { GetMailAward = new() };
        var award = Assert.Single(client.Ask(CSMsgID.ReqGetMailAward, claim).GetMailAward.Awards);
        Assert.Equal(RESULT.AwardsBeGotten, client.Ask(CSMsgID.ReqGetMailAward, claim).ErrCode);
        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.Equal(login.Items[0].Count + award.Count, later.Items[0].Count);
    }

    [Fact]
    public void FriendsSeeWhoHidesAndWhoWatches()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var benLogin);
        var match =
            ben.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } }).GetRecommendPvp.Recommends[0];
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match.PvpId, PlayerId = match.PlayerInfo.Id } });
        ben.Ask(CSMsgID.ReqSetFriendInvisiable, new() { SetFriendInvisible = new() { Invisible = FRIENDINVISIBLE.True } });
        var seen = Assert.Single(anna.Ask(CSMsgID.ReqPlayersStatusInfo,
            new() { PlayersStatusInfo = new() { Ids = { benLogin.Id } } }).PlayersStatusInfo.Info);
        Assert.Equal((FRIENDINVISIBLE.True, PLAYERSTATUS.Observe, match.PvpId),
            (seen.FriendInvisible, seen.PlayerStatus, seen.ObservePvpId));
    }

    /// <summary>A friend can't join a team and be watched in a match at once.</summary>
    [Fact]
    public void WhoIsFreePlaysInNoMatch()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var cast = anna.Ask(CSMsgID.ReqGetNumRank,
            new() { GetNumRank = new() { Type = RANKTYPE.Mmr } }).GetNumRank.Items.Select(item => item.Id)
                .Where(id => id != login.Id).ToList();
        var free = anna.Ask(CSMsgID.ReqPlayersStatusInfo,
            new() { PlayersStatusInfo = new() { Ids = { cast } } }).PlayersStatusInfo.Info.Where(
                one => one.PlayerStatus == PLAYERSTATUS.Hall).Select(one => one.Id).ToList();
        Assert.NotEmpty(free);
        Assert.All(anna.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { free } } }).GetRecommendPvp.Recommends,
            friend => Assert.Equal(0u, friend.PvpId));
    }

    [Fact]
    public void InvitationsSayWhereTheyLead()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out _);
        anna.Ask(CSMsgID.ReqWorldInvite,
            new() { WorldInvite = new() { Content = "{}", Type = INVITETYPE.InviteTeam, WSSetting = new() { MapId = 7, SubMapId = 1 } } });
        Assert.Equal(7, PlayedMatches.WaitFor(ben, CSMsgID.NtfWorldInvite).WorldInvite.WorldInvite.WSSetting?.MapId);

        using var playing = PlayedMatches.Enter(server, anna, annaLogin.Id).Item2;
        server.Clock.Advance(30);
        anna.Ask(CSMsgID.ReqWorldInvite, new() { WorldInvite = new() { Content = "{}", Type = INVITETYPE.InviteObserve } });
        var match = PlayedMatches.WaitFor(ben, CSMsgID.NtfWorldInvite).WorldInvite.WorldInvite.BaseInfo.ObservePvpId;
        Assert.Equal(RESULT.Success,
            ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } }).ErrCode);
    }

    /// <summary>The boards of friends are made of what is known about each player.</summary>
    [Fact]
    public void BoardsAndPlayersTellTheSame()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var board = anna.Ask(CSMsgID.ReqGetNumRank, new() { GetNumRank = new() { Type = RANKTYPE.MvpMirevoRank } }).GetNumRank.Items;
        var best = Assert.Single(anna.Ask(CSMsgID.ReqPlayersBaseInfo,
            new() { PlayersBaseInfo = new() { Ids = { board[0].Id } } }).PlayersBaseInfo.Info);
        Assert.Equal(board[0].Number, best.MvpInfos.GetValueOrDefault((uint)PVPMODE.MirevoRank));
        Assert.InRange(best.Level, 1u, 50u); // the highest there is
    }
}
