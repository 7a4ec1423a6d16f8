using System.Text.Json.Nodes;

namespace Mirevo.BattleCore.Tests;

public class BotTests
{
    [Fact]
    public void ANormalBotLeavesGentleOnesBehind()
    {
        var places = Enumerable.Range(1, 24).AsParallel().Select(seed =>
        {
            var seats = Enumerable.Range(0, 8).Select(i => new Seat { Grade = i == 3 ? BotGrade.Normal : BotGrade.Gentle });
            var match =
                new MatchRules(Given.Content, new MatchSetup { Rules = Given.Content.Modes["Normal001"], Seed = seed, Seats = [.. seats] });
            var players = new ComputerPlayers(match);
            players.PlayUntil(() => match.Result is not null);
            return match.Result!.Players[3].Rank + 1;
        });
        Assert.InRange(places.Average(), 1, 3.5);
    }

    /// <summary>Its position is that of somebody who has bought nothing for nine rounds.</summary>
    [Theory]
    [InlineData("Normal001", 7)]
    [InlineData("Normal03", 4)]
    public void TheComputerMakesTheBestOfWhatItIsHanded(string mode, int place)
    {
        var places = Enumerable.Range(1, 12).AsParallel().Select(seed =>
        {
            var match = Given.Match(mode, seed: seed);
            var players = new ComputerPlayers(match);
            players.PlayUntil(() => match.State.Round == 10);
            Assert.True(match.Apply(0, new Command(CommandKind.SetTrusteeship, 1)));
            players.PlayUntil(() => match.Result is not null);
            return match.Result!.Players[0].Rank + 1;
        });
        Assert.InRange(places.Average(), 1, place);
    }

    [Fact]
    public void BeginnersMeetGentleBotsWhoSpendTheirGold()
    {
        Assert.Equal(Play(BotGrade.Gentle), Play(BotGrade.Strong));

        static string Play(BotGrade grade)
        {
            var seats = Enumerable.Range(0, 8).Select(_ => new Seat { Grade = grade });
            var match =
                new MatchRules(Given.Content, new MatchSetup { Rules = Given.Content.Modes["Normal03"], Seats = [.. seats], Seed = 3 });
            new ComputerPlayers(match).PlayUntil(() => match.State is { Round: 12, Phase: RoundPhase.PrepareBattle });
            Assert.All(match.State.Players, player => Assert.InRange(player.Gold, 0, 10));
            return string.Join(' ', match.State.Players.SelectMany(player => player.Lineup).Select(piece => piece.Id));
        }
    }

    [Theory]
    [InlineData(7, 60, 3000, 7, 0)]
    [InlineData(7, 1000, 600, 0, 2)]
    [InlineData(3, 1000, 3000, 0, 3)]
    [InlineData(0, 1000, 0, 0, 0)]
    public void StrongRivalsComeWhenTheOthersOverlookNothing(int count, int attention, int rating, int modest, int strong)
    {
        var grades = Given.Content.Rivals.For(count, attention, rating).Grades;
        Assert.Equal(grades.Order(), grades);
        Assert.Equal((count, modest, strong), (grades.Length, Count(BotGrade.Modest), Count(BotGrade.Strong)));

        int Count(BotGrade wanted) => grades.Count(grade => grade == wanted);
    }

    [Fact]
    public void RivalsFollowHowSomebodyFares()
    {
        var rivals = Given.Content.Rivals;
        var next = Enumerable.Range(0, 8).Select(rank => rivals.Next(200, rank, isUnbeaten: false))
            .Prepend(rivals.Next(200, 0, isUnbeaten: true)).ToArray();
        Assert.Equal(next.OrderDescending(), next);
        Assert.True(next[0] > 400 && next[^1] < 160);
        Assert.Equal(RivalTable.All, rivals.Next(RivalTable.All, 0, isUnbeaten: true));
        Assert.True(rivals.Next(1, 7, isUnbeaten: false) > 1); // nobody sleeps
    }

    /// <summary>A strong rival answers the line-up of the last fight, or that of another computer player as it stands.</summary>
    [Fact]
    public void APersonHasTheLastWord()
    {
        var match = Given.Match();
        foreach (var player in match.State.Players)
        {
            match.Apply(player.Index, Command.Cheat(CheatCode.SetLevel, player.Index, 4));
            foreach (var (id, x) in new[] { (110022, 0), (110032, 1), (110112, 2), (110192, 3) })
                match.Apply(player.Index, Command.MoveToBoard(match.Piece(player.Index, id), x, 3));
        }
        while (match.State.Round < 5)
            match.GoTo(RoundPhase.BuildFormation);
        var person = match.State.Players[0];
        var rival = new Bot(match, person.Enemy, BotGrade.Strong);
        var answer = rival.Arrange().ToArray();
        foreach (var piece in person.Board.OfType<Piece>().Reverse().Select((piece, i) => (piece.Handle, X: 7 - i)).ToArray())
            Assert.True(match.Apply(0, Command.MoveToBoard(piece.Handle, piece.X, 0)));
        Assert.Equal(answer, rival.Arrange());
        match.Apply(0, new Command(CommandKind.SetTrusteeship, 1));
        Assert.NotEqual(answer, rival.Arrange());
    }

