/*
 * Runs the fights of a round in three stages that share the list of fights. Decide copies each
 * living player's board into a line-up, computes the fights to their end at once and stores the
 * results. Begin then lays out the drops, and Settle, called with the number of steps shown so
 * far, turns finished fights into outcomes, streaks, gold and wounds. Begin has to come before
 * Settle, because outcomes copy the drops it filled in. Forget empties the list, as the next
 * Decide also does.
 */
namespace Mirevo.BattleCore;

/// <summary>
/// The fights of a round. They are decided when the line-ups are frozen; what they mean for the players stays secret until the
/// clients have seen each fight end.
/// </summary>
sealed class BattleRules(MatchRules match)
{
    /// <summary>
    /// The limit is inclusive: ending a streak of 4 pays, ending one of 3 does not.
    /// </summary>
    const int StreakWorthBreaking = 4;

    /// <summary>
    /// One log serves all fights in turn, so Fight must finish it into bytes before the next fight
    /// is run.
    /// </summary>
    readonly FightLog _log = new();
    readonly List<RoundFight> _fights = [];

    MatchState State => match.State;

    /// <summary>Freezes the line-ups and decides all fights.</summary>
    public void Decide()
    {
        _fights.Clear();
        // All line-ups are frozen before the first fight is computed, since a fight also reads the
        // enemy's line-up, which would otherwise still be that of an earlier round.
        foreach (var player in State.Players)
            if (!player.IsDead)
                SetLineup(player);
        foreach (var player in State.Players)
        {
            if (player.IsDead)
                continue;
            // A creep round gives each living player a fight. Otherwise a pair is entered once, by
            // its home player, while a player who meets a mere copy enters a fight of their own.
            if (State.IsCreepRound)
                _fights.Add(AgainstCreeps(player));
            else if (player.Enemy >= 0 && (player.IsHome || player.IsMirrorEnemy))
                _fights.Add(AgainstPlayer(player));
        }
        // Max throws on an empty list, hence the separate zero.
        State.LongestFight = _fights.Count == 0 ? 0 : _fights.Max(fight => fight.Result.Steps);
    }

    /// <summary>Clears the ground and lays out what will be dropped in this round.</summary>
    public void Begin()
    {
        foreach (var player in State.Players)
            if (!player.IsDead)
                match.Items.Sweep(player);
        foreach (var fight in _fights)
        {
            fight.Drops[0].AddRange(fight.Visitor is null
                ? match.Drops.FromCreeps(fight.Home, fight.Result)
                : match.Drops.FromKills(fight.Home, 0, fight));
            // The visitor of a mirror fight gets no drops from it, as that side is never settled.
            if (fight is { Visitor: { } visitor, IsMirror: false })
                fight.Drops[1].AddRange(match.Drops.FromKills(visitor, 1, fight));
        }
    }

    /// <summary>Settles the fights whose last step has been shown.</summary>
    public void Settle(int steps)
    {
        // May be called repeatedly with a growing step count: IsSettled keeps a fight from being
        // counted twice, and fights longer than the given steps wait for a later call.
        foreach (var fight in _fights)
        {
            if (fight.IsSettled || fight.Result.Steps > steps)
                continue;
            fight.IsSettled = true;
            if (fight.Visitor is null)
                SettleCreeps(fight);
            else
                SettlePlayers(fight, fight.Visitor);
        }
    }

    public void Forget() => _fights.Clear();

    /// <summary>
    /// Gives empty memory when no stored fight concerns the player.
    /// </summary>
    public ReadOnlyMemory<byte> LogOf(int player) => _fights.Find(fight => fight.Concerns(State.Players[player]))?.Log ?? default;

    void SetLineup(PlayerState player)
    {
        match.Teams.CopyItems(player);
        player.Lineup.Clear();
        // Board cells are stored row by row, 8 to a row: index 19 is column 3, row 2. The items
        // are copied, so that later changes to the piece's own list do not reach the line-up.
        for (var i = 0; i < player.Board.Length; i++)
            if (player.Board[i] is { } piece)
                player.Lineup.Add(new LineupPiece(piece.Id, piece.Handle, i % 8, i / 8, [.. piece.Items], piece.IsShadow, piece.Training));

        // Synergies are counted from the line-up just filled, so this has to follow the loop.
        player.LineupBuffs.Clear();
        player.LineupBuffs.AddRange(RuleFunctions.Active(match.Content, match.SynergiesOf(player.Lineup.Select(piece => piece.Id))));
        match.Gifts.Freeze(player);
    }

    RoundFight AgainstCreeps(PlayerState player)
    {
        // Creeps carry handle 0 and belong to player −1. They stand on side 1, which makes the
        // player side 0.
        var creeps = State.Creeps.Select(creep => new LineupPiece(creep.Id, 0, creep.X, creep.Y, [])).ToArray();
        return Fight(player, null, false, new FightSide(-1, creeps, []));
    }

    RoundFight AgainstPlayer(PlayerState player)
    {
        var enemy = State.Players[player.Enemy];
        return Fight(player, enemy, player.IsMirrorEnemy, SideOf(enemy));
    }

    /// <summary>
    /// Copies both lists, because the next SetLineup clears and refills the player's own.
    /// </summary>
    static FightSide SideOf(PlayerState player) => new(player.Index, [.. player.Lineup], [.. player.LineupBuffs]);

