namespace Mirevo.LocalServer;

/// <summary>Runs what is posted to it, one thing after the other, so that its state needs no locks.</summary>
sealed class ServerThread : IDisposable
{
    readonly Queue<Action> _work = [];
    /// <summary>Held for moments only. Waiting on it costs nothing, while the collections of .NET spin first.</summary>
    readonly object _gate = new();
    bool _isEnding;
    readonly Thread _thread;
    readonly Action<string> _log;

    public ServerThread(string name, Action<string> log)
    {
        _log = log;
        _thread = new Thread(Run) { Name = name, IsBackground = true };
        _thread.Start();
    }

    /// <summary>Runs after each piece of work.</summary>
    public Action? Finished { get; set; }

    public bool IsCurrent => Thread.CurrentThread == _thread;

    /// <returns>False when the thread has stopped and nothing will happen.</returns>
    public bool Post(Action action)
    {
        lock (_gate)
        {
            if (_isEnding)
                return false;
            _work.Enqueue(action);
            if (_work.Count == 1)
                Monitor.Pulse(_gate);
            return true;
        }
    }

    /// <summary>Runs it after a while, as somebody who has to think first.</summary>
    public void PostLater(Action action, TimeSpan delay, TimeProvider clock)
    {
        ITimer? timer = null;
        timer = clock.CreateTimer(_ =>
        {
            timer?.Dispose();
            Post(action);
        }, null, delay, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Waits for an answer. Two threads must not ask each other.</summary>
    /// <exception cref="ObjectDisposedException">The thread has stopped.</exception>
    public T Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>();
        var isAsked = Post(() =>
        {
            try
            {
                answer.SetResult(question());
            }
            catch (Exception error)
            {
                answer.SetException(error);
            }
        });
        ObjectDisposedException.ThrowIf(!isAsked, this);
        return answer.Task.GetAwaiter().GetResult();
    }

    /// <summary>Finishes what was posted before.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            _isEnding = true;
            Monitor.Pulse(_gate);
        }
        _thread.Join();
    }

    void Run()
    {
        while (Next() is { } action)
        {
            Try(action);
            if (Finished != null)
                Try(Finished);
        }
    }

    void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            _log(error.ToString());
        }
    }

    /// <summary>Null at the end.</summary>
    Action? Next()
    {
        lock (_gate)
        {
            while (_work.Count == 0 && !_isEnding)
                Monitor.Wait(_gate);
            return _work.TryDequeue(out var action) ? action : null;
        }
    }
}
