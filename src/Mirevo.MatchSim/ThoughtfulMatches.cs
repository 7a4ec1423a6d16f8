using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Whether a person gains much by doing what computer players may neglect.</summary>
sealed class ThoughtfulMatches(MatchContent content, ModeRules mode, int seed)
{
    const Habit Everything = Habit.HandsOut | Habit.Stacks | Habit.SellsBench;

    static readonly (string Name, Habit Habits)[] habits =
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
        foreach (var (name, habit) in habits)
            isFine &= Try(name, habit, BotGrade.Normal, matches, best: 3.6, worst: 8);
        Console.WriteLine("An expert, who tries each line-up before the fight");
        isFine &= Try("among normal ones", Habit.None, BotGrade.Strong, matches, best: 3.3, worst: 3.9);
        // Strong players think thirty times as long.
        return Try("among strong ones", Habit.None, BotGrade.Strong, Math.Max(1, matches / 5), best: 3.8, worst: 4.5, BotGrade.Strong)
            && isFine;
    }

    bool Try(string name, Habit habit, BotGrade own, int matches, double best, double worst, BotGrade rivals = BotGrade.Normal)
    {
        var place = Enumerable.Range(seed, matches).AsParallel().Select(match => Play(match, habit, own, rivals))
            .Aggregate(default(Place), (sum, one) => sum + one);
        var chance = 2 * place.Error;
        var holds = place.Mean + chance >= best && place.Mean - chance <= worst;
        Console.WriteLine($"  {name,-32} {place.Mean:0.00}  {100.0 * place.Wins / matches,4:0.0} %"
            + (holds ? "" : $"  Not fulfilled: {best:0.0} to {worst:0.0}"));
        return holds;
    }

    Place Play(int match, Habit habit, BotGrade own, BotGrade rivals)
    {
        var rank = Game.Play(content, mode, match, grade: own, others: rivals, habits: habit).Match.Result!.Players[0].Rank;
        return new Place(1, rank + 1, rank == 0 ? 1 : 0);
    }
}
