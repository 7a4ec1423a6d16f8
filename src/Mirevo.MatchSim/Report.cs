using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints a tally as tables.</summary>
static class Report
{
    public static void Print(Tally tally, MatchContent content, Options options)
    {
        var seconds = tally.FightSteps.Select(steps => steps * MatchClock.StepSeconds).Order().ToArray();
        var matches = tally.Rounds.Count;
        Line("matches", $"{matches}");
        Line("rounds", $"median {Share(tally.Rounds, 50)}; 90 % from {Share(tally.Rounds, 5)} to {Share(tally.Rounds, 95)}; longest {tally.Rounds.Max()}");
        Line("first out", $"median round {Share(tally.FirstOut, 50)}");
        Line("alive", string.Join(", ", new[] { 16, 20, 24, 28 }.Where(tally.Alive.ContainsKey).Select(round =>
            $"{(double)tally.Alive[round].Alive / matches:0.0} in round {round}")));
        Line("fights", $"median {seconds[seconds.Length / 2]:0.0} s; 80 % from {seconds[seconds.Length / 10]:0.0} to {seconds[seconds.Length * 9 / 10]:0.0} s");
        Line("draws", $"{100.0 * tally.Draws / tally.Fights:0.00} %");
        Line("home wins", $"{50 + 50.0 * tally.HomeWins / tally.Fights:0.0} %");
        Line("winner", $"level {(double)tally.Winners.Level / matches:0.0}; {(double)tally.Winners.TwoStars / matches:0.0} pieces with two stars, "
            + $"{(double)tally.Winners.ThreeStars / matches:0.00} with three");
        Line("creeps won", string.Join(", ", tally.Creeps.Select(creeps => $"{creeps.Key}: {100.0 * creeps.Value.Won / creeps.Value.Fought:0} %")));

        Console.WriteLine("\nSynergies on the last board: share of boards, mean place, share of wins");
        foreach (var synergy in content.SynergiesInOrder)
        {
            var tiers = Enumerable.Range(1, synergy.Tiers.Count).Select(tier => Cell(tally.Synergies.GetValueOrDefault((synergy.Id, tier)), matches));
            Console.WriteLine($"  {synergy.Name,-12} {string.Join("  |  ", tiers)}");
        }
        if (options.Heroes)
        {
            Console.WriteLine("\nHeroes on the last board; times bought per match");
            foreach (var id in content.Modes[options.Mode].Heroes.OrderBy(id => content.Characters[id].Price).ThenBy(id => id))
            {
                var row = content.Characters[id];
                Console.WriteLine($"  {row.Price} {row.Name,-14} {Cell(tally.Heroes.GetValueOrDefault(id), matches)}   bought {(double)tally.Bought.GetValueOrDefault(id) / matches:0.00}");
            }
        }
        if (options.Items)
        {
            Console.WriteLine("\nItems on the last board");
            foreach (var (id, places) in tally.Items) Console.WriteLine($"  {content.Equipment[id].Name,-18} {Cell(places, matches)}");
        }
        Problems(tally, content, options);
    }

    /// <summary>What the balance must hold to be accepted.</summary>
    static void Problems(Tally tally, MatchContent content, Options options)
    {
        var problems = new List<string>();
        Expect(Share(tally.Rounds, 50) is >= 24 and <= 32, "median length 24 to 32 rounds");
        Expect(tally.Rounds.Max() <= 41, "no match above 41 rounds");
        Expect(Share(tally.FirstOut, 50) is >= 14 and <= 20, "first elimination in rounds 14 to 20");
        Expect(tally.Draws < tally.Fights / 100.0, "draws below 1 %");
        Expect(Math.Abs(tally.HomeWins) <= tally.Fights * 0.04, "home wins 48 to 52 %");
        foreach (var synergy in content.SynergiesInOrder)
            Expect(tally.Synergies.GetValueOrDefault((synergy.Id, 1)).Mean is >= 3.8 and <= 4.8, $"{synergy.Name}: first tier's mean place 3.8 to 4.8");
        foreach (var id in content.Modes[options.Mode].Heroes)
        {
            Expect(tally.Heroes.GetValueOrDefault(id).Mean <= 5.7, $"{content.Characters[id].Name}: mean place up to 5.7");
            Expect(tally.Bought.ContainsKey(id), $"{content.Characters[id].Name}: bought at all");
        }
        Console.WriteLine(problems.Count == 0 ? "\nThe balance is fine." : $"\nNot fulfilled:\n  {string.Join("\n  ", problems)}");

        void Expect(bool holds, string what)
        {
            if (!holds) problems.Add(what);
        }
    }

    static string Cell(Places places, int matches) => $"{100.0 * places.Count / matches / 8,5:0.0} %  {places.Mean:0.00}  {places.WinShare,4:0.0} %";

    static int Share(List<int> values, int percent) => values.Order().ElementAt(Math.Min(values.Count - 1, values.Count * percent / 100));

    static void Line(string name, string text) => Console.WriteLine($"{name,-12} {text}");
}
