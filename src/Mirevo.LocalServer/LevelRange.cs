namespace Mirevo.LocalServer;

/// <summary>Levels of a table row: "7" or "2-5", which may come again at a distance.</summary>
static class LevelRange
{
    public static bool Covers(string range, uint repetitions, uint distance, uint level)
    {
        var ends = range.Split('-');
        if (!uint.TryParse(ends[0], out var first) || !uint.TryParse(ends[^1], out var last))
            (first, last) = (1, 1);
        for (var copy = 0u; copy < Math.Max(1, repetitions); copy++)
            if (level >= first + copy * distance && level <= last + copy * distance)
                return true;
        return false;
    }
}
