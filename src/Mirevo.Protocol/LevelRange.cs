namespace Mirevo.Protocol;

/// <summary>Levels of a table row: "7" or "2-5", which may come again at a distance.</summary>
public static class LevelRange
{
    /// <summary>In ascending order, as long as the copies don't overlap. What can't be read is level 1.</summary>
    public static IEnumerable<uint> Of(string range, uint repetitions = 0, uint distance = 0)
    {
        var (first, last) = Ends(range) ?? (1, 1);
        for (var copy = 0u; copy < Math.Max(1, repetitions); copy++)
            for (var level = first + copy * distance; level <= last + copy * distance; level++)
                yield return level;
    }

    /// <returns>Null for what isn't a number or two.</returns>
    public static (uint First, uint Last)? Ends(string range)
    {
        var ends = range.Split('-');
        return uint.TryParse(ends[0], out var first) && uint.TryParse(ends.Length == 2 ? ends[1] : ends[0], out var last)
            ? (first, last) : null;
    }
}
