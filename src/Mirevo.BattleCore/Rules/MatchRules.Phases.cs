/*
 * Drives a match through its phases: waiting, building, preparing, battle and after battle, then
 * the next round's building until the match is decided. The host calls Step once per logic step;
 * it counts times and, once the phase has run its length or all people are done, calls NextPhase,
 * which does the work that ends the phase and enters the next. Suspend and Resume switch a pause,
 * during which Step only counts the pause down.
 */
namespace Mirevo.BattleCore;

public sealed partial class MatchRules
{
    static readonly int _pauseTime = MatchClock.StepsOf(60_000);
    static readonly int _pauseCooldown = MatchClock.StepsOf(180_000);

    // The lesson stops the clock while it explains something; commands go on.
    bool _isClockStopped;

    /// <summary>One logic step of the match clock.</summary>
    public void Step()
    {
        if (State.Phase == RoundPhase.GameOver)
            return;
        if (State.Suspended)
        {
            // Away times, cooldowns and the phase all stand still until the pause runs out.
            if (--State.SuspendSteps <= 0)
                Resume(PausedBy.Automatic, 0);
            return;
        }
        // Counted before CheckReady, which judges by _awaySteps who is still awaited. Both run
        // even while the lesson has stopped the clock.
        CountTimes();
        CheckReady();
        if (_isClockStopped && SomebodyPlays())
            return;

        State.PhaseSteps++;
        if (State.Phase == RoundPhase.Battle)
            _battles.Settle(State.PhaseSteps);
        // IsEverybodyDone needs at least one done flag; without that, a match of computers alone
        // would leave the build phase on its first step.
        if (State.PhaseSteps >= State.PhaseLength || IsEverybodyDone)
            NextPhase();
    }

    /// <summary>Ends the current phase at once, with everything that belongs to its end.</summary>
    public void NextPhase()
    {
        switch (State.Phase)
        {
            case RoundPhase.WaitingForPlayers: StartRound(1); break;
            case RoundPhase.BuildFormation: FreezeLineups(); break;
            case RoundPhase.PrepareBattle:
                _battles.Begin();
                // Lasts as long as the longest fight plus a fixed tail: 900 and 100 steps give
                // 1000. LongestFight must be set by now.
                Enter(RoundPhase.Battle, State.LongestFight + Mode.BattleEndTime);
                break;
            case RoundPhase.Battle: EndBattle(); break;
            case RoundPhase.AfterBattle when IsDecided: EndMatch(); break;
            case RoundPhase.AfterBattle: StartRound(State.Round + 1); break;
        }
        Teams.Follow();
    }

    /// <summary>
    /// Read when the phase after the battle ends. With MaxRound 30, round 30 is still played and is
    /// the last.
    /// </summary>
    bool IsDecided => State.Round >= Mode.MaxRound || Standings.TeamsLeft <= 1;

    /// <summary>
    /// Wipes the done flags too, so a player who was done in one build phase must say so again in
    /// the next.
    /// </summary>
    void Enter(RoundPhase phase, int length)
    {
        State.Phase = phase;
        State.PhaseSteps = 0;
        State.PhaseLength = length;
        Array.Clear(_isDone);
    }

    void StartRound(int round)
    {
        _battles.Forget();
        // Set before the calls below because the pairing draw and the lesson read State.Round.
        State.Round = round;
        State.LongestFight = 0;
        State.Creeps = CreepsOf(round);
        State.IsCreepRound = State.Creeps.Count > 0;
        Enter(RoundPhase.BuildFormation, Mode.BuildTimeOf(round));

        foreach (var player in State.Players)
            Recorder.StartRound(player);
        Standings.StartRound();
        Standings.Exhaust();
        // The dead are reset as well, since Draw sets opponents for living players only. In a
        // creep round nobody gets an opponent and all are at home.
        foreach (var player in State.Players)
        {
            player.Enemy = -1;
            player.IsMirrorEnemy = false;
            player.IsHome = State.IsCreepRound;
        }
        if (!State.IsCreepRound)
            _pairings.Draw();
        foreach (var player in State.Players)
        {
            if (player.IsDead)
                continue;
            player.AliveRounds = round;
            Purse.PayRound(player);
            Gamble.StartRound(player);
            Shops.StartRound(player);
            DealLesson(player);
            Drops.Offer(player);
            Gifts.Fish(player);
            if (player.AutoUpgrade)
                StarUps.CombineAll(player);
        }
        DropAbandoned();
    }

