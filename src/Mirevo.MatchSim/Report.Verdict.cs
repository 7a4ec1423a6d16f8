/*
 * Compares the figures of a finished tally with fixed limits and tells which ones are broken.
 * PrintVerdict picks one set of goals by grade and mode; the Judge methods pass each goal to
 * Expect, which keeps the failed ones in _problems, and the verdict is good when that list stays
 * empty. PrintThirdTiers works apart from this: it reports through Goal.Check and leaves _problems
 * alone.
 */
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

sealed partial class Report
{
    const int LeastThirdTiers = 2;

    /// <summary>
    /// Filled by Expect and not emptied after printing, so one report is meant for one verdict.
    /// </summary>
    readonly List<string> _problems = [];

    /// <summary>
    /// What must hold for the run to be accepted; a seat that plays better or worse than the others is judged by that alone.
    /// </summary>
    /// <returns>Whether it does.</returns>
    public bool PrintVerdict(BotGrade grade)
    {
        // The grade is asked before the mode, so a seat that isn't normal skips the goals of its
        // mode, in a double match too.
        if (grade != BotGrade.Normal)
            JudgeGrade(grade);
        else if (mode.GameMode == GameMode.Double)
            Expect(SuddenEnds <= 10, "the last round puts out more than one team in 10 % of the matches at most");
        else
            JudgeBalance();
        Console.WriteLine(_problems.Count == 0 ? "\nThe balance is fine." : $"\nNot fulfilled:\n  {string.Join("\n  ", _problems)}");
        return _problems.Count == 0;
    }

    /// <summary>Synergies that many give up are worth completing.</summary>
    /// <returns>Whether all third tiers stand often enough.</returns>
    public bool PrintThirdTiers()
    {
        Console.WriteLine($"Third tiers on last boards, in {_matches} matches");
        var isFine = true;
        // Synergies with fewer tiers have no third one to judge. As &= doesn't short-circuit, the
        // check runs for the rest of them even after one has failed.
        foreach (var synergy in content.SynergiesInOrder.Where(synergy => synergy.Tiers.Count == 3))
            isFine &= Goal.Check(ThirdTierOf(synergy) >= LeastThirdTiers,
                $"{synergy.Name}: {ThirdTierOf(synergy):0.0} %, {LeastThirdTiers} or more");
        return isFine;
    }

    /// <summary>
    /// Percent of all last boards, not of those with this synergy: 16 third tiers in 100 matches
    /// are 16 of 800 boards, 2.0 %.
    /// </summary>
    double ThirdTierOf(SynergyRow synergy) => 100.0 * tally.Synergies.Of((synergy.Id, 3)).Count / _players;

    void JudgeGrade(BotGrade grade)
    {
        // The other seven seats share what this seat leaves of the sum, so the difference is their
        // mean place minus its own, and positive means that it ends nearer the top. With an own
        // mean of 3.625 the others have 32.375 / 7 = 4.625, a difference of 1.0.
        var own = tally.FirstSeat.Of(0).Mean;
        // All places together are 36.
        var difference = (36 - own) / 7 - own;
        // Any grade but Strong that gets here has to be worse by a full place, as with an own mean
        // of 5.375 against 4.375.
        Expect(grade == BotGrade.Strong ? difference >= 1 : difference <= -1,
            $"a {grade} player ends a place or more from normal ones, not {difference:0.00}");
    }

    void JudgeBalance()
    {
        // The 5th and 95th percentiles are tested, so the shortest and the longest twentieth of
        // the matches may lie outside.
        Expect(Minutes(5) >= 20 && Minutes(95) <= 30, "nine matches in ten take 20 to 30 minutes");
        Expect(tally.Rounds.Max() <= 41, "no match above 41 rounds");
        Expect(Part(tally.FirstOut, 50) is >= 14 and <= 20, "first elimination in rounds 14 to 20");
        Expect(DrawShare < 1, "draws below 1 %");
        Expect(HomeShare is >= 49 and <= 51, "home wins 49 to 51 %");
        Expect(PerMatch(tally.WinnerStars[3]) >= 0.3, "a winner has 0.3 pieces with three stars or more");
        Expect(ThirdTiers >= 5, "third tiers stand on 5 % of the winners' boards or more");
        Expect(WinsFrom(1, 1) <= 40, $"who leads after round {Tally.JudgedRound} wins 40 % at most, not {WinsFrom(1, 1):0.0}");
        // The four places are taken together; if the standing after that round meant nothing, they
        // would win half of the matches.
        Expect(WinsFrom(5, 8) >= 24, $"places 5 to 8 after round {Tally.JudgedRound} win 24 % or more, not {WinsFrom(5, 8):0.0}");
        foreach (var (plan, place) in tally.Plans)
            Expect(place.Mean is >= 4.0 and <= 4.9, $"plan {plan}: mean place {place.Mean:0.00}, from 4.0 to 4.9");
        foreach (var synergy in content.SynergiesInOrder)
            JudgeSynergy(synergy);
        // A hero is measured against those of the same price, since dearer ones may well end on
        // better boards.
        foreach (var heroes in mode.Heroes.Select(id => content.Characters[id]).GroupBy(hero => hero.Price))
            JudgeHeroes([.. heroes]);
    }

    void JudgeSynergy(SynergyRow synergy)
    {
        var tiers = synergy.Tiers.Select((_, i) => tally.Synergies.Of((synergy.Id, i + 1))).ToArray();
        // The error widens the range on both sides, so a small sample doesn't fail by chance: a
        // mean of 3.9 with an error of 0.15 reaches 4.05 and holds.
        Expect(tiers[0].Mean + tiers[0].Error >= 4.0 && tiers[0].Mean - tiers[0].Error <= 5.0,
            $"{synergy.Name}: first tier's mean place 4.0 to 5.0, not {tiers[0].Mean:0.00}");
        // A lower mean place is better. A tier that nobody reached fails by its count; otherwise
        // the error again helps: 4.30 with an error of 0.10 passes against 4.25 below it.
        for (var i = 1; i < tiers.Length; i++)
            Expect(tiers[i].Count > 0 && tiers[i].Mean - tiers[i].Error < tiers[i - 1].Mean,
                $"{synergy.Name}: tier {i + 1} better than tier {i}");
        if (tiers.Length == 3)
            Expect(ThirdTierOf(synergy) >= LeastThirdTiers, $"{synergy.Name}: third tier on {LeastThirdTiers} % of the last boards or more");
    }

    void JudgeHeroes(CharacterRow[] heroes)
    {
        // Places are added up before the mean is taken, so a hero on many boards weighs more than
        // one on few.
        var mean = heroes.Aggregate(default(Place), (sum, hero) => sum + tally.Heroes.Of(hero.Id)).Mean;
        foreach (var hero in heroes)
        {
            var own = tally.Heroes.Of(hero.Id).Mean;
            Expect(Math.Abs(own - mean) <= 0.6, $"{hero.Name}: mean place {own:0.00}, up to 0.6 from the {mean:0.00} of its price");
            Expect(tally.Bought[hero.Id] > 0, $"{hero.Name}: bought at all");
            Expect(CastsOf(hero.Id) >= 0.8, $"{hero.Name}: uses its skill {CastsOf(hero.Id):0.00} times a fight, less than 0.8");
        }
    }

    /// <summary>
    /// Notes a failure and goes on, so one run shows all the broken goals together.
    /// </summary>
    void Expect(bool holds, string what)
    {
        if (!holds)
            _problems.Add(what);
    }
}
