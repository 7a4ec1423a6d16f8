namespace Mirevo.LocalServer.Accounts;

/// <summary>
/// Writes files on a thread of its own. What one piece of work has changed comes onto the disk together: first into the log of changes,
/// then each file by itself, in its last state. What can't be written is kept and tried again.
/// </summary>
sealed class SaveWriter : IDisposable
{
    static readonly TimeSpan _pause = TimeSpan.FromSeconds(5);

    readonly ServerOptions _options;
    readonly ServerThread _thread;
    readonly ChangeLog _log;
    readonly Lock _gate = new();

    /// <summary>States of files by path: of the work under way, of finished work, and those that only the log has so far.</summary>
    readonly Dictionary<string, byte[]?> _fresh = [], _waiting = [], _logged = [];

    /// <summary>Files that have to wait for the next attempt, and those that the log of the server names already.</summary>
    readonly HashSet<string> _stuck = [], _reported = [];

    /// <summary>Called when the work under way is stored, and when all that waits was tried.</summary>
    Action? _stored, _tried;

    /// <summary>The thread has something to do, now or after a pause.</summary>
    bool _isBusy;

    public SaveWriter(ServerOptions options)
    {
        _options = options;
        _thread = new("Saves", options.Log);
        _log = new(options.DataFolder);
        try
        {
            _logged = _log.Read();
        }
        catch (Exception error) when (IsOfDisk(error))
        {
            options.Log($"What was stored last before the server's end can't be read: {error.Message}");
        }
        Wake();
    }

    /// <summary>Nothing can be written at the moment.</summary>
    public bool HasTrouble { get; private set; }

    /// <summary>Called on the writer's thread when trouble begins.</summary>
    public event Action? TroubleBegan;

    /// <summary>The work under way has changed something.</summary>
    public bool HasNews
    {
        get
        {
            lock (_gate)
                return _fresh.Count > 0;
        }
    }

    /// <param name="content">Null deletes the file.</param>
    public void Write(string path, byte[]? content)
    {
        lock (_gate)
            _fresh[path] = content;
    }

    /// <summary>Does it when the work under way is on the disk. If that fails, it is left undone.</summary>
    public void Afterwards(Action action)
    {
        lock (_gate)
            _stored += () =>
            {
                if (!HasTrouble)
                    action();
            };
    }

    /// <summary>Ends a piece of work: what was written in it belongs together.</summary>
    /// <param name="tried">Called when everything up to now is on the disk or can't be: at once, or on the writer's thread.</param>
    public void Commit(Action? tried = null)
    {
        lock (_gate)
        {
            (tried, _stored) = (_stored + tried, null);
            foreach (var (path, content) in _fresh)
                _waiting[path] = content;
            _fresh.Clear();
            Wake();
            if (_waiting.Count > 0 && !HasTrouble)
            {
                _tried += tried;
                return;
            }
        }
        tried?.Invoke();
    }

    /// <summary>Ends a piece of work, and waits until everything up to now was tried.</summary>
    public void Flush()
    {
        using var done = new ManualResetEventSlim();
        Commit(done.Set);
        done.Wait();
    }

    /// <summary>The file as it will be once all is written; null without one.</summary>
    public byte[]? Read(string path)
    {
        lock (_gate)
            foreach (var states in new[] { _fresh, _waiting, _logged })
                if (states.TryGetValue(path, out var content))
                    return content;
        return _thread.Ask(() => File.Exists(path) ? File.ReadAllBytes(path) : null);
    }

    /// <summary>Those that will be there once all is written.</summary>
    public IReadOnlyCollection<string> FilesIn(string folder) => _thread.Ask(() =>
    {
        HashSet<string> files = Directory.Exists(folder) ? [.. Directory.GetFiles(folder)] : [];
        lock (_gate)
            foreach (var (path, content) in _logged.Concat(_waiting).Concat(_fresh)
                .Where(state => Path.GetDirectoryName(state.Key) == folder))
                if (content == null)
                    files.Remove(path);
                else
                    files.Add(path);
        return files;
    });

    public void Dispose()
    {
        Commit();
        _thread.Post(() =>
        {
            _stuck.Clear();
            try
            {
                while (TryLog() || TryFile())
                {
                }
                if (_logged.Count == 0)
                    _log.Clear();
            }
            catch (Exception error) when (IsOfDisk(error))
            {
                _options.Log($"What was changed last is lost: {error.Message}");
            }
            _log.Dispose();
        });
        _thread.Dispose();
    }

    static bool IsOfDisk(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Takes one step at a time, so that no answer waits for the files of others.</summary>
    void Work()
    {
        try
        {
            if (TryLog() || TryFile())
            {
                _thread.Post(Work);
                return;
            }
            if (_logged.Count == 0)
                _log.Clear();
        }
        catch (Exception error) // whatever it was, nobody may wait for ever
        {
            _thread.PostLater(Work, _pause, _options.Clock);
            if (!HasTrouble)
                BeginTrouble(error.Message);
            return;
        }
        lock (_gate)
            _isBusy = _waiting.Count > 0 && _thread.Post(Work);
    }

    void BeginTrouble(string reason)
    {
        Action? told;
        lock (_gate)
            (HasTrouble, told, _tried) = (true, _tried, null); // nobody waits for the next attempt
        told?.Invoke();
        _options.Log($"The game can't be saved in {_options.DataFolder} ({reason}). "
            + $"It is tried again every {_pause.TotalSeconds} s; free some space, or make the folder writable.");
        TroubleBegan?.Invoke();
    }

    /// <returns>False if nothing is waiting.</returns>
    bool TryLog()
    {
        KeyValuePair<string, byte[]?>[] states;
        Action? told;
        lock (_gate)
            (states, told, _tried) = ([.. _waiting], _tried, null);
        if (states.Length > 0)
            Log(states, told);
        told?.Invoke();
        return states.Length > 0;
    }

    void Log(KeyValuePair<string, byte[]?>[] states, Action? told)
    {
        try
        {
            _log.Add(states);
        }
        catch
        {
            lock (_gate)
                _tried = told + _tried; // they hear of the trouble
            throw;
        }
        lock (_gate)
            foreach (var (path, content) in states)
            {
                _logged[path] = content;
                if (_waiting[path] == content) // else it has changed meanwhile
                    _waiting.Remove(path);
            }
        if (HasTrouble)
            _options.Log("The game can be saved again.");
        HasTrouble = false;
    }

    /// <returns>False if every file is as it should be, or has to wait.</returns>
    bool TryFile()
    {
        var (path, content) = _logged.FirstOrDefault(state => !_stuck.Contains(state.Key));
        if (path == null)
            return false;
        try
        {
            Replace(path, content);
            _reported.Remove(path);
            lock (_gate)
                _logged.Remove(path);
        }
        catch (Exception error) when (IsOfDisk(error))
        {
            if (_stuck.Count == 0)
                _thread.PostLater(TryAgain, _pause, _options.Clock);
            _stuck.Add(path);
            if (_reported.Add(path))
                _options.Log($"{path} can't be written ({error.Message}). Its content is kept in the log of changes until it can.");
        }
        return true;
    }

    void TryAgain()
    {
        _stuck.Clear();
        lock (_gate)
            Wake();
    }

    void Wake()
    {
        if (!_isBusy && _waiting.Count + _logged.Count > 0)
            _isBusy = _thread.Post(Work);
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
