namespace Mirevo.LocalServer.Accounts;

/// <summary>
/// Writes files on a thread of its own, so that nobody waits for the disk. Of several states of a file only the last is written. One
/// that can't be written is kept and tried again.
/// </summary>
sealed class SaveWriter(ServerOptions options) : IDisposable
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(5);

    readonly ServerThread thread = new("Saves", options.Log);
    readonly Lock gate = new();
    /// <summary>By path; null deletes the file.</summary>
    readonly Dictionary<string, byte[]?> waiting = [];

    readonly HashSet<string> failing = [];

    /// <summary>Something can't be written at the moment.</summary>
    public bool HasTrouble { get; private set; }

    /// <summary>Called on the writer's thread when trouble begins.</summary>
    public event Action? TroubleBegan;

    public void Write(string path, byte[]? content)
    {
        lock (gate)
        {
            if (!waiting.TryAdd(path, content))
            {
                waiting[path] = content;
                return;
            }
        }
        thread.Post(() => WriteNow(path));
    }

    /// <summary>The file as it will be once all is written; null without one.</summary>
    public byte[]? Read(string path)
    {
        lock (gate)
        {
            if (waiting.TryGetValue(path, out var content))
                return content;
        }
        return thread.Ask(() => File.Exists(path) ? File.ReadAllBytes(path) : null);
    }

    public void Dispose()
    {
        thread.Post(() =>
        {
            foreach (var path in waiting.Keys.ToList())
                WriteNow(path);
        });
        thread.Dispose();
    }

    void WriteNow(string path)
    {
        byte[]? content;
        lock (gate)
        {
            if (!waiting.Remove(path, out content))
                return;
        }
        try
        {
            Replace(path, content);
            if (failing.Remove(path) && failing.Count == 0)
            {
                HasTrouble = false;
                options.Log("The server's files can be written again.");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            lock (gate)
                waiting.TryAdd(path, content); // unless there is a newer one
            thread.PostLater(() => WriteNow(path), pause, options.Clock);
            if (!failing.Add(path) || failing.Count > 1)
                return;
            HasTrouble = true;
            options.Log($"{path} can't be written ({error.Message}). It is tried again every {pause.TotalSeconds} s; free some space, or make the folder writable.");
            TroubleBegan?.Invoke();
        }
    }

    /// <summary>A crash leaves the old or the new file, and beside it the one before.</summary>
    static void Replace(string path, byte[]? content)
    {
        if (content == null)
        {
            File.Delete(path);
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".new";
        using (var file = File.Create(fresh))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(path))
            File.Replace(fresh, path, FileStore.CopyOf(path));
        else
            File.Move(fresh, path);
    }
}