    CreepPlace[] CreepsOf(int round) =>
        State.Mode == GameMode.VolatileMonster ? VolatileCreeps(round) : Mode.CreepRounds.GetValueOrDefault(round, []);

    // Every fifth round; the places of the latest regular creeps, filled by chance from theirs and the ones before.
    CreepPlace[] VolatileCreeps(int round)
    {
        // Rounds 1 to 3 have creeps as well: 1, 2, 3, 5 and 10 pass, while 4 and 6 return none.
        if (round % 5 != 0 && round > 3)
            return [];
        // Newest entry first; known[0] gives the places, so the table needs an entry at or before
        // this round. With entries for 3, 5 and 10, round 10 draws ids from 10 and 5.
        var known = Mode.CreepRounds.Where(creeps => creeps.Key <= round).OrderByDescending(creeps => creeps.Key).Take(2).ToArray();
        var ids = known.SelectMany(creeps => creeps.Value).Select(creep => creep.Id).ToArray();
        var random = new RandomStream(State.Seed, RandomUse.Mode, round);
        return [.. known[0].Value.Select(creep => creep with { Id = ids[random.Next(ids.Length)] })];
    }

    /// <summary>What is taught in the current round, if anything.</summary>
    internal LessonRound? Lesson => Array.Find(Mode.Lesson, lesson => lesson.Round == State.Round);

    void DealLesson(PlayerState player)
    {
        if (Lesson is not { } lesson || Setup.Seats[player.Index].IsBot)
            return;
        // With three lesson pieces and five slots, the last two slots keep what they had; lesson
        // pieces beyond the last slot are left out.
        for (var slot = 0; slot < Math.Min(lesson.Shop.Length, player.Shop.Length); slot++)
            PutIntoShop(player, lesson.Shop[slot], slot);
        foreach (var item in lesson.Items)
            Items.Store(player, Items.Create(player, item));
    }

    void FreezeLineups()
    {
        // Must run before Enter: Freeze moves pieces off and onto the board, which PieceRules.Move
        // refuses outside the build phase.
        foreach (var player in State.Players)
            if (!player.IsDead)
                Pieces.Freeze(player);
        if (!State.IsCreepRound)
            _pairings.Repair();
        Teams.Follow();
        Enter(RoundPhase.PrepareBattle, Mode.PrepareTime);
        // Has to come before the battle phase, whose length NextPhase takes from LongestFight.
        _battles.Decide();
        foreach (var player in State.Players)
            if (!player.IsDead)
                Recorder.StartBattle(player);
    }

    void EndBattle()
    {
        // Step settles only up to the steps played; the largest int covers whatever is left, also
        // when NextPhase cuts the battle short.
        _battles.Settle(int.MaxValue);
        Enter(RoundPhase.AfterBattle, Mode.AfterBattleTime);
        Standings.Eliminate();
        foreach (var player in State.Players)
            Recorder.EndRound(player);
    }

    void EndMatch()
    {
        Enter(RoundPhase.GameOver, 0);
        foreach (var player in State.Players)
            if (!player.IsDead)
                Teams.EndVote(player);
        Gamble.Forecast();
        Result = new MatchResult(State.Round, State.Jackpot, [.. State.Players.Select(ResultOf)]);
    }

