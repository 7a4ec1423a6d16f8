/*
 * Checks the rules of a match through MatchRules: phases and their timing, pay, the shop,
 * star-ups, ranks and pairing. A test takes a match from Given, or builds one where seats,
 * readiness or the seed matter, and then brings it into the wanted state with Apply, often by a
 * cheat. Step moves the clock by one and serves where timing counts, while GoTo and NextPhase jump
 * ahead. Results are read from match.State, which changes in place, so a value needed for
 * comparison has to be taken before the next call. HashOf stands apart: it lets the computer play
 * whole matches and folds their fights into one number.
 */
namespace Mirevo.BattleCore.Tests;

public class MatchTests
{
    /// <summary>
    /// Three pieces with this id combine into one whose id is one higher, 110012, and the star-up
    /// tests compare against Kettleburn + 1.
    /// </summary>
    const int Kettleburn = 110011;
    const int Sootwhistle = 110021;

    // One per seed from 1 on.
    const string KnownHashes = """
        2b18399d6611283c ecadb05c23b3010f 95a0a62646adcdfe c71d9a87e18cdee1 62bac06ec75dbcf7
        7cea8202a9546591 b811766d7657bd1c e7fe475ec642fc7e f79f07e4fa3b9065 2df45c4f36c927ec
        7e989373a3949707 77577560f1ab5008 e38a49e38135ae57 21f95a5b44f78ac4 2db49af5a0ab9054
        dede46c858a8417f b82b9465393c85b6 c6217b5e820e72c3 8d69815c6587ce9d 2d97bcbfdebe9419
        """;

    /// <summary>
    /// Guards two things: the same seed has to give the same match on every run, and a change of
    /// rules or content must not go unnoticed. A single fight that ends differently changes the
    /// hash of its seed.
    /// </summary>
    [Fact]
    public void EverySeedGivesOneMatch()
    {
        // AsOrdered keeps the results in the order of the seeds although the matches run at the
        // same time. Without it a hash could not be matched to its place in the noted list.
        var hashes = Enumerable.Range(1, 20).AsParallel().AsOrdered().Select(HashOf).ToArray();
        // Seeds 1 to 4 are played again one after another. If matches running side by side
        // influenced each other, these hashes would differ from the first ones.
        Assert.Equal(hashes[..4], Enumerable.Range(1, 4).Select(HashOf));

        // The text must have exactly the form of KnownHashes, four lines of five hashes padded to
        // 16 digits, as it is compared as a string and printed for pasting. A raw string literal
        // keeps the line ends of its source, so those have to be plain line feeds.
        var now = string.Join('\n', hashes.Chunk(5).Select(line => string.Join(' ', line.Select(hash => hash.ToString("x16")))));
        Assert.True(now == KnownHashes,
            $"Rules or content differ from when the hashes were noted. If that is intended, note these:\n{now}");
    }

    [Fact]
    public void APhaseTakesItsTimeAndFightsEndWhenTheyWereSeen()
    {
        var match = Given.Match();
        var state = match.State;
        // Each call of Steps goes on from where the last one stopped, so these checks depend on
        // their order. This one measures how long line-ups are built in round 1.
        Assert.Equal(MatchClock.StepsOf(15000), Steps(RoundPhase.PrepareBattle));
        // The fight is already worked out when the preparation begins, but its outcome stays
        // hidden until the clock has passed the whole fight.
        Assert.False(match.FightLogOf(0).IsEmpty);
        Assert.Empty(state.Players[0].Outcomes);

        Assert.Equal(MatchClock.StepsOf(3000), Steps(RoundPhase.Battle));
        var fight = new FightLogReader(match.FightLogOf(0).Span).Header.Steps;
        // The log's header says how many steps the fight lasts. With 90, for example, there is no
        // outcome after 89 steps and one after the 90th, which is also when the loser's health
        // drops.
        for (var i = 0; i < fight - 1; i++)
            match.Step();
        Assert.Empty(state.Players[0].Outcomes);
        match.Step();
        Assert.Equal(state.Players[0].MaxHp - state.Players[0].Outcomes.Single().Damage, state.Players[0].Hp);

        Steps(RoundPhase.AfterBattle);
        Steps(RoundPhase.BuildFormation);
        Assert.Equal(2, state.Round);
        Assert.True(match.FightLogOf(0).IsEmpty);

        // Steps the match until the phase is reached and returns how many steps that took, or 0 if
        // the phase is there already.
        int Steps(RoundPhase until)
        {
            var steps = 0;
            for (; state.Phase != until; steps++)
                match.Step();
            return steps;
        }
    }

