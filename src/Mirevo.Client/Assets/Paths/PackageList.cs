namespace Mirevo.Client.Assets;

/// <summary>
/// The list of all packaged files. A table or text that was cut would still be read, only without its end: by the length in the list
/// it is told from a whole one.
/// </summary>
static class PackageList
{
    static readonly Dictionary<string, long> lengths = [];
    static readonly HashSet<string> cut = [];
    static (string File, DateTime Written) source;

    /// <param name="path">Below the package's root.</param>
    /// <returns>Null for a file of another length, which is logged once. What the list doesn't name comes as it is.</returns>
    public static byte[]? WholeOrNull(string path, byte[]? bytes)
    {
        Read();
        if (bytes == null || !lengths.TryGetValue(path, out var length) || bytes.Length == length)
            return bytes;
        if (cut.Add(path))
            Log.Error($"The packaged file {path} has {bytes.Length} bytes instead of {length} and counts as missing: install the game again.");
        return null;
    }

    /// <summary>Again only after a build of the content.</summary>
    static void Read()
    {
        var file = ResUtility.AppContentPath() + ResUtility.FilesName;
        var now = (file, File.GetLastWriteTimeUtc(file));
        if (now == source)
            return;
        source = now;
        lengths.Clear();
        cut.Clear();
        foreach (var line in Utility.SafeReadAllLines(file))
            if (line.Split('|') is [var name, _, var size, _] && long.TryParse(size, out var length))
                lengths[name] = length;
    }
}
