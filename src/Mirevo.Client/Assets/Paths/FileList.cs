using System.Security.Cryptography;

namespace Mirevo.Client.Assets;

/// <summary>
/// A folder's list of all files with their lengths and digests. A damaged table or text could still be read, just without its end or with
/// other letters; comparing it with the list detects that.
/// </summary>
/// <param name="damaged">Called once for each damaged file.</param>
/// <param name="isExact">Also compares the digests.</param>
sealed class FileList(Func<string> folder, bool isExact, Action<string> damaged)
{
    readonly Dictionary<string, (string Digest, long Length)> _files = [];
    readonly HashSet<string> _refused = [];
    (string File, DateTime Written) _source;

    /// <param name="path">Relative to the folder.</param>
    /// <returns>Null if the file is damaged. Those missing from the list are returned unchecked.</returns>
    public byte[]? WholeOrNull(string path, byte[]? bytes)
    {
        lock (_files)
        {
            Read();
            if (bytes == null || !_files.TryGetValue(path, out var file) || IsWhole(bytes, file.Digest, file.Length))
                return bytes;
            if (_refused.Add(path))
                damaged(path);
            return null;
        }
    }

    /// <summary>Finds files that were cut off without reading them.</summary>
    public void CheckLengths()
    {
        lock (_files)
        {
            Read();
            var root = new DirectoryInfo(folder());
            var cut = root.Exists ? root.EnumerateFiles("*", SearchOption.AllDirectories)
                .Select(file => (Path: Path.GetRelativePath(root.FullName, file.FullName).Replace('\\', '/'), file.Length))
                .Where(file => _files.TryGetValue(file.Path, out var listed) && listed.Length != file.Length).ToList() : [];
            foreach (var (path, _) in cut)
                if (_refused.Add(path))
                    damaged(path);
        }
    }

    bool IsWhole(byte[] bytes, string digest, long length) =>
        bytes.Length == length && (!isExact || Convert.ToHexStringLower(MD5.HashData(bytes)) == digest);

    /// <summary>Reads the list again only if it has changed.</summary>
    void Read()
    {
        var list = folder() + ResUtility.FilesName;
        var now = (list, File.GetLastWriteTimeUtc(list));
        if (now == _source)
            return;
        _source = now;
        _files.Clear();
        _refused.Clear();
        foreach (var line in Utility.SafeReadAllLines(list))
            if (line.Split('|') is [var name, var digest, var size, _] && long.TryParse(size, out var length))
                _files[name] = (digest, length);
    }
}