    internal PlayerResult ResultOf(PlayerState player)
    {
        var records = Recorder.Of(player.Index);
        // May be empty, and Max would throw on that, so the two maxima below fall back to 0.
        var damage = records.SelectMany(record => record.Damage).ToArray();
        // TotalValue prices a piece as copies of its base hero: with 3 copies per upgrade, a
        // three-star piece of price 2 counts 2 * 9 = 18.
        return new PlayerResult
        {
            Index = player.Index,
            Team = player.Team,
            Rank = player.Rank,
            Rounds = player.AliveRounds,
            Wins = player.Wins,
            Losses = player.Losses,
            Draws = player.Draws,
            Kills = damage.Sum(piece => piece.Kills),
            Deaths = records.Sum(record => record.Lineup.Count - record.Survivors.Count),
            SurvivedSeconds = MatchClock.MillisecondsOf(player.AliveSteps) / 1000,
            Hp = player.Hp,
            Level = player.Level,
            Gold = player.Gold,
            IsDead = player.IsDead,
            LeftEarly = player.Surrendered || !player.IsOnline,
            TotalValue = player.Lineup.Sum(piece => Content.Characters[Content.Characters[piece.Id].BaseId].Price * CopiesOf(piece.Id)),
            MostDamageDealt = damage.Length == 0 ? 0 : damage.Max(piece => piece.Dealt),
            MostDamageTaken = damage.Length == 0 ? 0 : damage.Max(piece => piece.Taken),
            Lineup = [.. player.Lineup],
            Synergies = [.. player.LineupBuffs],
            Tokens = player.Tokens + player.TokensToWin,
            TokensEarned = player.Tokens + player.TokensToWin - player.InitialTokens,
        };
    }

    /// <summary>
    /// All people have finished their line-ups, so that the next step ends the phase. Whoever lets the computer play can say so, too.
    /// </summary>
    internal bool IsEverybodyDone =>
        State.Phase == RoundPhase.BuildFormation && _isDone.AsSpan().Contains(true) && !SomebodyPlays(isStillBuilding: true);

    /// <summary>There is a living player whose commands come from a person.</summary>
    bool SomebodyPlays(bool isStillBuilding = false)
    {
        // With isStillBuilding, seats that are done no longer count. If seat 0 is done, seat 1 is
        // a bot and seat 2 is dead, the result is false and the build phase can end.
        for (var seat = 0; seat < _isDone.Length; seat++)
            if (!State.Players[seat].IsDead && !IsPlayedByComputer(seat) && !(isStillBuilding && _isDone[seat]))
                return true;
        return false;
    }

    void CountTimes()
    {
        Teams.Step();
        foreach (var player in State.Players)
        {
            if (player.SuspendCooldownSteps > 0)
                player.SuspendCooldownSteps--;
            if (!player.IsDead && State.Round > 0)
                player.AliveSteps++;
            // Grows for the dead, too. SetOnline resets it only below Mode.TeamOfflineTime; from
            // there on the computer plays the seat.
            if (!player.IsOnline)
                _awaySteps[player.Index]++;
        }
    }

    public void EndPause() => Resume(PausedBy.Automatic, 0);

    bool Suspend(PausedBy by, int index)
    {
        if (State.Suspended || State.Phase != RoundPhase.BuildFormation)
            return false;
        State.Suspended = true;
        State.SuspendSteps = _pauseTime;
        State.SuspendedBy = by;
        State.SuspendedByIndex = index;
        Happenings.Add(new Happening(HappeningKind.Suspended, -1, (int)by, index));
        return true;
    }

    /// <summary>
    /// Leaves PhaseSteps alone, so the build phase goes on with the time it had left. Returns false
    /// if there was no pause to end.
    /// </summary>
    bool Resume(PausedBy by, int index)
    {
        if (!State.Suspended)
            return false;
        State.Suspended = false;
        State.SuspendSteps = 0;
        State.ResumedBy = by;
        State.ResumedByIndex = index;
        Happenings.Add(new Happening(HappeningKind.Resumed, -1, (int)by, index));
        return true;
    }
}
