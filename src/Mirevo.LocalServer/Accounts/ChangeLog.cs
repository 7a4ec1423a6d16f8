using Microsoft.Win32.SafeHandles;

namespace Mirevo.LocalServer.Accounts;

/// <summary>
/// One file that takes a whole change of several others at once, before they get their parts. A crash leaves all of it or nothing.
/// </summary>
/// <param name="folder">That of the other files.</param>
sealed class ChangeLog(string folder) : IDisposable
{
    readonly string _path = Path.Combine(folder, "changes");
    SafeFileHandle? _file;

    /// <summary>What lies behind it is half a change, from a crash or a full disk.</summary>
    long _end;

    /// <summary>The latest state of each file that may not have got it; null for a deleted one.</summary>
    public Dictionary<string, byte[]?> Read()
    {
        var states = new Dictionary<string, byte[]?>();
        using var stream = new MemoryStream(File.Exists(_path) ? File.ReadAllBytes(_path) : []);
        try
        {
            while (stream.Position < stream.Length)
            {
                var change = RecordFile.Read<FileChange>(stream);
                foreach (var (name, content) in change.Written)
                    states[PathOf(name)] = content.ToByteArray();
                foreach (var name in change.Deleted)
                    states[PathOf(name)] = null;
                _end = stream.Position;
            }
        }
        catch (InvalidDataException) { }
        return states;
    }

    /// <summary>Returns when it is on the disk.</summary>
    public void Add(IEnumerable<KeyValuePair<string, byte[]?>> states)
    {
        var change = new FileChange();
        foreach (var (path, content) in states)
            if (content == null)
                change.Deleted.Add(Path.GetRelativePath(folder, path));
            else
                change.Written.Add(Path.GetRelativePath(folder, path), UnsafeByteOperations.UnsafeWrap(content));
        var bytes = new MemoryStream();
        RecordFile.Write(bytes, change);

        Directory.CreateDirectory(folder);
        _file ??= File.OpenHandle(_path, FileMode.OpenOrCreate, FileAccess.ReadWrite);
        RandomAccess.Write(_file, bytes.GetBuffer().AsSpan(0, (int)bytes.Length), _end);
        RandomAccess.FlushToDisk(_file);
        _end += bytes.Length;
    }

    /// <summary>All files have their parts.</summary>
    public void Clear()
    {
        if (_end == 0)
            return;
        _file ??= File.OpenHandle(_path, FileMode.Open, FileAccess.ReadWrite);
        RandomAccess.SetLength(_file, 0);
        _end = 0;
    }

    public void Dispose()
    {
        _file?.Dispose();
        if (_end == 0)
            File.Delete(_path);
    }

    /// <summary>Saves may come from somebody else, and must not write anywhere but here.</summary>
    string PathOf(string name)
    {
        var full = Path.Combine(folder, name);
        return Path.GetFullPath(full).StartsWith(Path.GetFullPath(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? full : throw new InvalidDataException($"{name} lies in another folder.");
    }
}
