namespace Mirevo.Client.Assets;

/// <summary>
/// The list of all packaged files. A table or text that was cut would still be read, only without its end: by the digest in the list
/// it is told from a whole one.
/// </summary>
static class PackageList
{
    static readonly Dictionary<string, string> digests = [];
    static readonly HashSet<string> damaged = [];
    static (string File, DateTime Written) source;

    /// <param name="path">Below the package's root.</param>
    /// <returns>Null for a damaged file, which is logged once. What the list doesn't name comes as it is.</returns>
    public static byte[]? WholeOrNull(string path, byte[]? bytes)
    {
        Read();
        if (bytes == null || !digests.TryGetValue(path, out var digest) || Utility.md5bytes(bytes) == digest)
            return bytes;
        if (damaged.Add(path))
            Log.Error($"The packaged file {path} is damaged and counts as missing: install the game again.");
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
        digests.Clear();
        damaged.Clear();
        foreach (var line in Utility.SafeReadAllLines(file))
            if (line.Split('|') is [var name, var digest, _, _])
                digests[name] = digest;
    }
}