    /// <summary>Who closes the game while the team searches would keep the others before the loading screen.</summary>
    [Theory]
    [InlineData(true, true, false, RoundPhase.BuildFormation)]
    [InlineData(true, true, true, RoundPhase.WaitingForPlayers)] // who is there may need long to load
    [InlineData(true, false, false, RoundPhase.WaitingForPlayers)]
    [InlineData(false, false, false, RoundPhase.WaitingForPlayers)]
    public void OnlyWhoIsThereIsAwaited(bool isOneReady, bool isOneThere, bool isOtherThere, RoundPhase then)
    {
        // Seat 1 never reports ready in any row, so only its being there decides whether seat 0
        // has to wait. Seat 0 in turn must be both ready and there for the match to begin without
        // the other.
        var rules = Given.Content.Modes["Normal001"];
        var match = new MatchRules(Given.Content, new MatchSetup { Rules = rules, Seats = Given.Seats(people: 2) });
        if (isOneReady)
            match.SetReady(0);
        match.SetOnline(0, isOneThere);
        match.SetOnline(1, isOtherThere);
        // These are 600 steps in all, enough for the first row to leave the waiting phase.
        for (var second = 0; second < 20; second++)
            for (var i = 0; i < 30; i++)
                match.Step();
        Assert.Equal(then, match.State.Phase);
    }

    [Fact]
    public void TheRoundBeginsWhenEverybodyIsThereAndEndsWhenEverybodyIsDone()
    {
        var rules = Given.Content.Modes["Normal001"];
        var match = new MatchRules(Given.Content, new MatchSetup { Rules = rules, Seats = Given.Seats(people: 2) });
        // No seat is set offline here, so neither 1000 steps without a ready seat nor 1000 more
        // with one ready seat may begin the round.
        for (var i = 0; i < 1000; i++)
            match.Step();
        match.SetReady(0);
        for (var i = 0; i < 1000; i++)
            match.Step();
        Assert.Equal(RoundPhase.WaitingForPlayers, match.State.Phase);
        match.SetReady(1);
        // Once the last seat is ready, the match begins within WaitingTime steps and not at once.
        for (var i = 0; i < match.Mode.WaitingTime; i++)
            match.Step();
        Assert.Equal(RoundPhase.BuildFormation, match.State.Phase);

        // The phase ends early only when both have said that they are done. Step is needed after
        // each command, as the phase is checked there.
        match.Apply(0, new Command(CommandKind.EndBuildFormation));
        match.Step();
        Assert.Equal(RoundPhase.BuildFormation, match.State.Phase);
        match.Apply(1, new Command(CommandKind.EndBuildFormation, 1));
        match.Step();
        Assert.Equal(RoundPhase.PrepareBattle, match.State.Phase);

        // In a new round the earlier answers no longer count. Trusteeship alone doesn't end the
        // phase, but seat 1 is no longer waited for, so the word of seat 0 is enough.
        match.GoTo(RoundPhase.BuildFormation);
        foreach (var player in new[] { 0, 1 })
            match.Apply(player, new Command(CommandKind.SetTrusteeship, 1));
        match.Step();
        Assert.Equal(RoundPhase.BuildFormation, match.State.Phase);
        match.Apply(0, new Command(CommandKind.EndBuildFormation));
        match.Step();
        Assert.Equal(RoundPhase.PrepareBattle, match.State.Phase);
    }

