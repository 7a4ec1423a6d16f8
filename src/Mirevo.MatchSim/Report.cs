/*
 * Turns the counts of a tally into shares, means and percentiles and prints them as console
 * tables. The table methods only read, so their order matters just for the output; the small
 * members at the end do the arithmetic, and the verdict uses them too. The tally must be complete
 * and hold at least one match before the report is made, because the numbers of matches and
 * players are fixed then and percentiles of an empty list throw.
 */
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints a tally as tables.</summary>
sealed partial class Report(Tally tally, MatchContent content, ModeRules mode)
{
    readonly int _matches = tally.Rounds.Count;
    /// <summary>
    /// Eight players to a match, each with one last board; this is the divisor for shares of
    /// boards, while _matches serves for shares of matches.
    /// </summary>
    readonly int _players = tally.Rounds.Count * 8;

    public void PrintMatches()
    {
        Line("matches", $"{_matches}");
        Line("rounds", $"median {Part(tally.Rounds, 50)}; 90 % from {Part(tally.Rounds, 5)} to {Part(tally.Rounds, 95)}");
        Line("minutes", $"median {Minutes(50):0.0}; 90 % from {Minutes(5):0.0} to {Minutes(95):0.0}");
        Line("longest", $"{tally.Rounds.Max()}");
        Line("first out", $"median round {Part(tally.FirstOut, 50)}");
        // A match that ended before the round adds nobody but still counts in the divisor, so the
        // figure also falls as matches finish.
        Line("alive", string.Join(", ", new[] { 16, 20, 24, 28 }.Select(round => $"{PerMatch(tally.Alive[round]):0.0} in round {round}")));
        Line("fights", $"median {Seconds(50):0.0} s; 80 % from {Seconds(10):0.0} to {Seconds(90):0.0} s");
        Line("draws", $"{DrawShare:0.00} %");
        Line("home wins", $"{HomeShare:0.0} %");
        Line("winner", $"level {PerMatch(tally.WinnerLevels):0.0}");
        Line("its pieces", $"{PerMatch(tally.WinnerStars[2]):0.0} with two stars, {PerMatch(tally.WinnerStars[3]):0.00} with three");
        Line("third tiers", $"on {ThirdTiers:0.0} % of the winners' boards");
        Line("who wins",
            $"of the places after round {Tally.JudgedRound}: {string.Join(", ", Enumerable.Range(1, 8).Select(place => $"{WinsFrom(place, place):0} %"))}");
        Line("sudden ends", $"{SuddenEnds:0.0} %");
        Line("first seat", $"mean place {tally.FirstSeat.Of(0).Mean:0.00}");
        // The rounds come from CreepFights itself, which is also the divisor in CreepShare.
        Line("creeps won", string.Join(", ", tally.CreepFights.Things.Select(round => $"{round}: {CreepShare(round):0} %")));
    }

    public void PrintPlans()
    {
        Console.WriteLine("\nPlans: share of players, mean place, share of wins, pieces with three stars");
        // The last column is pieces for each player of the plan: 20 pieces among 80 players give
        // 0.25.
        foreach (var (plan, place) in tally.Plans)
            Console.WriteLine($"  {plan,-12} {place.Describe(_players)}  {(double)tally.PlanStars[plan] / place.Count:0.00}");
    }

    public void PrintSynergies()
    {
        Console.WriteLine("\nSynergies on the last board, by tier: share of boards, mean place, share of wins");
        foreach (var synergy in content.SynergiesInOrder)
        {
            var tiers = Enumerable.Range(1, synergy.Tiers.Count).Select(tier => tally.Synergies.Of((synergy.Id, tier)).Describe(_players));
            Console.WriteLine($"  {synergy.Name,-12} {string.Join("  |  ", tiers)}");
        }
    }

    public void PrintHeroes()
    {
        Console.WriteLine("\nHeroes on the last board, and how often one was bought in a match and used its skill in a fight");
        foreach (var hero in mode.Heroes.Select(id => content.Characters[id]).OrderBy(hero => hero.Price).ThenBy(hero => hero.Id))
        {
            // Purchases of all eight players together, for one match.
            var bought = PerMatch(tally.Bought[hero.Id]);
            Console.WriteLine(
                $"  {hero.Price} {hero.Name,-14} {tally.Heroes.Of(hero.Id).Describe(_players)}   {bought,5:0.00}  {CastsOf(hero.Id):0.00}");
        }
    }

    public void PrintItems()
    {
        Console.WriteLine("\nItems on the last board");
        foreach (var (id, place) in tally.Items)
            Console.WriteLine($"  {content.Equipment[id].Name,-18} {place.Describe(_players)}");
    }

    /// <summary>
    /// The divisor is at least 1, so a hero that never fought gets 0 instead of a division by zero,
    /// and then misses the verdict's 0.8.
    /// </summary>
    double CastsOf(int hero) => (double)tally.Casts[hero] / Math.Max(1, tally.Fought[hero]);

    double SuddenEnds => 100.0 * tally.FellTogether / _matches;

    double ThirdTiers => 100.0 * tally.WinnersWithThirdTier / _matches;

    /// <summary>
    /// Both ends are included: 5 and 8 give places 5, 6, 7 and 8. Matches that ended before the
    /// judged round have no entry but stay in the divisor, so all eight places may add up to less
    /// than 100 %.
    /// </summary>
    double WinsFrom(int first, int last) =>
        100.0 * Enumerable.Range(first, last - first + 1).Sum(place => tally.WinnersBefore[place]) / _matches;

    /// <summary>
    /// The tally enters a fight only from its home side, which keeps it from counting twice, and
    /// leaves out creeps and mirror fights.
    /// </summary>
    double DrawShare => 100.0 * tally.Fights["draw"] / tally.Fights.Total;

    /// <summary>
    /// Draws are left out of the divisor: 49 home wins, 49 visitor wins and 2 draws make 50 %.
    /// </summary>
    double HomeShare => 100.0 * tally.Fights["home"] / (tally.Fights["home"] + tally.Fights["visitor"]);

    double CreepShare(int round) => 100.0 * tally.CreepWins[round] / tally.CreepFights[round];

    /// <summary>
    /// Takes a value from the sorted list without interpolating. Of 20 values, 50 gives index 10,
    /// the eleventh smallest, and 95 gives index 19, the largest; the upper bound keeps 100 inside
    /// the list.
    /// </summary>
    static int Part(List<int> values, int percent) => values.Order().ElementAt(Math.Min(values.Count - 1, values.Count * percent / 100));

    static void Line(string name, string text) => Console.WriteLine($"{name,-12} {text}");

    double Seconds(int percent) => MatchClock.SecondsOf(Part(tally.FightSteps, percent));

    /// <summary>
    /// Dividing by 60.0 keeps the fraction: 1530 seconds are 25.5 minutes.
    /// </summary>
    double Minutes(int percent) => Part(tally.Seconds, percent) / 60.0;

    double PerMatch(int count) => (double)count / _matches;
}
