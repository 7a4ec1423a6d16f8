using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>What a new player's first matches are like: the first one can be won, the later ones grow harder.</summary>
static class FirstMatches
{
    const int Counted = 6;
    const int Goal = 20;

    /// <returns>Whether they are as they should be.</returns>
    public static bool Print(MatchContent content, int matches, int seed)
    {
        Console.WriteLine($"A newcomer's matches: share that reaches round {Goal}, mean place, share of wins");
        var results = new List<(double Reached, Place Place)>();
        for (var played = 0; played < Counted; played++)
        {
            var mode = content.Modes[played == 0 ? "Normal03" : "Normal001"];
            var players = Enumerable.Range(0, matches).AsParallel().Select(i => Play(content, mode, seed + i, played)).ToArray();
            var place = players.Aggregate(default(Place), (sum, player) => sum + new Place(1, player.Rank + 1, player.Rank == 0 ? 1 : 0));
            results.Add((100.0 * players.Count(player => player.Rounds >= Goal) / matches, place));
            Console.WriteLine($"  {played + 1}: {results[^1].Reached,5:0.0} %  {place.Mean:0.00}  {100.0 * place.Wins / matches:0.0} %");
        }

        var isKind = results[0].Reached >= 80;
        var growsHarder = results.Zip(results.Skip(1)).All(pair => pair.Second.Place.Mean > pair.First.Place.Mean - 0.2)
            && results[^1].Place.Mean > results[0].Place.Mean + 1;
        if (!isKind) Console.WriteLine($"Not fulfilled: the first match reaches round {Goal} in 80 % or more");
        if (!growsHarder) Console.WriteLine("Not fulfilled: later matches grow harder step by step");
        return isKind && growsHarder;
    }

    static PlayerResult Play(MatchContent content, ModeRules mode, int seed, int played)
    {
        var grades = content.Rivals.Grades(count: 7, played, rating: 0);
        var match = new MatchRules(content, new MatchSetup
        {
            Rules = mode,
            Seed = seed,
            Seats = [new Seat { Uid = "newcomer" }, .. grades.Select(grade => new Seat { Grade = grade })],
            KeepFightLogs = false,
        });
        var newcomer = new Newcomer(match, 0);
        var others = new ComputerPlayers(match);
        while (match.Result is null)
        {
            newcomer.Play();
            others.PlayPhase();
            match.NextPhase();
            match.Happenings.Clear();
        }
        return match.Result.Players[0];
    }
}
