using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>How well the computer players of a match play, by who plays against them.</summary>
public sealed class RivalTable(JsonNode table)
{
    const int Most = 7;

    /// <summary>Gentle ones of seven, by matches that the person has played.</summary>
    readonly Stages gentle = new(table["gentle_by_matches"]);

    /// <summary>Modest ones of seven.</summary>
    readonly Stages modest = new(table["modest_by_matches"]);

    /// <summary>Strong ones of seven, by the person's rating.</summary>
    readonly Stages strong = new(table["strong_by_rating"]);

    /// <returns>One grade per computer player, weakest first.</returns>
    public BotGrade[] Grades(int count, int matches, int rating)
    {
        var weak = Share(gentle.At(matches));
        var fair = Share(gentle.At(matches) + modest.At(matches));
        var hard = Share(strong.At(rating));
        return
        [
            .. Enumerable.Range(0, count)
                .Select(i => i < weak
                    ? BotGrade.Gentle : i < fair ? BotGrade.Modest : i >= count - hard ? BotGrade.Strong : BotGrade.Normal),
        ];

        int Share(int ofSeven) => (ofSeven * count + Most / 2) / Most;
    }

    /// <summary>Offers that a computer player fails to notice, in percent.</summary>
    public int Overlooked(BotGrade grade) => table["overlooked"]?[grade.ToString().ToLowerInvariant()]?.GetValue<int>() ?? 0;
}
