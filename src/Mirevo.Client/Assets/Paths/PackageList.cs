namespace Mirevo.Client.Assets;

/// <summary>
/// The list of all packaged files with their lengths. A truncated table or text could still be read, just without its end; comparing
/// its length detects that.
/// </summary>
static class PackageList
{
    static readonly Dictionary<string, long> lengths = [];
    static readonly HashSet<string> cut = [];
    static (string File, DateTime Written) source;

    /// <param name="path">Relative to the package's root.</param>
    /// <returns>Null if the length is wrong, which is logged once. Files missing from the list are returned unchecked.</returns>
    public static byte[]? WholeOrNull(string path, byte[]? bytes)
    {
        Read();
        if (bytes == null || !lengths.TryGetValue(path, out var length) || bytes.Length == length)
            return bytes;
        if (cut.Add(path))
            Log.Error($"The packaged file {path} has {bytes.Length} bytes instead of {length} and is ignored. Install the game again.");
        return null;
    }

    /// <summary>Reads the list again only if the content was rebuilt.</summary>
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
