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
    /// <summary>By path.</summary>
    readonly Dictionary<string, Job> waiting = [];

    readonly HashSet<string> failing = [];

    /// <summary>Something can't be written at the moment.</summary>
    public bool HasTrouble { get; private set; }

    /// <summary>Called on the writer's thread when trouble begins.</summary>
    public event Action? TroubleBegan;

    /// <param name="content">Null deletes the file.</param>
    /// <param name="tried">Called after the first attempt, mostly on the writer's thread. All who wait for the same file share it.</param>
    public void Write(string path, byte[]? content, Action? tried = null)
    {
        lock (gate)
        {
            var isWaiting = waiting.TryGetValue(path, out var earlier);
            if (!earlier.IsStuck)
            {
                waiting[path] = new(content, earlier.Tried + tried);
                if (!isWaiting)
                    thread.Post(() => WriteNow(path));
                return;
            }
            waiting[path] = earlier with { Content = content };
        }
        tried?.Invoke(); // the next attempt is seconds away
    }

    /// <summary>Does it when everything up to now is on the disk. If that fails, it is left undone.</summary>
    public void Afterwards(Action action) => thread.Post(() =>
    {
        if (!HasTrouble)
            action();
    });

    /// <summary>Waits until everything up to now was tried.</summary>
    public void Flush() => thread.Ask(() => true);

    /// <summary>The file as it will be once all is written; null without one.</summary>
    public byte[]? Read(string path)
    {
        lock (gate)
        {
            if (waiting.TryGetValue(path, out var job))
                return job.Content;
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
        Job job;
        lock (gate)
        {
            if (!waiting.Remove(path, out job))
                return;
        }
        try
        {
            Replace(path, job.Content);
            if (failing.Remove(path) && failing.Count == 0)
            {
                HasTrouble = false;
                options.Log("The server's files can be written again.");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            lock (gate)
                waiting.TryAdd(path, new(job.Content, null, IsStuck: true)); // unless there is a newer one
            thread.PostLater(() => WriteNow(path), pause, options.Clock);
            if (!failing.Add(path) || failing.Count > 1)
                return;
            HasTrouble = true;
            options.Log(
                $"{path} can't be written ({error.Message}). It is tried again every {pause.TotalSeconds} s; free some space, or make the folder writable.");
            TroubleBegan?.Invoke();
        }
        finally
        {
            job.Tried?.Invoke();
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

    readonly record struct Job(byte[]? Content, Action? Tried, bool IsStuck = false);
}
