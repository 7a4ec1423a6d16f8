namespace Mirevo.LocalServer;

/// <summary>Runs what is posted to it, one thing after the other, so that its state needs no locks.</summary>
sealed class ServerThread : IDisposable
{
    readonly Queue<Action> work = [];
    /// <summary>Held for moments only. Waiting on it costs nothing, while the collections of .NET spin first.</summary>
    readonly object gate = new();
    bool isEnding;
    readonly Thread thread;
    readonly Action<string> log;

    public ServerThread(string name, Action<string> log)
    {
        this.log = log;
        thread = new Thread(Run) { Name = name, IsBackground = true };
        thread.Start();
    }

    /// <summary>Runs after each piece of work.</summary>
    public Action? Finished { get; set; }

    public bool IsCurrent => Thread.CurrentThread == thread;

    /// <returns>False when the thread has stopped and nothing will happen.</returns>
    public bool Post(Action action)
    {
        lock (gate)
        {
            if (isEnding)
                return false;
            work.Enqueue(action);
            if (work.Count == 1)
                Monitor.Pulse(gate);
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
        lock (gate)
        {
            isEnding = true;
            Monitor.Pulse(gate);
        }
        thread.Join();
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
            log(error.ToString());
        }
    }

    /// <summary>Null at the end.</summary>
    Action? Next()
    {
        lock (gate)
        {
            while (work.Count == 0 && !isEnding)
                Monitor.Wait(gate);
            return work.TryDequeue(out var action) ? action : null;
        }
    }
}
