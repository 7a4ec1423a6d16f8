using Mirevo.LocalServer.Cast;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class TalkTests
{
    /// <summary>Readers see the first two beside the name.</summary>
    [Fact]
    public void WhoSpeaksBringsTheGuildThePassAndTheBubble()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", static save =>
        {
            save.Passport.TypeIds.Add(2);
            save.Base.ChatBubble = 7;
        });
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        anna.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = new() { Name = "Teapots" } });
        anna.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = "Who plays?" } });
        anna.Ask(CSMsgID.ReqWorldInvite, new() { WorldInvite = new() { Content = "{}", Type = INVITETYPE.InviteTeam } });
        foreach (var speaker in new[]
        {
            PlayedMatches.WaitFor(ben, CSMsgID.NtfWorldChat).WorldChat.WorldChat.BaseInfo,
            PlayedMatches.WaitFor(ben, CSMsgID.NtfWorldInvite).WorldInvite.WorldInvite.BaseInfo,
        })
            Assert.Equal(("Teapots", 2u, 7u), (speaker.GuildInfo?.Name, speaker.PassportTypeIds.SingleOrDefault(), speaker.ChatBubble));
    }

    /// <summary>
    /// Before the list, the client would take the sender for a stranger. If the connection breaks off soon, the lines come again.
    /// </summary>
    [Fact]
    public void LinesToSomebodyWhoIsAwayArriveOnceAndAfterTheListOfFriends()
    {
        using var server = new ServerFixture();
        server.Connect("ben", out var benLogin).Dispose();
        Say("cleo", "See you tomorrow");
        for (var line = 0; line < 30; line++)
            Say("anna", $"Buy {line}!"); // which pushes out nobody else's
        server.Restart();
        var news = NewsForBen(staysFor: 0);
        Assert.Equal([CSMsgID.NtfFollowList, CSMsgID.NtfChat], news.Select(line => line.Id).Distinct());
        Assert.Equal(["See you tomorrow", .. Enumerable.Range(10, 20).Select(line => $"Buy {line}!")], Lines(news));
        Assert.Equal(Lines(news), Lines(NewsForBen(staysFor: 5)));
        Assert.Empty(Lines(NewsForBen(staysFor: 0)));
        using (server.Connect("ben", out _))
            Say("cleo", "Are you there?"); // while the program hangs
        Assert.Equal(["Are you there?"], Lines(NewsForBen(staysFor: 5)));
        Assert.Empty(Lines(NewsForBen(staysFor: 0)));

        void Say(string name, string words)
        {
            using var client = server.Connect(name, out _);
            client.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = benLogin.Id, Content = words } });
        }

        List<(CSMsgID Id, CSNtfBody Body)> NewsForBen(int staysFor)
        {
            using var ben = server.Connect("ben", out _);
            ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            server.Clock.Advance(staysFor);
            ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            server.Clock.Advance(1);
            return [.. ben.TakeEarly().Where(news => news.Id is CSMsgID.NtfFollowList or CSMsgID.NtfChat)];
        }

        static IEnumerable<string> Lines(IEnumerable<(CSMsgID Id, CSNtfBody Body)> news) =>
            news.Where(line => line.Id == CSMsgID.NtfChat).Select(line => line.Body.Chat.Content);
    }

    /// <summary>Clients leave out a line that they have, as it may come again after a broken link.</summary>
    [Fact]
    public void WhoSaysSomethingAgainIsHeardAgain()
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var now = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        for (var time = 0; time < 12; time++)
        {
            anna.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = benLogin.Id, EmotionId = 1 } });
            if (time == 8)
                server.Clock.Advance(5); // the first have arrived
        }
        anna.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = benLogin.Id, Content = "Sorry" } });
        var heard = Enumerable.Range(0, 13).Select(_ => PlayedMatches.WaitFor(ben, CSMsgID.NtfChat).Chat).ToList();
        Assert.Equal(13, heard.Distinct().Count());
        Assert.Equal("Sorry", heard.OrderBy(static line => line.Timestamp).Last().Content); // clients keep them in this order
        ben.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = annaLogin.Id, EmotionId = 1 } });
        Assert.Equal(now + 5, PlayedMatches.WaitFor(anna, CSMsgID.NtfChat).Chat.Timestamp);
    }

    [Fact]
    public void WhoComesLaterSeesTheLatestLines()
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out _);
        anna.Ask(CSMsgID.ReqWorldChat, new() { WorldChat = new() { Content = "Who plays?" } });
        using var ben = server.Connect("ben", out _);
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.Contains(ben.TakeEarly(), news => news.Body.HistroyChatMsg?.World.Any(line => line.Content == "Who plays?") == true);
    }

    [Fact]
    public void StrangersAreKeptOutWhenThePlayerWantsThatUnlessTheyAnswer()
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        anna.Ask(CSMsgID.ReqShieldChat, new() { ShieldChat = new() { Opening = true } });
        Say("Hey");
        anna.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = benLogin.Id } });
        ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = annaLogin.Id } });
        Say("Hello, friend");
        Assert.Equal("Hello, friend", PlayedMatches.WaitFor(anna, CSMsgID.NtfChat).Chat.Content);

        using var carl = server.Connect("carl", out var carlLogin);
        Write(carl, annaLogin.Id, "Buy gold!");
        Write(anna, carlLogin.Id, "What a match!");
        Write(carl, annaLogin.Id, "Another one?");
        Assert.Equal("Another one?", PlayedMatches.WaitFor(anna, CSMsgID.NtfChat).Chat.Content);

        void Say(string words) => Write(ben, annaLogin.Id, words);

        static void Write(BareClient sender, string receiver, string words) =>
            sender.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = receiver, Content = words } });
    }

    [Fact]
    public void TheCastSpeaksThePlayersLanguage()
    {
        using var server = new ServerFixture();
        using var client = server.Connect();
        client.ChangeKey(client.Ask(CSMsgID.ReqApplyHallServer, new() { ApplyHallServer = new() }).ApplyHallServer.Key);
        client.Ask(CSMsgID.ReqLogin,
            new() { Login = new() { AuthSDKCode = { ["openid"] = "anna", ["local_token"] = server.Host.RunToken },
                GameLanguage = "Chinese" } });
        client.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = "10001", Content = "你好" } });
        server.Clock.Advance(10);
        Assert.Contains(PlayedMatches.WaitFor(client, CSMsgID.NtfChat).Chat.Content, letter => letter >= '\u4E00');
    }

    /// <summary>Nobody asks for an invitation while playing.</summary>
    [Theory]
    [InlineData(PLAYERSTATUS.Pvp, "playing")]
    [InlineData(PLAYERSTATUS.Hall, "private")]
    public void TheCastAnswersAsItHasTime(PLAYERSTATUS status, string occasion)
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var member = anna.Ask(CSMsgID.ReqPlayersStatusInfo,
                new() { PlayersStatusInfo = new() { Ids = { CastList.All.Select(static member => member.Id) } } })
            .PlayersStatusInfo.Info.First(info => info.PlayerStatus == status).Id;
        for (var time = 0; time < 2; time++) // the first answer tells who answers
        {
            anna.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = member, Content = "Are you there?" } });
            server.Clock.Advance(10);
        }
        PlayedMatches.WaitFor(anna, CSMsgID.NtfChat);
        var answer = PlayedMatches.WaitFor(anna, CSMsgID.NtfChat).Chat.Content;
        Assert.Contains(CastList.Lines("Lines.csv"), row => row.StartsWith(occasion + ",", StringComparison.Ordinal) && row.Contains(answer));
    }

    /// <summary>Words hide in others: nobody greets who thinks.</summary>
    [Theory]
    [InlineData("Hello Mossfeet", "hello")]
    [InlineData("大家好", "hello")]
    [InlineData("hi各位", "hello")]
    [InlineData("I think this works", null)]
    [InlineData("THANKS a lot", "thanks")]
    [InlineData("hey, how are you?", "question")]
    public void TheCastKnowsWhatKindOfAnswerFits(string said, string? occasion) => Assert.Equal(occasion, CastLine.OccasionOf(said));
}