    [Fact]
    public void APartnerSharesWhatIsWishedForAndGivesWhatItCannotWear()
    {
        const int card = 1001, hero = 110011;
        var match = Given.Match("Normal056");
        PlayerState person = match.State.Players[0], partner = match.State.Players[1];
        match.Apply(0, Command.Cheat(CheatCode.AddGold, 1, -100));
        match.Piece(1, 110062);
        match.Piece(1, 110122);
        match.Piece(1, hero);
        match.Apply(0, Command.MoveToBoard(match.Piece(0, 110021), 3, 3));
        for (var i = 0; i < 4; i++)
            match.Item(1, 6041);
        Assert.True(match.Apply(0, new Command(CommandKind.RequestTeammatePiece, card)));

        new ComputerPlayers(match).PlayPhase();
        Assert.Equal(2, person.Board.Count(piece => piece is { IsShadow: true }));
        Assert.Contains(person.Board, piece => piece is { IsShadow: true, Id: hero });
        Assert.Contains(person.Ground, item => item.Item.Id == 6041);
        Assert.Equal(match.Mode.ItemsPerPiece, partner.Board.Single(piece => piece is { IsShadow: false })!.ItemCount);
    }

    /// <summary>A bot whose commands are all refused would never be done.</summary>
    [Fact]
    public void ASkippedPhaseEndsItsPause()
    {
        using var host = new MatchHost(Given.Content,
            new MatchSetup { Rules = Given.Content.Modes["Normal001"], Seats = Given.Seats(1), CustomRoom = true });
        while (host.State.Round < 8)
        {
            host.SkipPhase();
            host.Apply(0, new Command(CommandKind.Suspend));
        }
        Assert.Equal(8, host.State.Round);
        Assert.All(host.State.Players[1..], player => Assert.NotEmpty(player.Lineup));
    }

    [Fact]
    public void BotsPlayWithinThePhaseAsTheClockRuns()
    {
        var match = Given.Match(people: 1);
        var players = new ComputerPlayers(match);
        while (match.State.Round < 6)
        {
            match.Step();
            players.Step();
            if (match.State.Phase != RoundPhase.PrepareBattle)
                continue;
            Assert.Empty(match.State.Players[0].Lineup);
            Assert.All(match.State.Players[1..], player => Assert.InRange(player.Lineup.Count, 1, player.Level));
        }
    }

    [Fact]
    public void WhoIsReadyEarlyStillMeetsFullBoards()
    {
        using var host = new MatchHost(Given.Content, new MatchSetup { Rules = Given.Content.Modes["Normal001"], Seats = Given.Seats(1) });
        while (host.State.Round < 4 || host.State.Phase != RoundPhase.PrepareBattle)
        {
            host.Update(TimeSpan.FromSeconds(0.2));
            if (host.State.PhaseSteps > MatchClock.StepsOf(6000))
                host.Apply(0, new Command(CommandKind.EndBuildFormation));
        }
        Assert.All(host.State.Players[1..], player => Assert.Equal(player.Level, player.Lineup.Count));
    }

    [Fact]
    public void AnArrangedLineupStandsAsAdvised()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        match.Apply(0, Command.Cheat(CheatCode.SetLevel, 0, 3));
        foreach (var id in new[] { 110011, 110022, 110071, 110131, 110191 })
            match.Piece(0, id);
        match.Apply(0, Command.MoveToBoard(player.Bench[0]!.Handle, 0, 0));

        var answer = Ask(match, """{"request_type":1,"play_chess_list":[],"pos_choice":1}""");
        foreach (var place in answer["play_chess_list"]!.AsArray())
            match.Apply(0, Command.MoveToBoard((int)place![0]!, (int)place[1]!, (int)place[2]!));
        foreach (var (slot, piece) in answer["hand_chess_list"]!.AsArray().Index())
            match.Apply(0, Command.MoveToBench((int)piece![0]!, slot));

