/*
 * Checks what the modes add to the common rules: teams that share health, pieces and the decision
 * to give up, a shop paid with tokens, pauses, absent players, item drops and the guided lesson.
 * Given builds the match for a mode's name, and the tests act through Apply as players do, or
 * through Standings where only the result of a fight matters. ComputerPlayers plays whole matches
 * where an invariant has to hold to the end. In Normal056 with all seats taken, seats 0 and 1, 2
 * and 3 and so on are teams.
 */
namespace Mirevo.BattleCore.Tests;

public class ModeTests
{
    const int Kettleburn = 110011;
    const int Knife = 6001;

    /// <summary>
    /// The pairs in the two count rules read as round and number, and a pair holds until the next
    /// one begins. So there are two free refreshes from round 1 on, no paid ones in round 1 and
    /// three from round 2 on.
    /// </summary>
    const string GambleRules = """
        game = Game.new()
        function OnInit()
            game:SetEnableRefreshShopWithMoney(1) -- 0 would forbid it
            game:SetFobblesEnableNormalShopRefresh(0)
            game:SetTicketShouldBeDistributed(1)
            game:SetMoneyType(1001)
            game:SetRefreshShopMoneyCosts(100)
            game:SetMoneyDistributeRule(50, 30, 10, 0, 0, 0, 0, 0)
            game:SetFreeRefreshShopCount({1, 2}, {10, 5})
            game:SetPayRefreshShopCount({1, 0}, {2, 3})
            game:SetRefreshCostsMultRate(2)
        end
        """;

    [Fact]
    public void ASharedPieceFightsForTheTeammateToo()
    {
        var match = Given.Match("Normal056", people: 4);
        PlayerState owner = match.State.Players[0], mate = match.State.Players[1];
        var piece = match.Piece(0, Kettleburn);
        match.Apply(0, Command.Equip(piece, match.Item(0, Knife)));

        Assert.True(match.Apply(0, new Command(CommandKind.SharePiece, piece, 1)));
        Assert.False(match.Apply(0, new Command(CommandKind.SharePiece, piece, 0)), "shared already");
        var copy = mate.Board.Single(other => other is not null)!;
        // The owner's slot ties the original to its copy by their handles. The mate may move the
        // copy on the board but neither sell it nor take it off.
        Assert.Equal(new ShareSlot(piece, copy.Handle), owner.ShareSlots[1]);
        Assert.False(match.Apply(1, Command.Sell(copy.Handle)));
        Assert.False(match.Apply(1, Command.MoveToBench(copy.Handle, 0)));
        Assert.True(match.Apply(1, Command.MoveToBoard(copy.Handle, 7, 0)));

        // Two more copies make the owner's piece grow, and the mate's copy, the same object as
        // before, has to grow with it.
        for (var i = 0; i < 2; i++)
            match.Apply(0, Command.Cheat(CheatCode.AddPieceToBench, 0, Kettleburn));
        Assert.Equal(Kettleburn + 1, copy.Id);
        match.NextPhase();
        // The original's items show up on the copy in the line-up, so the Knife fights on both
        // sides.
        Assert.Equal(Knife, mate.Lineup.Single().Items[0].Id);

        match.GoTo(RoundPhase.BuildFormation);
        // The handle still names the original after its star-up. Selling it takes the copy off the
        // mate's board and clears the slot.
        match.Apply(0, Command.Sell(piece));
        Assert.All(mate.Board, Assert.Null);
        Assert.Equal(default, owner.ShareSlots[1]);
    }

    [Fact]
    public void ATakenSharePlaceGetsTheNewPiece()
    {
        var match = Given.Match("Normal056", people: 4);
        int first = match.Piece(0, Kettleburn), second = match.Piece(0, Kettleburn);
        var mate = match.State.Players[1];
        Assert.True(match.Apply(1, new Command(CommandKind.TakeSharedPiece, first, 0)));
        // Both pieces are taken into slot 0, so the first copy has to leave the board. The slot is
        // held here by the taker who gave the command, unlike after SharePiece, where it is the
        // owner's.
        Assert.True(match.Apply(1, new Command(CommandKind.TakeSharedPiece, second, 0)));
        var copy = Assert.Single(mate.Board, static piece => piece is not null);
        Assert.Equal(new ShareSlot(second, copy!.Handle), mate.ShareSlots[0]);
    }

