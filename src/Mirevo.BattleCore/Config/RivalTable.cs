using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>How well the computer players of a match play, by who plays against them.</summary>
public sealed class RivalTable(JsonNode table)
{
    const int Most = 7;

    /// <summary>Gentle ones of seven, by matches that the person has played.</summary>
    readonly Stages gentle = new(table["gentle_by_matches"]);

    /// <summary>Strong ones of seven, by the person's rating.</summary>
    readonly Stages strong = new(table["strong_by_rating"]);

    /// <returns>One grade per computer player, weakest first.</returns>
    public BotGrade[] Grades(int count, int matches, int rating)
    {
        var weak = (gentle.At(matches) * count + Most / 2) / Most;
        var hard = (strong.At(rating) * count + Most / 2) / Most;
        return [.. Enumerable.Range(0, count).Select(i => i < weak ? BotGrade.Gentle : i >= count - hard ? BotGrade.Strong : BotGrade.Normal)];
    }
}