    RoundFight Fight(PlayerState home, PlayerState? visitor, bool isMirror, FightSide other)
    {
        // The seed comes from the match seed, the round and the home player, so it can be derived
        // again for the same fight.
        var setup = new FightSetup
        {
            Home = SideOf(home),
            Visitor = other,
            Seed = new RandomStream(State.Seed, RandomUse.Fight, State.Round, home.Index).NextBits(),
            LongestTime = match.Mode.LongestBattle,
            Kinships = State.Kinships.Count > 0 ? State.Kinships : null,
            ManaFactor = State.Mode == GameMode.EternalWell ? 2 : 1,
        };
        // What a fight leaves behind is known only after it, but its log must tell from the start.
        if (visitor is not null && State.Mode == GameMode.Legend)
            setup = setup with { DropNumbers = match.Drops.NumberKills(home, BattleCore.Fight.Run(match.Content, setup)) };
        var keeps = match.Setup.KeepFightLogs;
        var result = BattleCore.Fight.Run(match.Content, setup, keeps ? _log : null);
        var (left, right) = (result.Survivors(0).Count(), result.Survivors(1).Count());
        // Without logs the bytes stay empty and the hash is 0, which an outcome reads as no
        // digest.
        var bytes = keeps ? _log.Finish(new FightHeader(State.Round, home.Index, other.Player, result.Steps, left, right)) : [];
        return new RoundFight
        {
            Home = home,
            Visitor = visitor,
            IsMirror = isMirror,
            Setup = setup,
            Result = result,
            Log = bytes,
            Hash = keeps ? FightLog.Hash(bytes) : 0,
        };
    }

    void SettleCreeps(RoundFight fight)
    {
        // Anything but a win of side 0 counts as a loss here, even when there is no winner. The
        // damage is passed on whole, without the halving that a time-out brings between players.
        Conclude(fight, fight.Home, 0, fight.Result.Winner == 0, isDraw: false, DamageBy(fight, 1));
    }

    /// <summary>
    /// The side given is the one that deals the damage, through its survivors.
    /// </summary>
    LossDamage DamageBy(RoundFight fight, int side) =>
        RuleFunctions.DamageOf(match.Content, fight.Result.Survivors(side).Select(unit => unit.Id), State.Round);

    void SettlePlayers(RoundFight fight, PlayerState visitor)
    {
        var winner = fight.Result.Winner;
        // Home is settled before the visitor, and BreakStreak has to cope with that order. In a
        // mirror fight only home is settled.
        for (var side = 0; side < (fight.IsMirror ? 1 : 2); side++)
        {
            // With winner 1, home takes the damage of side 1 and the visitor none. With a negative
            // winner, a draw, both sides take damage. A time-out halves the pieces' part, rounding
            // down, so 7 becomes 3.
            var damage = winner == side ? default : DamageBy(fight, 1 - side);
            if (fight.Result.IsTimeOut)
                damage = new LossDamage(damage.Pieces / 2, 0);
            var player = side == 0 ? fight.Home : visitor;
            Conclude(fight, player, side, winner == side, winner < 0, SynergyGifts.Spare(player, damage));
            if (winner == side)
                match.Gifts.Train(player);
        }
    }

    void Conclude(RoundFight fight, PlayerState player, int side, bool isWinner, bool isDraw, LossDamage damage)
    {
        var enemy = side == 0 ? fight.Visitor : fight.Home;
        if (player.IsDead) // has given up, and only the pieces fought on
            (isWinner, isDraw) = (false, false);
        var outcome = new FightOutcome
        {
            Round = State.Round,
            Opponent = enemy?.Index ?? -1,
            IsWinner = isWinner,
            IsDraw = isDraw,
            IsCreepRound = enemy is null,
            IsMirror = fight.IsMirror,
            IsHome = side == 0,
            Damage = damage.Total,
            CreepDamage = damage.Creeps,
            OwnSurvivors = fight.Result.Survivors(side).Count(),
            EnemySurvivors = fight.Result.Survivors(1 - side).Count(),
            Hash = fight.Hash,
        };
        player.Outcomes.Add(outcome);
        // A win and a draw never come together, so exactly one of the three counters grows.
        player.Wins += isWinner ? 1 : 0;
        player.Draws += isDraw ? 1 : 0;
        player.Losses += isWinner || isDraw ? 0 : 1;
        outcome.Drops.AddRange(fight.Drops[side]);
        // Creep rounds leave streaks as they are. Mirror fights count towards the player's own
        // streak but cannot break that of the copied player.
        if (enemy is not null)
        {
            if (isWinner && !fight.IsMirror)
                BreakStreak(player, enemy);
            CountStreak(player, isWinner, isDraw);
        }
        match.Recorder.Fought(player, fight, side, outcome);
        match.Tell(HappeningKind.FightEnded, player);
        // Two of the last three teams would often fall together, one of them to a mere copy.
        match.Standings.Wound(player, damage.Total, leastLeft: fight.IsMirror && State.Mode == GameMode.Double ? 1 : int.MinValue);
    }

    void BreakStreak(PlayerState player, PlayerState enemy)
    {
        // The loser's side may be settled first; its broken streak is then kept in the field for it.
        var length = Math.Max(enemy.WinStreak, enemy.Outcomes.Count == State.Round ? enemy.BrokenWinStreak : 0);
        if (length < StreakWorthBreaking)
            return;
        player.BrokenStreaks.Add(new BrokenStreak(player.Index, enemy.Index, length, 1, State.Round));
        match.Purse.Change(player, 1, GoldReason.BrokenStreak);
    }

    /// <summary>
    /// A draw ends both streaks. BrokenWinStreak is rewritten at each call, so it tells only of the
    /// latest fight: after 5 wins, a first loss sets it to 5 and a second to 0.
    /// </summary>
    static void CountStreak(PlayerState player, bool isWinner, bool isDraw)
    {
        player.BrokenWinStreak = isWinner ? 0 : player.WinStreak;
        player.WinStreak = isWinner ? player.WinStreak + 1 : 0;
        player.LossStreak = isWinner || isDraw ? 0 : player.LossStreak + 1;
    }
}