    [Fact]
    public void NobodyShopsWithATeammatesGold()
    {
        var match = Given.Match("Normal056", people: 4);
        var mate = match.State.Players[1];
        var (gold, card) = (mate.Gold, mate.Shop[0]!.Handle);
        // Sharing a card from the shop would buy it. Only the player whose shop it is may do that,
        // so the mate's attempt is refused with gold and card unchanged, while the owner's own one
        // succeeds.
        Assert.False(match.Apply(0, new Command(CommandKind.TakeSharedPiece, card, 0)));
        Assert.Equal((gold, card), (mate.Gold, mate.Shop[0]?.Handle));
        Assert.True(match.Apply(1, new Command(CommandKind.SharePiece, card, 0)));
    }

    /// <summary>
    /// The rows have teams of one and of two and odd numbers of players, down to a single player
    /// against one full team.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 1, 2, 2, 3, 3, 4)]
    public void EverybodyFightsOnceARoundAlsoInTeamsThatAreNotFull(params int[] teams)
    {
        var seats = teams.Select(team => new Seat { Team = team }).ToArray();
        var match = new MatchRules(Given.Content, new MatchSetup { Rules = Given.Content.Modes["Normal056"], Seats = seats });
        while (match.Result is null)
        {
            match.GoTo(RoundPhase.AfterBattle);
            // One outcome per round for everybody alive: a player left out of the pairing would
            // have too few, one paired twice too many.
            foreach (var player in match.State.Players.Where(player => !player.IsDead))
                Assert.Equal(match.State.Round, player.Outcomes.Count);
            match.NextPhase();
        }
    }

    [Fact]
    public void NoTeamFallsToACopy()
    {
        // A mirror fight is one against a copy of somebody. Eight seeds are played to the end, and
        // no dead player's last fight may have been such a one.
        for (var seed = 1; seed <= 8; seed++)
        {
            var match = Given.Match("Normal056", people: 0, seed);
            new ComputerPlayers(match).PlayUntil(() => match.Result is not null);
            Assert.DoesNotContain(match.State.Players, player => player.IsDead && player.Outcomes[^1].IsMirror);
        }
    }

