using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints a tally as tables.</summary>
sealed class Report(Tally tally, MatchContent content, ModeRules mode)
{
    readonly int matches = tally.Rounds.Count;
    readonly int players = tally.Rounds.Count * 8;

    public void PrintMatches()
    {
        Line("matches", $"{matches}");
        Line("rounds", $"median {Part(tally.Rounds, 50)}; 90 % from {Part(tally.Rounds, 5)} to {Part(tally.Rounds, 95)}");
        Line("longest", $"{tally.Rounds.Max()}");
        Line("first out", $"median round {Part(tally.FirstOut, 50)}");
        Line("alive", string.Join(", ", new[] { 16, 20, 24, 28 }.Select(round => $"{PerMatch(tally.Alive[round]):0.0} in round {round}")));
        Line("fights", $"median {Seconds(50):0.0} s; 80 % from {Seconds(10):0.0} to {Seconds(90):0.0} s");
        Line("draws", $"{DrawShare:0.00} %");
        Line("home wins", $"{HomeShare:0.0} %");
        Line("winner", $"level {PerMatch(tally.WinnerLevels):0.0}");
        Line("its pieces", $"{PerMatch(tally.WinnerStars[2]):0.0} with two stars, {PerMatch(tally.WinnerStars[3]):0.00} with three");
        Line("creeps won", string.Join(", ", tally.CreepFights.Things.Select(round => $"{round}: {CreepShare(round):0} %")));
    }

    public void PrintSynergies()
    {
        Console.WriteLine("\nSynergies on the last board, by tier: share of boards, mean place, share of wins");
        foreach (var synergy in content.SynergiesInOrder)
        {
            var tiers = Enumerable.Range(1, synergy.Tiers.Count).Select(tier => tally.Synergies.Of((synergy.Id, tier)).Describe(players));
            Console.WriteLine($"  {synergy.Name,-12} {string.Join("  |  ", tiers)}");
        }
    }

    public void PrintHeroes()
    {
        Console.WriteLine("\nHeroes on the last board, and how often one was bought in a match and used its skill in a fight");
        foreach (var hero in mode.Heroes.Select(id => content.Characters[id]).OrderBy(hero => hero.Price).ThenBy(hero => hero.Id))
        {
            var bought = PerMatch(tally.Bought[hero.Id]);
            var casts = (double)tally.Casts[hero.Id] / Math.Max(1, tally.Fought[hero.Id]);
            Console.WriteLine($"  {hero.Price} {hero.Name,-14} {tally.Heroes.Of(hero.Id).Describe(players)}   {bought,5:0.00}  {casts:0.00}");
        }
    }

    public void PrintItems()
    {
        Console.WriteLine("\nItems on the last board");
        foreach (var (id, place) in tally.Items) Console.WriteLine($"  {content.Equipment[id].Name,-18} {place.Describe(players)}");
    }

    /// <summary>What the balance must hold to be accepted.</summary>
    public void PrintVerdict()
    {
        var problems = new List<string>();
        Expect(Part(tally.Rounds, 50) is >= 24 and <= 32, "median length 24 to 32 rounds");
        Expect(tally.Rounds.Max() <= 41, "no match above 41 rounds");
        Expect(Part(tally.FirstOut, 50) is >= 14 and <= 20, "first elimination in rounds 14 to 20");
        Expect(DrawShare < 1, "draws below 1 %");
        Expect(HomeShare is >= 48 and <= 52, "home wins 48 to 52 %");
        foreach (var synergy in content.SynergiesInOrder)
            Expect(tally.Synergies.Of((synergy.Id, 1)).Mean is >= 3.8 and <= 4.8, $"{synergy.Name}: first tier's mean place 3.8 to 4.8");
        foreach (var hero in mode.Heroes.Select(id => content.Characters[id]))
        {
            Expect(tally.Heroes.Of(hero.Id).Mean <= 5.7, $"{hero.Name}: mean place up to 5.7");
            Expect(tally.Bought[hero.Id] > 0, $"{hero.Name}: bought at all");
        }
        Console.WriteLine(problems.Count == 0 ? "\nThe balance is fine." : $"\nNot fulfilled:\n  {string.Join("\n  ", problems)}");

        void Expect(bool holds, string what)
        {
            if (!holds) problems.Add(what);
        }
    }

    double DrawShare => 100.0 * tally.Fights["draw"] / tally.Fights.Total;

    double HomeShare => 100.0 * tally.Fights["home"] / (tally.Fights["home"] + tally.Fights["visitor"]);

    double CreepShare(int round) => 100.0 * tally.CreepWins[round] / tally.CreepFights[round];

    static int Part(List<int> values, int percent) => values.Order().ElementAt(Math.Min(values.Count - 1, values.Count * percent / 100));

    static void Line(string name, string text) => Console.WriteLine($"{name,-12} {text}");

    double Seconds(int percent) => MatchClock.SecondsOf(Part(tally.FightSteps, percent));

    double PerMatch(int count) => (double)count / matches;
}
