using Msg;

namespace Mirevo.Protocol;

/// <summary>Prices that the client shows before the server takes them.</summary>
public static class Prices
{
    const uint StarUnit = 10_000;

    /// <summary>The row for the next change of a name; null if names are free.</summary>
    public static SetNameData? OfRename(IReadOnlyList<SetNameData> rows, uint renames) => renames + 1 >= rows.Count
        ? rows.LastOrDefault() : rows.FirstOrDefault(row => row.Count == renames + 1) ?? rows[0];

    /// <summary>What stars of the pass cost, rounded up.</summary>
    public static uint OfStars(CommonInfo common, uint stars) =>
        (uint)(((ulong)stars * common.BattleStarPriceCount + StarUnit - 1) / StarUnit);
}
