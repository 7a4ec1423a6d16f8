using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>
/// How well the computer players of a match play. They follow how somebody fares: whoever wins meets more attentive ones next time,
/// and whoever falls early meets those who overlook more.
/// </summary>
public sealed class RivalTable(JsonNode table)
{
    /// <summary>They notice everything: normal ones.</summary>
    public const int All = 1000;

    const int Most = 7;

    /// <summary>By place, in percent of the attention before.</summary>
    readonly int[] _growth = [.. table["growth_by_place"]!.AsArray().Select(percent => (int)percent!)];

    readonly int _unbeaten = (int)table["growth_unbeaten"]!;

    readonly int _least = (int)table["least"]!;

    /// <summary>Strong ones of seven, by the person's rating.</summary>
    readonly Stages _strong = new(table["strong_by_rating"]);

    /// <summary>Attention of the rivals of somebody who has not played yet.</summary>
    public int First { get; } = (int)table["first"]!;

    /// <summary>That of gentle ones.</summary>
    public int Gentle { get; } = (int)table["gentle"]!;

    /// <param name="rating">Brings strong ones, as soon as the others notice everything.</param>
    public Rivals For(int count, int attention, int rating)
    {
        var hard = (_strong.At(rating) * count + Most / 2) / Most;
        return new([.. Enumerable.Range(0, count).Select(i => attention < All ? BotGrade.Modest
            : i < count - hard ? BotGrade.Normal : BotGrade.Strong)], attention);
    }

    /// <summary>Attention of the next rivals.</summary>
    /// <param name="rank">Among eight players, 0 being the first.</param>
    /// <param name="isUnbeaten">Has lost no fight.</param>
    public int Next(int attention, int rank, bool isUnbeaten) =>
        Math.Clamp(attention * (isUnbeaten ? _unbeaten : _growth[rank]) / 100, _least, All);
}