        Assert.Equal(3, player.Board.Count(piece => piece is not null));
        Assert.Contains(player.Board, piece => piece?.Id == 110022);
        Assert.Equal(2, player.Bench.Count(piece => piece is not null));
        Assert.Empty(player.NeedRetrieve);
        Assert.NotEqual(answer.ToJsonString(), Ask(match, """{"request_type":1,"pos_choice":2}""").ToJsonString());
    }

    [Fact]
    public void ItemsGoWhereTheyServe()
    {
        var match = Given.Match();
        int front = match.Piece(0, 110021), back = match.Piece(0, 110031);
        match.Apply(0, Command.MoveToBoard(front, 3, 3));
        match.Apply(0, Command.MoveToBoard(back, 3, 0));
        int helm = match.Item(0, 6002), knife = match.Item(0, 6001);

        var pairs = Ask(match, """{"request_type":2}""")["equip_list"]!.AsArray().Select(pair => ((int)pair![0]!, (int)pair[1]!));
        Assert.Equal([(helm, front), (knife, back)], pairs.Order());
    }

    [Fact]
    public void ItemsFollowTheBoard()
    {
        const int drum = 6018, scissors = 6014, sabre = 6011;
        var match = Given.Match();
        int benched = match.Piece(0, 110011), weak = match.Piece(0, 110021), strong = match.Piece(0, 110112);
        match.Apply(0, Command.Cheat(CheatCode.SetLevel, 0, 2));
        match.Apply(0, Command.MoveToBoard(weak, 3, 3));
        match.Apply(0, Command.MoveToBoard(strong, 3, 0));
        match.Apply(0, Command.Equip(benched, match.Item(0, scissors)));
        match.Apply(0, Command.Equip(weak, match.Item(0, drum)));
        // Parts that two pieces wear.
        match.Apply(0, Command.Equip(weak, match.Item(0, 6001)));
        match.Apply(0, Command.Equip(benched, match.Item(0, 6002)));

        var bot = new Bot(match, 0);
        foreach (var command in bot.Equip())
            Assert.True(match.Apply(0, command), $"{command}");
        Assert.Equal([sabre, scissors, drum],
            match.State.Players[0].Find(strong, out _)!.Items.Where(item => !item.IsEmpty).Select(item => item.Id).Order());
        Assert.Empty(bot.Equip());
    }

    [Fact]
    public void TheLastCopyComesFirst()
    {
        const int hero = 110011;
        var match = Given.Match();
        var player = match.State.Players[0];
        match.Piece(0, hero);
        match.Piece(0, hero);
        for (var slot = 0; slot < player.Shop.Length; slot++)
            match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, slot == 4 ? hero : 110021, slot));
        match.Purse.Change(player, 1 - player.Gold, GoldReason.BuyPiece);
        match.Apply(0, new Command(CommandKind.SetTrusteeship, 1));
        new ComputerPlayers(match).PlayPhase();
        Assert.Contains(player.Board, piece => piece?.Id == hero + 1);
    }

    [Fact]
    public void AutoPlayKeepsGrownPiecesWhileThereIsRoom()
    {
        const int grown = 110022, single = 110011;
        var match = Given.Match();
        while (match.State.Round < 8)
            match.GoTo(RoundPhase.BuildFormation);
        var player = match.State.Players[0];
        foreach (var id in new[] { grown, single })
            player.Find(match.Piece(0, id), out _)!.BoughtByBot = true;
        match.Apply(0, new Command(CommandKind.SetTrusteeship, 1));
        new ComputerPlayers(match).PlayPhase();
        Assert.Contains(player.Sold, sold => sold.Id == single);
        Assert.DoesNotContain(player.Sold, sold => sold.Id == grown);
    }

    /// <summary>And a free refresh isn't their last one. Whoever lets them play keeps the own tokens.</summary>
    [Fact]
    public void ComputerPlayersFeedThePotWithinReason()
    {
        var match = Given.Match(people: 1, gamble: """
            SetTicketShouldBeDistributed(1)
            SetEnableRefreshShopWithMoney(1)
            SetRefreshShopMoneyCosts(20)
            SetRefreshCostsMultRate(2)
            SetFreeRefreshShopCount(1, 1)
            SetPayRefreshShopCount(1, 3)
            """);
        var tickets = match.State.Jackpot;
        var person = match.State.Players[0];
        match.Apply(0, new Command(CommandKind.SetTrusteeship, 1));
        new ComputerPlayers(match).PlayUntil(() => match.Result is not null);
        Assert.Equal(person.InitialTokens - person.TicketPaid, person.Tokens);
        Assert.True(match.State.Jackpot > tickets * 5 / 4);
        Assert.True(match.State.Players.Average(player => (double)player.ShopHistory.Count / player.AliveRounds) > 2);
        Assert.All(match.State.Players, player => Assert.True(player.Tokens > player.InitialTokens / 3));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("""{"request_type":7}""")]
    [InlineData("""{"request_type":"x","pos_choice":[]}""")]
    public void AnUnclearWishGetsAReason(string request) => Assert.NotEqual(0, (int)Ask(Given.Match(), request)["err_code"]!);

    [Theory]
    [InlineData(false, 1), InlineData(true, 0)]
    public void AMateWhoIsAwayIsAdvisedFor(bool isOnline, int advised)
    {
        var match = Given.Match("Normal056", people: 2);
        match.SetOnline(1, isOnline);
        Assert.Equal(advised, (int)Ask(match, """{"request_type":1,"pos_choice":1,"request_id":1}""")["request_id"]!);
    }

    static JsonNode Ask(MatchRules match, string request) => JsonNode.Parse(Adviser.Answer(match, 0, request))!;
}
