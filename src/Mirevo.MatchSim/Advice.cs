using System.Diagnostics;
using System.Globalization;
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Writes the line-ups that the game recommends: one for each synergy with which one wins more often than not.</summary>
static class Advice
{
    /// <summary>Fewer matches find only some of the line-ups that win.</summary>
    public const int Enough = 8000;

    /// <summary>Less is no advice.</summary>
    const double Least = .52;

    /// <summary>Line-ups with so many common heroes are the same.</summary>
    const int Same = 6;

    /// <summary>The lesson that each of them belongs to, in the lobby server's list.</summary>
    const int FilmOfSynergies = 2;

    /// <summary>Share of fights by which rounds, and gold by which heroes, are told apart.</summary>
    const double Clear = .04, Cheap = 2.2, Dear = 2.9;

    /// <param name="tables">Folder of the game's tables.</param>
    /// <returns>False if there were too few matches to replace the line-ups that are there.</returns>
    public static bool Write(MatchContent content, ModeRules mode, int matches, int seed, string tables)
    {
        var clock = Stopwatch.StartNew();
        var search = new LineUpSearch(content, mode, matches, seed);
        var advice = new List<FoundLineUp>();
        foreach (var found in content.SynergiesInOrder.AsParallel().Select(search.Around).OfType<FoundLineUp>()
            .OrderByDescending(static found => found.Won))
            if (found.Won >= Least && advice.TrueForAll(other => other.Heroes.Intersect(found.Heroes).Count() < Same))
                advice.Add(found);
        foreach (var found in advice)
            Console.WriteLine(
                $"{found.Won,4:0 %}  {found.Synergy.Name,-12} {string.Join(", ", found.Heroes.Select(static hero => hero.Name))}");
        Console.WriteLine($"{advice.Count} line-ups from {matches} matches in {clock.Elapsed.TotalSeconds:0} s");
        if (matches < Enough)
        {
            Console.Error.WriteLine($"They don't replace those in {tables}: so few matches miss most of them. Use --matches {Enough}.");
            return false;
        }
        File.WriteAllText(Path.Combine(tables, "genreinfo.json"), Rows(advice.Select(Genre)));
        File.WriteAllText(Path.Combine(tables, "lineupinfo.json"), Rows(advice.Select(static found =>
            $$"""{"RaceId": {{found.Synergy.Id}}, "Icon": "genre_{{found.Synergy.Id}}", "Weight": {{found.Won * 100:0}}, "Modes": [0, 1, 2, 3, 5, 6, 8, 9]}""")));
        Console.WriteLine($"They are written to {tables}.");
        return true;
    }

    static string Rows(IEnumerable<string> rows) => $"[\n {string.Join(",\n ", rows)}\n]\n";

    static string Genre(FoundLineUp found, int index)
    {
        var name = $"Synergy_Name_{found.Synergy.Id}";
        var substitutes = string.Join(", ",
            found.Substitutes.Select(static pair => $$"""{"Left": "{{Models([pair.Hero])}}", "Right": "{{Models([pair.Other])}}"}"""));
        return string.Create(CultureInfo.InvariantCulture, $$"""
            {"RaceId": {{found.Synergy.Id}}, "Id": {{index + 1}}, "Name": "{{name}}", "Desc": "{{(found.Synergy.IsRace ? "Lineup_Race" : "Lineup_Class")}}", "Difficulty": {{Difficulty(found)}}, "ChessList": "{{Models(found.Heroes)}}", "AdvantageList": "{{string.Join('|', Strengths(found))}}", "WeaknessList": "{{string.Join('|', Weaknesses(found))}}", "PriorChessList": "{{Models(found.Priority)}}", "StandbyChessList": [{{substitutes}}], "ShareName": "{{name}}", "Modes": [0, 1], "VideoId": {{FilmOfSynergies}}}
            """);
    }

    /// <summary>In half stars: dear heroes come late, and seldom three times.</summary>
    static double Difficulty(FoundLineUp found) => Math.Clamp(Math.Round((found.MeanPrice - 1) * 4) / 2, 1, 5);

    static IEnumerable<string> Strengths(FoundLineUp found)
    {
        if (found.Early > found.Late + Clear)
            yield return "Lineup_Strong_Early";
        if (found.Late > found.Early + Clear)
            yield return "Lineup_Strong_Late";
        if (found.MeanPrice < Cheap)
            yield return "Lineup_Strong_Cheap";
        if (found.Synergy.TierOf(found.Heroes.Count(hero => hero.Kinship.Has(found.Synergy.Id))) == found.Synergy.Tiers.Count)
            yield return "Lineup_Strong_Tier";
        if (Math.Abs(found.Early - found.Late) <= Clear)
            yield return "Lineup_Strong_Steady";
    }

    static IEnumerable<string> Weaknesses(FoundLineUp found)
    {
        if (found.Early > found.Late + Clear)
            yield return "Lineup_Weak_Late";
        if (found.Late > found.Early + Clear)
            yield return "Lineup_Weak_Early";
        if (found.MeanPrice > Dear)
            yield return "Lineup_Weak_Dear";
    }

    /// <summary>Numbers by which the game's tables know heroes with one star.</summary>
    static string Models(IEnumerable<CharacterRow> heroes) =>
        string.Join('|', heroes.Select(static hero => 1_000_100 + hero.SortIndex / 10 * 1000));
}
