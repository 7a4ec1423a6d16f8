using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>How far somebody gets who plays really well, and what strong rivals are worth.</summary>
sealed class ExpertMatches(MatchContent content, ModeRules mode, int seed)
{
    /// <returns>Whether both kinds of rivals can be beaten, the strong ones less easily.</returns>
    public bool Print(int matches)
    {
        Console.WriteLine("Mean places of an expert, who tries each line-up before the fight, and of a strong rival");
        var isFine = Check("an expert among normal rivals", matches, best: 3.3, worst: 3.9, match => Play(match, BotGrade.Normal));
        isFine &= Check("an expert among strong rivals", matches / 2, best: 3.8, worst: 4.5, match => Play(match, BotGrade.Strong));
        return Check("a strong rival among normal ones", matches, best: 3, worst: 3.7,
            match => Game.Play(content, mode, match, grade: BotGrade.Strong).Match.Result!.Players[0].Rank) && isFine;
    }

    int Play(int match, BotGrade rivals) =>
        PersonGame.Play(content, mode, match, Enumerable.Range(0, 7).Select(_ => new Seat { Grade = rivals }),
            rules => new Skilled(rules, BotGrade.Strong)).Rank;

    /// <summary>Fails only if chance can't explain it.</summary>
    bool Check(string who, int matches, double best, double worst, Func<int, int> play)
    {
        var place = Enumerable.Range(seed, matches).AsParallel().Select(match => new Place(1, play(match) + 1, 0))
            .Aggregate(default(Place), (sum, one) => sum + one);
        var chance = 2 * place.Error;
        return Goal.Check(place.Mean + chance >= best && place.Mean - chance <= worst,
            $"{who}: {place.Mean:0.00} (give or take {chance:0.00}), from {best:0.0} to {worst:0.0}");
    }
}