    /// <summary>Whoever loses the opponent while line-ups are built fights a copy of somebody else, never of the mate.</summary>
    [Fact]
    public void NobodyFightsTheOwnTeam()
    {
        var match = Given.Match("Normal056", people: 8);
        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 10));
        while (match.State.IsCreepRound)
            match.GoTo(RoundPhase.BuildFormation);
        var players = match.State.Players;
        // The opponent of player 0 gives up after the pairs were made, so NextPhase has to find
        // new opponents before the fight begins. The dead end with -1, which must not be used as
        // an index.
        match.Standings.GiveUp(players[players[0].Enemy]);
        match.NextPhase();
        Assert.All(players.Where(player => !player.IsDead), player => Assert.NotEqual(player.Team, players[player.Enemy].Team));
        Assert.All(players.Where(player => player.IsDead), player => Assert.Equal(-1, player.Enemy)); // nobody comes to an empty board
    }

    [Theory]
    [InlineData(1)] // against creeps
    [InlineData(10)]
    public void WhoGivesUpInAFightHasNotWonIt(int round)
    {
        var match = Given.Match("Normal056", people: 8);
        if (round > 1)
            match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, round));
        match.GoTo(RoundPhase.Battle);
        // The fight is already worked out when they give up, so a win noted in it must not be
        // counted for them afterwards.
        foreach (var player in match.State.Players.Take(4).ToList())
            match.Standings.GiveUp(player);
        match.GoTo(RoundPhase.AfterBattle);
        Assert.All(match.State.Players.Where(player => player.IsDead), player => Assert.Equal((0, 0), (player.Wins, player.Draws)));
        // This comparison needs Wins to cover only the one fight just seen. With earlier fights a
        // lost last one could stand beside an older win.
        Assert.All(match.State.Players.Where(player => player.Outcomes.Count > 0),
            player => Assert.Equal(player.Outcomes[^1].IsWinner, player.Wins > 0));
    }

    [Fact]
    public void ATeamLivesAndGivesUpTogether()
    {
        var match = Given.Match("Normal056", people: 8);
        var players = match.State.Players;
        // A wound to one hits the health of both: 200 - 30 = 170. With four teams the hurt one is
        // last, and both members share rank 3.
        match.Standings.Wound(players[2], 30);
        Assert.Equal((170, 170, 200), (players[2].Hp, players[3].Hp, players[4].Hp));
        Assert.Equal((3, 3, 0), (players[2].Rank, players[3].Rank, players[0].Rank));

        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 7));
        Assert.True(match.Apply(4, new Command(CommandKind.Surrender, 1)));
        // Vote gives whether the player has agreed, whether the mate has asked, and the steps left
        // to answer. Only the one who is asked has time running, and a refusal clears both sides.
        Assert.Equal((true, false, 0), Vote(players[4]));
        Assert.Equal((false, true, MatchClock.StepsOf(45000)), Vote(players[5]));
        Assert.True(match.Apply(5, new Command(CommandKind.Surrender, 0)));
        Assert.Equal((false, false, 0), Vote(players[4]));
        Assert.Equal((false, false, 0), Vote(players[5]));
        Assert.False(match.Apply(4, new Command(CommandKind.Surrender, 1)), "not again so soon");

        // By round 10 the team may ask again. The item goes to player 5 before the second vote, as
        // ItemsAtDeath is counted for each member when the team falls.
        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 10));
        match.Item(5, Knife);
        match.Apply(4, new Command(CommandKind.Surrender, 1));
        match.Apply(5, new Command(CommandKind.Surrender, 1));
        Assert.True(players[4].IsDead && players[5].IsDead && players[4].Rank == 3);
        Assert.Equal((0, 1), (players[4].ItemsAtDeath, players[5].ItemsAtDeath));

        var item = match.Item(0, Knife);
        // The gift keeps its handle on the way, and the mate has to pick it up before it is in the
        // warehouse.
        Assert.True(match.Apply(0, new Command(CommandKind.GiveItemToTeammate, item)));
        Assert.True(match.Apply(1, new Command(CommandKind.PickItem, item)));
        Assert.Contains(players[1].Warehouse, given => given.Handle == item);

        static (bool, bool, int) Vote(PlayerState player) => (player.Surrendered, player.TeamSurrendering, player.SurrenderSteps);
    }

    /// <summary>Whoever is there can still say no. Without an answer the match isn't held up.</summary>
    [Fact]
    public void WhoLetsTheComputerPlayIsAskedToo()
    {
        var match = Given.Match("Normal056", people: 8);
        var (mate, steps) = (match.State.Players[5], MatchClock.StepsOf(45000));
        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 7));
        // Trusteeship leaves the mate's vote open instead of agreeing at once. When the time to
        // answer has run out, silence counts as agreement and the team falls.
        match.Apply(5, new Command(CommandKind.SetTrusteeship, 1));
        Assert.True(match.Apply(4, new Command(CommandKind.Surrender, 1)));
        Assert.Equal((false, steps), (mate.IsDead, mate.SurrenderSteps));
        for (var i = 0; i < steps; i++)
            match.Step();
        Assert.True(mate.IsDead);
    }

    [Fact]
    public void WhoWinsBeforeTheTeammateAnswersHasNotGivenUp()
    {
        var match = Given.Match("Normal056", people: 8);
        match.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 10));
        match.GoTo(RoundPhase.Battle);
        // The vote is still open when the fights end, as the mate never answers.
        Assert.True(match.Apply(0, new Command(CommandKind.Surrender, 1)));
        // One wound per team is enough, since members share their health, and 500 is more than the
        // 200 they have. Player 0's team is the only one left and wins, so the open vote must not
        // mark the player as having left.
        for (var i = 2; i < 8; i += 2)
            match.Standings.Wound(match.State.Players[i], 500);
        match.GoTo(RoundPhase.AfterBattle);
        match.NextPhase();
        Assert.Equal((0, false), (match.Result!.Players[0].Rank, match.Result.Players[0].LeftEarly));
    }

    [Fact]
    public void NobodySellsForMoreThanTheCopiesCost()
    {
        var match = Given.Match("Melee44");
        // Gold is read before the piece is dealt and sold, so the 2 are all that the sale brings.
        var gold = match.State.Players[0].Gold;
        Assert.True(match.Apply(0, Command.Sell(match.Piece(0, Kettleburn + 1))));
        Assert.Equal(gold + 2, match.State.Players[0].Gold);
    }

    [Fact]
    public void TokensBuyRefreshesAndTheJackpotIsShared()
    {
        var match = Given.Match(people: 8, gamble: GambleRules);
        var player = match.State.Players[0];
        Assert.Equal((GameMode.Gamble, 800, 900), (match.State.Mode, match.State.Jackpot, player.Tokens));
        // The first three ranks share the jackpot of 800 by 50, 30 and 10 percent: 400, 240 and
        // 80.
        Assert.Equal([400, 240, 80, 0, 0, 0, 0, 0], match.State.Players.Select(player => player.TokensToWin));
        for (var i = 0; i < 2; i++)
            Assert.True(match.Apply(0, new Command(CommandKind.RefreshShopWithMoney)));
        // The two refreshes of round 1 were free, so gold and tokens are as before. A third is
        // refused although there are tokens enough, because round 1 allows no paid ones.
        Assert.Equal((3, 900, 0), (player.Gold, player.Tokens, player.FreeRefreshes));
        Assert.False(match.Apply(0, new Command(CommandKind.RefreshShopWithMoney)));

        match.GoTo(RoundPhase.BuildFormation);
        // Two free refreshes come first, then three paid ones whose price doubles: 100 + 200 + 400
        // = 700. Every token spent goes into the jackpot.
        for (var i = 0; i < 2 + 3; i++)
            Assert.True(match.Apply(0, new Command(CommandKind.RefreshShopWithMoney)));
        Assert.False(match.Apply(0, new Command(CommandKind.RefreshShopWithMoney)));
        Assert.Equal((900 - 700, 800 + 700), (player.Tokens, match.State.Jackpot));
    }

    [Fact]
    public void APauseHoldsEverythingUntilItEnds()
    {
        var match = Given.Match(people: 2, custom: true, cheats: false);
        Assert.True(match.Apply(0, new Command(CommandKind.Suspend)));
        Assert.False(match.Apply(1, Command.Buy(match.State.Players[1].Shop[0]!.Handle)));
        Assert.False(match.Apply(0, Command.Cheat(CheatCode.Pause, 0)), "the echo of a pause is no second one");
        // Steps go on during a pause and count towards its end, but the phase must not advance.
        // After 60 seconds' worth of steps the match resumes by itself with PhaseSteps unchanged.
        var before = match.State.PhaseSteps;
        for (var i = 0; i < MatchClock.StepsOf(60000); i++)
            match.Step();
        Assert.Equal((false, PausedBy.Automatic, before), (match.State.Suspended, match.State.ResumedBy, match.State.PhaseSteps));

        // The limit is per player: player 0 can't pause again yet, but player 1 can, and anybody
        // may end another's pause.
        Assert.False(match.Apply(0, new Command(CommandKind.Suspend)), "not again so soon");
        Assert.True(match.Apply(1, new Command(CommandKind.Suspend)));
        Assert.True(match.Apply(0, new Command(CommandKind.Continue)));
        Assert.Equal([HappeningKind.Suspended, HappeningKind.Resumed, HappeningKind.Suspended, HappeningKind.Resumed],
            match.Happenings.Select(happening => happening.Kind).Where(kind => kind is HappeningKind.Suspended or HappeningKind.Resumed));
    }

    [Fact]
    public void WhoeverGivesUpEndsThePause()
    {
        var match = Given.Match(people: 3, custom: true);
        // Other commands, such as buying, are refused during a pause. Giving up has to be
        // accepted, and it lets the match go on for the others.
        match.Apply(0, new Command(CommandKind.Suspend));
        Assert.True(match.Apply(1, new Command(CommandKind.Surrender, 1)));
        Assert.Equal((true, false), (match.State.Players[1].IsDead, match.State.Suspended));
    }

    [Fact]
    public void TheComputerPlaysForWhoIsAwayUntilTheFirstOwnCommand()
    {
        var match = Given.Match(people: 2);
        match.SetOnline(1, false);
        // Only after TeamOfflineTime steps without a break does the computer take over. Coming
        // back online doesn't end that by itself.
        for (var i = 0; i < match.Mode.TeamOfflineTime; i++)
            match.Step();
        Assert.True(match.IsPlayedByComputer(1));
        match.SetOnline(1, true);
        Assert.True(match.IsPlayedByComputer(1));
        // Neither a command sent by the computer nor a heartbeat shows that a person is playing.
        // The same LockShop sent by the player gives the seat back.
        match.Apply(1, new Command(CommandKind.LockShop), byComputer: true);
        match.Apply(1, new Command(CommandKind.HeartBeat));
        Assert.True(match.IsPlayedByComputer(1));
        match.Apply(1, new Command(CommandKind.LockShop));
        Assert.False(match.IsPlayedByComputer(1));
    }

    [Fact]
    public void ShortAbsencesDoNotAddUp()
    {
        var match = Given.Match(people: 2);
        // The player is away in every other step, TeamOfflineTime steps in all. That would be
        // enough if absences were summed up, but each return starts the count anew.
        for (var i = 0; i < match.Mode.TeamOfflineTime * 2; i++)
        {
            match.SetOnline(1, i % 2 == 0);
            match.Step();
        }
        Assert.False(match.IsPlayedByComputer(1));
    }

    [Fact]
    public void WhatAFallenPieceLeavesLiesThereFromTheStart()
    {
        var match = Given.Match("Melee34", people: 0);
        var players = new ComputerPlayers(match);
        var drops = 0;
        while (match.State.Round < 9)
        {
            players.PlayPhase();
            match.NextPhase();
            // Only the moment right after the change to a battle between players is looked at. The
            // items are on the ground by then, although the log has the pieces fall later.
            if (match.State.Phase != RoundPhase.Battle || match.State.IsCreepRound)
                continue;
            foreach (var player in match.State.Players)
            {
                var reader = new FightLogReader(match.FightLogOf(player.Index).Span);
                var witness = new Witness();
                // Advance hands what happens in the log to the witness and returns true at the
                // end, so the loop needs no body. Afterwards the witness knows where each unit
                // stood last.
                while (!reader.Advance(witness))
                {
                }
                foreach (var item in player.Ground.Where(item => !item.IsEmpty))
                {
                    // Clients know nothing of a piece but the number that it carries.
                    var (owner, fallen) = witness.Units.Single(unit => unit.Key.Handle == item.DropIndex);
                    Assert.Equal((false, item.X, item.Y, match.State.Round), (fallen.IsAlive, fallen.X, fallen.Y, item.Round));
                    Assert.NotEqual(player.Index, owner.Side);
                    drops++;
                }
            }
        }
        // Makes sure that the checks above ran at all, since without any drops the loops would
        // pass silently.
        Assert.InRange(drops, 10, 100);
    }

    [Fact]
    public void TheLessonDealsWhatItTeachesAndGoesOnByItself()
    {
        var match = Given.Match("guide08", cheats: false);
        var pupil = match.State.Players[0];
        var rounds = new List<int>();
        // The pupil gives no commands, so the lesson has to go on by time alone. The limit ends
        // the test if it ever gets stuck.
        for (var steps = 0; steps < 1_000_000 && match.State.Phase != RoundPhase.GameOver; steps++)
        {
            // A round is looked at once, at the very start of its building phase, before time or a
            // refresh can change what was dealt.
            if (match.State is { Phase: RoundPhase.BuildFormation, PhaseSteps: 0 } && !rounds.Contains(match.State.Round))
            {
                rounds.Add(match.State.Round);
                if (match.Lesson is { } lesson)
                    Assert.Equal(lesson.Shop, pupil.Shop.Select(piece => piece!.Id));
                // Index 2 is the third round: before it the warehouse is empty, and from then on
                // its items are there, still unused because nobody plays.
                Assert.Equal(match.State.Round < 3 ? [] : match.Mode.Lesson[2].Items,
                    pupil.Warehouse.Where(item => !item.IsEmpty).Take(2).Select(item => item.Id));
            }
            match.Step();
        }
        Assert.Equal(Enumerable.Range(1, match.Mode.MaxRound), rounds);
    }

    [Fact]
    public void AStoppedLessonWaitsForItsPupilButNotForNobody()
    {
        var match = Given.Match("guide08", cheats: false);
        match.Apply(0, Command.Cheat(CheatCode.Pause, 0));
        // Twice the building time passes without the phase ending, so the pause holds the clock of
        // the lesson.
        for (var i = 0; i < match.Mode.BuildTimeOf(1) * 2; i++)
            match.Step();
        Assert.Equal((1, RoundPhase.BuildFormation), (match.State.Round, match.State.Phase));

        match.SetOnline(0, false);
        // The steps cover the time until the pupil counts as absent and then a whole building
        // phase, after which the match must have gone on.
        for (var i = 0; i < match.Mode.TeamOfflineTime + match.Mode.BuildTimeOf(1) + 1; i++)
            match.Step();
        Assert.Equal(RoundPhase.PrepareBattle, match.State.Phase);
    }

    /// <summary>
    /// The number is the latest round in which the match may end. No match may end before round 10
    /// either, which leaves just round 10 for guide08.
    /// </summary>
    [Theory]
    [InlineData("Normal03", 21)]
    [InlineData("Normal056", 41)]
    [InlineData("Normal07", 41)]
    [InlineData("guide08", 10)]
    [InlineData("Melee14", 41)]
    [InlineData("Melee24", 41)]
    [InlineData("Melee34", 41)]
    [InlineData("Melee44", 41)]
    [InlineData("Melee84", 41)]
    [InlineData("Melee94", 41)]
    [InlineData("Melee104", 41)]
    [InlineData("Melee174", 41)]
    [InlineData("Melee214", 41)]
    [InlineData("Melee224", 41)]
    [InlineData("Melee234", 41)]
    [InlineData("Melee244", 41)]
    public void EveryModeComesToItsEnd(string mode, int lastRound)
    {
        var match = Given.Match(mode, people: 0);
        new ComputerPlayers(match).PlayUntil(() => match.Result is not null);
        Assert.InRange(match.Result!.Rounds, 10, lastRound);
        Assert.Contains(match.Result.Players, player => player.Rank == 0 && !player.IsDead);
    }

    [Fact]
    public void DealtRacesStayWhenAHeroGrows()
    {
        var match = Given.Match("Melee94");
        // The ids one and two above a hero are its higher stars, which need the same dealt races.
        // A star without an entry gives the default value and so fails the comparison instead of
        // throwing.
        foreach (var id in match.Mode.Heroes.Where(match.State.Kinships.ContainsKey))
            Assert.Equal((match.State.Kinships[id], match.State.Kinships[id]),
                (match.State.Kinships.GetValueOrDefault(id + 1), match.State.Kinships.GetValueOrDefault(id + 2)));
    }
}
