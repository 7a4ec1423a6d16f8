namespace Mirevo.LocalServer.Links;

/// <summary>
/// What one connection wants of the server's thread. Between two of its requests others have their turn, and whoever has kept the thread
/// busy rests for a second, so that nobody is held up for long, whatever it is that takes so much time. Belongs to that thread.
/// </summary>
sealed class Turns(ServerThread thread, TimeProvider clock)
{
    /// <summary>Requests that take less are answered in one go.</summary>
    static readonly TimeSpan turn = TimeSpan.FromMilliseconds(1);
    /// <summary>What one connection may use of a second.</summary>
    static readonly TimeSpan share = TimeSpan.FromMilliseconds(200), second = TimeSpan.FromSeconds(1);

    readonly Queue<Action> waiting = [];
    bool isWaiting;
    TimeSpan used;
    /// <summary>Time stamps: since when the used time counts, and when the rest ends.</summary>
    long begin, end;

    /// <summary>Where nobody else plays, nobody has to rest.</summary>
    public bool HasOthers { get; set; }

    public int Count => waiting.Count;

    public void Add(Action work)
    {
        waiting.Enqueue(work);
        if (!isWaiting)
            Continue();
    }

    public void Clear() => waiting.Clear();

    void Continue()
    {
        isWaiting = true;
        var rest = clock.GetElapsedTime(clock.GetTimestamp(), end);
        if (rest > TimeSpan.Zero && HasOthers)
            thread.PostLater(Take, rest, clock);
        else if (!thread.Post(Take))
            Take(); // the server ends, and finishes what was asked before
    }

    void Take()
    {
        isWaiting = false;
        var start = clock.GetTimestamp();
        if (clock.GetElapsedTime(begin, start) >= second)
            (begin, used) = (start, TimeSpan.Zero);
        try
        {
            while (clock.GetElapsedTime(start) < turn && waiting.TryDequeue(out var work))
                work();
        }
        finally
        {
            used += clock.GetElapsedTime(start);
            if (used > share)
                (end, used) = (clock.GetTimestamp() + clock.TimestampFrequency, TimeSpan.Zero);
            if (waiting.Count > 0)
                Continue();
        }
    }
}
