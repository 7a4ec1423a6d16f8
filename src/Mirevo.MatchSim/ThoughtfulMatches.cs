/*
 * Plays matches with extra habits switched on and checks that the first player's mean place
 * doesn't get too good. Print tries each set of habits on the same seeds, which makes the rows
 * comparable; Try plays them in parallel and sums one Place per match.
 */
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Whether a person gains much by doing what computer players may neglect.</summary>
sealed class ThoughtfulMatches(MatchContent content, ModeRules mode, int seed)
{
    const Habit Everything = Habit.HandsOut | Habit.Stacks | Habit.SellsBench;

    /// <summary>Nobody gains more by it.</summary>
    const double Best = 3.6;

    static readonly (string Name, Habit Habits)[] _habits =
    [
        ("nothing more", Habit.None),
        ("takes items back from the bench", Habit.TakesBack),
        ("hands all items out anew", Habit.HandsOut),
        ("the same, to the strongest", Habit.HandsOut | Habit.Stacks),
        ("sells useless pieces", Habit.SellsBench),
        ("the last two", Everything),
    ];

    /// <returns>Whether the computer players keep up.</returns>
    public bool Print(int matches)
    {
        Console.WriteLine("A normal player who does more than the others: mean place, share of wins");
        var isFine = true;
        // &= calls Try even after a failure, so the table is always complete.
        foreach (var (name, habit) in _habits)
            isFine &= Try(name, habit, matches);
        return isFine;
    }

    bool Try(string name, Habit habit, int matches)
    {
        var place = Enumerable.Range(seed, matches).AsParallel().Select(match => Play(match, habit))
            .Aggregate(default(Place), (sum, one) => sum + one);
        // Fails only when the mean is below the limit by more than two errors: 3.40 with an error
        // of 0.12 gives 3.64 and passes, with 0.05 it gives 3.50 and fails.
        return Goal.Check(place.Mean + 2 * place.Error >= Best, $"{name,-32} {place.Mean:0.00}  {100.0 * place.Wins / matches,4:0.0} %");
    }

    Place Play(int match, Habit habit)
    {
        var rank = Game.Play(content, mode, match, habits: habit).Match.Result!.Players[0].Rank;
        // Rank counts from 0 and places from 1, so rank 0 is place 1 and a win.
        return new Place(1, rank + 1, rank == 0 ? 1 : 0);
    }
}