    /// <summary>
    /// With no people among the seats nobody ever calls SetReady, and the match still has to begin
    /// after WaitingTime steps.
    /// </summary>
    [Fact]
    public void ComputersWaitForNobody()
    {
        var match =
            new MatchRules(Given.Content, new MatchSetup { Rules = Given.Content.Modes["Normal001"], Seats = Given.Seats(people: 0) });
        for (var i = 0; i < match.Mode.WaitingTime; i++)
            match.Step();
        Assert.Equal(RoundPhase.BuildFormation, match.State.Phase);
    }

    /// <summary>
    /// Interest is one gold for each full ten, at most five: 37 gives 3, and 80 gives 5 and not 8.
    /// The streak columns hold the streak as set before the pay and the gold that it brings, so 3
    /// wins bring 1 and 7 bring 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, false, 0, 0, 0)]
    [InlineData(37, 1, 0, true, 3, 0, 0)]
    [InlineData(80, 3, 0, true, 5, 1, 0)]
    [InlineData(10, 0, 5, false, 1, 0, 2)]
    [InlineData(10, 7, 0, true, 1, 3, 0)]
    public void ARoundPaysWhatTheLastFightEarned(int gold, int wins, int losses, bool won, int interest, int forWins, int forLosses)
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 5));
        match.GoTo(RoundPhase.AfterBattle);
        // The real outcome of the fight is replaced and gold and streaks are overwritten after it,
        // so that the pay in NextPhase depends on the row alone and not on how the fight went.
        player.Outcomes[^1] = new FightOutcome { Round = 6, IsWinner = won };
        (player.Gold, player.WinStreak, player.LossStreak) = (gold, wins, losses);
        match.NextPhase();
        var income = match.Mode.GoldPerRound + (won ? match.Mode.WinningGold : 0) + interest + forWins + forLosses;
        Assert.Equal(gold + income, player.Gold);
        Assert.Equal((forWins, forLosses), (player.WinStreakGold, player.LossStreakGold));
    }

    [Fact]
    public void ALockedShopStaysForOneRound()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        // ToArray keeps the cards as they are now, to be compared with the shop after each new
        // round.
        var cards = player.Shop.ToArray();
        Assert.True(match.Apply(0, new Command(CommandKind.LockShop, 1)));
        // The lock is used up by the first new round. The second one deals new cards without any
        // command to unlock.
        match.GoTo(RoundPhase.BuildFormation);
        Assert.Equal(cards, player.Shop);
        match.GoTo(RoundPhase.BuildFormation);
        Assert.NotEqual(cards, player.Shop);
    }

    [Fact]
    public void ThreeCopiesBecomeOneAndKeepTheirItems()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        // Two copies don't combine yet. They carry two items each when the third copy arrives,
        // which is one more than the three that the new piece keeps.
        int bench = match.Piece(0, Kettleburn), board = match.Piece(0, Kettleburn);
        match.Apply(0, Command.MoveToBoard(board, 2, 3));
        foreach (var id in new[] { 6001, 6002 })
            match.Apply(0, Command.Equip(bench, match.Item(0, id)));
        foreach (var id in new[] { 6003, 6004 })
            match.Apply(0, Command.Equip(board, match.Item(0, id)));
        match.Apply(0, Command.Cheat(CheatCode.AddPieceToBench, 0, Kettleburn));

        // The piece on the board is the one that grows: it keeps its handle, its cell and its own
        // items first. Of the bench piece's items 6001 takes the last place and 6002 goes to the
        // warehouse.
        var star = player.Find(board, out var cell)!;
        Assert.Equal((Kettleburn + 1, Cell.Board(2, 3)), (star.Id, cell));
        Assert.Equal([6003, 6004, 6001], star.Items.Where(item => !item.IsEmpty).Select(item => item.Id));
        Assert.Contains(player.Warehouse, item => item.Id == 6002);
        Assert.All(player.Bench, Assert.Null);
        Assert.Equal(2, player.Upgrades.Single().Consumed.Length);
    }

    [Fact]
    public void AFullBenchTakesOnlyWhatCompletesAStarUp()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        // Six pieces in three pairs (110071, 110131 and 110191, since i / 2 is a whole number) and
        // two copies of Kettleburn fill all eight places. No id occurs three times, so nothing can
        // combine before the purchase.
        match.Apply(0, new Command(CommandKind.SetAutoUpgrade, 0));
        for (var i = 0; i < 6; i++)
            match.Piece(0, 110071 + i / 2 * 60);
        for (var i = 0; i < 2; i++)
            match.Piece(0, Kettleburn);
        match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, Sootwhistle, 0));
        match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, Kettleburn, 1));

        // A card that completes nothing is refused on a full bench. The third Kettleburn is taken,
        // because the star-up needs one place and frees another: the new piece stands in place 6
        // and place 7 is empty.
        Assert.False(match.Apply(0, Command.Buy(player.Shop[0]!.Handle)));
        Assert.True(match.Apply(0, Command.Buy(player.Shop[1]!.Handle)));
        Assert.Equal(Kettleburn + 1, player.Bench[6]!.Id);
        Assert.Null(player.Bench[7]);
        Assert.Equal(2, player.Gold);
    }

    [Fact]
    public void NobodyPaysForAStarUpWhoseItemsFindNoPlace()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        match.Apply(0, new Command(CommandKind.SetAutoUpgrade, 0));
        for (var i = 0; i < 6; i++)
            match.Piece(0, 110071 + i / 2 * 60);
        for (var i = 0; i < 2; i++)
            match.Apply(0, Command.Equip(match.Piece(0, Kettleburn), match.Item(0, 6001)));
        // Each new item takes a free place until warehouse and ground are full. The two copies got
        // their items before that, so whatever the combined piece can't keep has nowhere to go.
        while (player.Warehouse.Concat(player.Ground.Select(place => place.Item)).Any(item => item.IsEmpty))
            match.Item(0, 6001);
        match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, Kettleburn, 0));
        var (card, gold) = (player.Shop[0]!.Handle, player.Gold);

        // Neither buying the card nor combining with it may go through in part: the card stays in
        // its slot and the gold is untouched.
        Assert.False(match.Apply(0, Command.Buy(card)));
        Assert.False(match.Apply(0, new Command(CommandKind.UpgradePiece, card)));
        Assert.Equal((card, gold), (player.Shop[0]?.Handle, player.Gold));
    }

    [Fact]
    public void ThreeEqualCardsOfTheShopCombineWhereThereIsAPlace()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        // Four pairs fill the bench, so a piece made only of shop cards has no place to stand on.
        for (var i = 0; i < 8; i++)
            match.Piece(0, 110071 + i / 2 * 60);
        for (var slot = 0; slot < 3; slot++)
            match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, Kettleburn, slot));
        var combine = new Command(CommandKind.UpgradePiece, player.Shop[0]!.Handle);

        Assert.False(match.Apply(0, combine));
        Assert.True(match.Apply(0, Command.Sell(player.Bench[5]!.Handle)));
        // Gold is read after the sale, which pays something itself. What is missing afterwards is
        // just the price of the three cards, one gold each.
        var gold = player.Gold;
        Assert.True(match.Apply(0, combine));
        Assert.Equal(Kettleburn + 1, player.Bench[5]!.Id);
        Assert.Equal(gold - 3, player.Gold);
    }

    [Fact]
    public void TooManyPiecesLeaveTheBoardBeforeTheFight()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        var handles = new[] { Kettleburn, Sootwhistle, 110071 }.Select(id => match.Piece(0, id)).ToArray();
        for (var i = 0; i < 3; i++)
            match.Apply(0, Command.MoveToBoard(handles[i], i, 3));
        // Only one piece may fight at this level. The ones to be taken back are listed from the
        // last placed to the first, so the first piece stays.
        Assert.Equal([handles[2], handles[1]], player.NeedRetrieve);

        match.NextPhase();
        Assert.Equal(handles[0], player.Board.Single(piece => piece is not null)!.Handle);
        Assert.Empty(player.NeedRetrieve);
        Assert.Equal(2, player.Bench.Count(piece => piece is not null));
    }

    /// <summary>
    /// Without survivors the round adds nothing: round 31 costs 24 with two survivors and 0 with
    /// none. Seven equal survivors in round 20 cost 5, so the total is not a plain sum over the
    /// pieces.
    /// </summary>
    [Theory]
    [InlineData(new[] { 110011 }, 1, 1)]
    [InlineData(new[] { 110011, 110061 }, 4, 1 + 2 + 2)]
    [InlineData(new[] { 110063, 130011 }, 31, 4 + 20)]
    [InlineData(new[] { 120011, 120011, 120011, 120011, 120011, 120011, 120011 }, 20, 5)]
    [InlineData(new int[0], 31, 0)]
    public void SurvivorsHurtTheLoser(int[] survivors, int round, int damage) =>
        Assert.Equal(damage, RuleFunctions.DamageOf(Given.Content, survivors, round).Total);

    [Fact]
    public void WhoFallsTogetherIsRankedByWhatIsLeft()
    {
        var match = Given.Match(people: 8);
        match.GoTo(RoundPhase.Battle);
        // Whoever lost 101 has more left than those who lost 120 and gets rank 5. The two equal
        // ones take 6 and 7 in the order of their seats, as do the unhurt for ranks 0 to 4.
        int[] damage = [120, 0, 101, 120, 0, 0, 0, 0];
        for (var i = 0; i < 8; i++)
            match.Standings.Wound(match.State.Players[i], damage[i]);
        match.NextPhase();
        Assert.Equal([6, 0, 5, 7, 1, 2, 3, 4], match.State.Players.Select(player => player.Rank));
        Assert.Equal([true, false, true, true, false, false, false, false], match.State.Players.Select(player => player.IsDead));

        // Now everybody falls. Of the five who were still alive, player 1 is hurt least, with 201,
        // and so has to win.
        foreach (var player in match.State.Players)
            match.Standings.Wound(player, 200 + player.Index);
        match.GoTo(RoundPhase.AfterBattle);
        match.NextPhase();
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7], match.Result!.Players.Select(player => player.Rank).Order());
        Assert.Equal(0, match.Result.Players[1].Rank);
    }

    /// <summary>A board full of one class or race, in a match that begins with its first fight between players.</summary>
    [Theory]
    [InlineData(342001, true, false, false)]
    [InlineData(342003, false, true, false)]
    [InlineData(341002, false, false, true)]
    public void SomeSynergiesHelpBetweenTheFights(int synergy, bool guards, bool trains, bool catches)
    {
        // The expected gift is that of the synergy's last tier, so the members put on the board
        // below have to be enough to reach it.
        var gift = Given.Content.Buffs[Given.Content.Synergies[synergy].Tiers[^1].BuffId].Gift;
        Assert.Equal((guards, trains, catches), (gift.Guard > 0, gift.Training > 0, gift.Catch > 0));
        var match = Given.Match();
        var self = match.State.Players[0];
        // Level 9 makes room for six pieces. With too low a level some would be sent back before
        // the fight and the tier would be missed.
        match.Apply(0, Command.Cheat(CheatCode.SetLevel, 0, 9));
        var members = match.Mode.Heroes.Where(id => Given.Content.Characters[id].Kinship.Has(synergy)).Take(6).ToArray();
        while (match.State.Round < 4)
            match.GoTo(RoundPhase.BuildFormation);
        for (var i = 0; i < members.Length; i++)
            Assert.True(match.Apply(0, Command.MoveToBoard(match.Piece(0, members[i]), i, 3)));
        match.GoTo(RoundPhase.AfterBattle);

        var fight = self.Outcomes[^1];
        Assert.True(fight.IsWinner); // the others have nobody
        Assert.Equal(gift.Guard, self.Guard);
        Assert.All(self.Board.OfType<Piece>(), piece => Assert.Equal(gift.Training, piece.Training));
        Assert.Equal(100 - gift.Guard, SynergyGifts.Spare(self, new LossDamage(100, 0)).Total);
        var before = self.Bench.Count(piece => piece is not null);
        match.GoTo(RoundPhase.BuildFormation);
        match.GoTo(RoundPhase.BuildFormation);
        // Two more rounds begin, 5 and 6, and a catch comes in those that Catch divides: with 2
        // that is round 6 alone. The condition also keeps a Catch of 0 from being used as a
        // divisor.
        var caught = catches ? new[] { 5, 6 }.Count(round => round % gift.Catch == 0) : 0;
        Assert.Equal(before + caught, self.Bench.Count(piece => piece is not null));
        Assert.Equal(caught, self.Fished.Count);
        Assert.All(self.Fished, handle => Assert.True(Given.Content.Characters[self.Find(handle, out _)!.Id].Kinship.Has(synergy)));
    }

    [Fact]
    public void NobodyMeetsTheSameOpponentTwiceRunning()
    {
        var match = Given.Match(people: 8);
        // Holds the last opponent's index plus one, so that the initial 0 stands for nobody yet.
        var last = new int[8];
        for (var i = 0; i < 25; i++)
        {
            match.GoTo(RoundPhase.BuildFormation);
            // One player is told to give up so that an odd number gets paired too. The pairs of
            // this round were made before that, so it isn't checked, and neither are creep rounds;
            // last then keeps the opponent from before.
            if (i == 8)
                match.Apply(3, new Command(CommandKind.Surrender, 1));
            if (match.State.IsCreepRound || i == 8)
                continue;
            var players = match.State.Players.Where(player => !player.IsDead).ToArray();
            foreach (var player in players)
            {
                Assert.True(player.Enemy >= 0 && player.Enemy != player.Index && player.Enemy != last[player.Index] - 1);
                var enemy = match.State.Players[player.Enemy];
                // A real pair points at each other, with one at home and one away. Whoever is left
                // over fights a copy, and the copied player has somebody else as opponent.
                Assert.Equal(!player.IsMirrorEnemy, enemy.Enemy == player.Index);
                if (!player.IsMirrorEnemy)
                    Assert.NotEqual(player.IsHome, enemy.IsHome);
                last[player.Index] = player.Enemy + 1;
            }
            Assert.Equal(players.Length % 2, players.Count(player => player.IsMirrorEnemy));
            // Health is filled up again so that nobody drops out by losing fights.
            foreach (var player in players)
                match.Standings.SetTeamHp(player, 100);
        }
    }

    /// <summary>
    /// Plays a match of computers only, which makes the seed its sole input. Order counts in the
    /// sum: outcomes with hashes 2 and 3 give 2 * 31 + 3 = 65, the other way round 95.
    /// </summary>
    static ulong HashOf(int seed)
    {
        var rules = Given.Content.Modes["Normal001"];
        var match = new MatchRules(Given.Content, new MatchSetup { Rules = rules, Seed = seed, Seats = Given.Seats(people: 0) });
        new ComputerPlayers(match).PlayUntil(() => match.Result is not null);
        return match.State.Players.SelectMany(player => player.Outcomes).Aggregate(0UL, (hash, outcome) => hash * 31 + outcome.Hash);
    }
}
