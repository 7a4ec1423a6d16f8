using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>The first matches of new players. Their rivals follow how they fare, so that everybody wins now and then.</summary>
sealed class Careers(MatchContent content, int seed)
{
    const int Matches = 30, Settled = 10;

    /// <summary>Wins to aim at in the first matches, in percent.</summary>
    static readonly int[] aims = [35, 25, 18, 15];

    const int Tolerance = 6;

    static readonly (string Name, Care Care, int LeastWins)[] kinds =
        [("forgets items", Care.None, 10), ("equips", Care.Equips, 15), ("equips and saves", Care.Equips | Care.Saves, 20)];

    /// <returns>Whether they are as they should be.</returns>
    public bool Print(int players)
    {
        Console.WriteLine($"Wins of new players in their first matches, in all {Matches}, and how often somebody is last twice running");
        var isFine = true;
        foreach (var (name, care, leastWins) in kinds)
        {
            var careers = Enumerable.Range(seed, players).AsParallel().Select(player => Play(player, care)).ToArray();
            var first = aims.Select((_, match) => ShareOf(careers, places => places[match] == 1)).ToArray();
            var wins = careers.Average(places => 100.0 * places.Count(place => place == 1) / Matches);
            var last = careers.Average(places => 100.0 * places.Zip(places.Skip(1)).Count(pair => pair == (8, 8)) / (Matches - 1));
            var late = careers.Average(places => places.Skip(Settled).Average());
            Console.WriteLine(
                $"  {name,-18} {string.Join(", ", first.Select(share => $"{share:0}"))} %; {wins:0.0} %; {last:0.0} %; later place {late:0.00}");
            isFine &= Expect(wins >= leastWins, $"who {name} wins {leastWins} % or more");
            isFine &= Expect(last <= 5, $"who {name} is last twice running in 5 % at most");
            if (care == Care.Equips)
                isFine &= Expect(first.Zip(aims).All(pair => Math.Abs(pair.First - pair.Second) <= Tolerance),
                    $"wins near {string.Join(", ", aims)} %");
        }
        return isFine;
    }

    static double ShareOf(int[][] careers, Func<int[], bool> holds) => 100.0 * careers.Count(holds) / careers.Length;

    static bool Expect(bool holds, string what)
    {
        if (!holds)
            Console.WriteLine($"Not fulfilled: {what}");
        return holds;
    }

    /// <returns>The places, counted from 1.</returns>
    int[] Play(int player, Care care)
    {
        var attention = content.Rivals.First;
        var places = new int[Matches];
        for (var played = 0; played < Matches; played++)
        {
            var result = Play(player * Matches + played, played == 0, care, attention);
            places[played] = result.Rank + 1;
            attention = content.Rivals.Next(attention, result.Rank, result.Losses == 0);
        }
        return places;
    }

    /// <summary>Plays until the newcomer's place is certain.</summary>
    PlayerState Play(int match, bool isFirst, Care care, int attention)
    {
        var rivals = content.Rivals.For(count: 7, attention, rating: 0);
        var rules = new MatchRules(content, new MatchSetup
        {
            Rules = content.Modes[isFirst ? "Normal03" : "Normal001"],
            Seed = match,
            Seats = [new Seat { Uid = "newcomer" }, .. rivals.Grades.Select(grade => new Seat { Grade = grade, Attention = rivals.Attention })],
            KeepFightLogs = false,
        });
        var (newcomer, others) = (new Newcomer(rules, 0, care), new ComputerPlayers(rules));
        while (rules.Result is null && !rules.State.Players[0].IsDead)
        {
            newcomer.Play();
            others.PlayPhase();
            rules.NextPhase();
            rules.Happenings.Clear();
        }
        return rules.State.Players[0];
    }
}
