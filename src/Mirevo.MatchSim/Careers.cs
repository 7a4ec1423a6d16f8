using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>The first matches of new players. Their rivals follow how they fare, so that everybody wins now and then.</summary>
sealed class Careers(MatchContent content, int seed)
{
    const int Matches = 30;

    /// <summary>Wins to aim at in the first matches, in percent.</summary>
    static readonly int[] _aims = [35, 25, 18, 15];

    const int Tolerance = 6, MostLast = 5;

    static readonly (string Name, Care Care, int LeastWins)[] _kinds =
        [("forgets items", Care.None, 10), ("equips", Care.Equips, 15), ("equips and saves", Care.Equips | Care.Saves, 20)];

    /// <summary>Fights more that somebody loses who has just lost none.</summary>
    const double Harder = 2;

    /// <summary>Mean places to aim at for somebody who has played such games before, once a first match was too easy.</summary>
    const double BestOfPractised = 2, WorstOfPractised = 5;

    /// <returns>Whether they are as they should be.</returns>
    public bool Print(int players)
    {
        Console.WriteLine($"The first {Matches} matches of {players} new players of each kind");
        var isFine = CheckFirst(players * 4) & CheckPerfect(players) & CheckPractised(players);
        foreach (var (name, care, leastWins) in _kinds)
        {
            var careers = Play(players, care, Matches);
            var wins = careers.Average(places => 100.0 * places.Count(place => place == 1) / Matches);
            var last = careers.Average(places => 100.0 * places.Zip(places.Skip(1)).Count(pair => pair == (8, 8)) / (Matches - 1));
            isFine &= Goal.Check(wins >= leastWins, $"who {name} wins {wins:0.0} %, {leastWins} or more");
            isFine &= Goal.Check(last <= MostLast, $"who {name} is last twice running in {last:0.0} %, {MostLast} at most");
        }
        return isFine;
    }

    /// <summary>Single matches need more players to tell.</summary>
    bool CheckFirst(int players)
    {
        var careers = Play(players, Care.Equips, _aims.Length);
        var won = _aims.Select((_, match) => 100.0 * careers.Count(places => places[match] == 1) / players).ToArray();
        return Goal.Check(won.Zip(_aims).All(pair => Math.Abs(pair.First - pair.Second) <= Tolerance),
            $"who equips wins {string.Join(", ", won.Select(share => $"{share:0}"))} % of the first matches, near {string.Join(", ", _aims)}");
    }

    /// <summary>Whoever wins every fight of a match meets better rivals next time.</summary>
    bool CheckPerfect(int players)
    {
        var (before, after) = (LostAgainst(content.Rivals.First),
            LostAgainst(content.Rivals.Next(content.Rivals.First, rank: 0, isUnbeaten: true)));
        return Goal.Check(after - before >= Harder,
            $"who knows the game loses {before:0.0} fights, and {after:0.0} after a match without any, {Harder} more at least");

        double LostAgainst(int attention) => Enumerable.Range(seed, players).AsParallel()
            .Average(match => Play(match, "Normal001", rules => new Skilled(rules, BotGrade.Normal), attention).Losses);
    }

    /// <summary>The second match already meets somebody who has won the first one without losing a fight.</summary>
    bool CheckPractised(int players)
    {
        var careers = Play(players, rules => new Practised(rules, 0), matches: 3).Where(results => results[0].Losses == 0).ToArray();
        var places = new[] { 1, 2 }.Select(match => careers.Average(results => results[match].Rank + 1.0)).ToArray();
        return Goal.Check(places.All(place => place is >= BestOfPractised and <= WorstOfPractised),
            $"who has played before and loses no fight of the first match ends at {places[0]:0.0} and {places[1]:0.0} in the next ones, "
            + $"between {BestOfPractised} and {WorstOfPractised}");
    }

    /// <returns>The places of each player, counted from 1.</returns>
    int[][] Play(int players, Care care, int matches) =>
        [.. Play(players, rules => new Newcomer(rules, 0, care), matches)
            .Select(results => results.Select(result => result.Rank + 1).ToArray())];

    /// <returns>How each player's matches ended.</returns>
    ParallelQuery<PlayerState[]> Play(int players, Func<MatchRules, IPerson> invite, int matches) =>
        Enumerable.Range(seed, players).AsParallel().Select(player => Career(player, invite, matches));

    PlayerState[] Career(int player, Func<MatchRules, IPerson> invite, int matches)
    {
        var attention = content.Rivals.First;
        var results = new PlayerState[matches];
        for (var played = 0; played < matches; played++)
        {
            var result = Play(player * Matches + played, played == 0 ? "Normal03" : "Normal001", invite, attention);
            results[played] = result;
            attention = content.Rivals.Next(attention, result.Rank, result.Losses == 0);
        }
        return results;
    }

    PlayerState Play(int match, string mode, Func<MatchRules, IPerson> invite, int attention)
    {
        var rivals = content.Rivals.For(count: 7, attention, rating: 0);
        return PersonGame.Play(content, content.Modes[mode], match,
            rivals.Grades.Select(grade => new Seat { Grade = grade, Attention = rivals.Attention }), invite);
    }
}
