/*
 * Keeps one list of round records per seat, found by the player's index, whose last entry is the
 * one being written. StartRound appends that entry, StartBattle, Fought and EndRound fill it as
 * the round goes on, and Offered and Gold add to it. Hit points, ranks, streaks and standings are
 * taken as the player holds them at the call, so the rules must have updated them before.
 */
namespace Mirevo.BattleCore;

/// <summary>Keeps a record of each player's rounds.</summary>
sealed class Recorder(MatchRules match)
{
    /// <summary>
    /// Each list begins with a blank record, so that Record finds a last entry even before the
    /// first round.
    /// </summary>
    readonly List<RoundRecord>[] _records = [.. match.Setup.Seats.Select(_ => new List<RoundRecord> { new() })];

    public IReadOnlyList<RoundRecord> Of(int player) => _records[player];

    /// <summary>The record of the current round.</summary>
    public RoundRecord Record(PlayerState player) => _records[player.Index][^1];

    public void StartRound(PlayerState player)
    {
        // What happened while the match waited belongs to the first round.
        if (match.State.Round == 1)
            _records[player.Index].Clear();
        _records[player.Index].Add(new RoundRecord
        {
            Round = match.State.Round,
            IsCreepRound = match.State.IsCreepRound,
            HpBefore = player.Hp,
            RankBefore = player.Rank,
            AtRoundStart = StandingOf(player),
            LineupAtRoundStart = [.. player.Lineup],
        });
    }

    public void StartBattle(PlayerState player)
    {
        var record = Record(player);
        record.Opponent = player.Enemy;
        record.AtBattleStart = StandingOf(player);
        // Copied, since the player's own list lives on and may change later.
        record.Lineup = [.. player.Lineup];
        record.Synergies = [.. player.LineupBuffs];
    }

    public void Offered(PlayerState player, int[] ids, bool automatic)
    {
        var record = Record(player);
        record.Offers.AddRange(ids);
        // Automatic offers are listed too, but don't count as refreshes.
        record.Refreshes += automatic ? 0 : 1;
    }

    public void Gold(PlayerState player, int amount, GoldReason reason)
    {
        var record = Record(player);
        var sums = amount > 0 ? record.Income : record.Spending;
        // Both sums hold positive amounts: two changes of −4 for one reason make 8 under Spending.
        sums[reason] = sums.GetValueOrDefault(reason) + Math.Abs(amount);
    }

    public void Fought(PlayerState player, RoundFight fight, int side, FightOutcome outcome)
    {
        var record = Record(player);
        record.IsWinner = outcome.IsWinner;
        record.IsDraw = outcome.IsDraw;
        record.WinStreak = player.WinStreak;
        record.LossStreak = player.LossStreak;
        record.FightSteps = fight.Result.Steps;
        // Side 0 is the home side, so its enemy is the visitor.
        record.EnemyLineup = side == 0 ? fight.Setup.Visitor.Pieces : fight.Setup.Home.Pieces;
        foreach (var unit in fight.Result.Units)
        {
            if (unit.Survived)
                (unit.Side == side ? record.Survivors : record.EnemySurvivors).Add(unit.Id);
            // Survivors are kept for both sides, damage only for the player's own.
            if (unit.Side != side)
                continue;
            record.Damage.Add(new PieceDamage(unit.Id, unit.Handle, unit.Dealt, unit.Taken, unit.Healed, unit.Kills, unit.Casts));
        }
    }

    public void EndRound(PlayerState player)
    {
        var record = Record(player);
        record.HpAfter = player.Hp;
        record.RankAfter = player.Rank;
        record.AtBattleEnd = StandingOf(player);
    }

    static Standing StandingOf(PlayerState player) => new(player.Gold, player.Level, player.Experience);
}
