namespace Mirevo.LocalServer.Links;

/// <summary>
/// What one connection wants of the server's thread. Between two of its requests others have their turn, and whoever has kept the thread
/// busy rests for a second, so that nobody is held up for long, whatever it is that takes so much time. Belongs to that thread.
/// </summary>
sealed class Turns(ServerThread thread, TimeProvider clock)
{
    /// <summary>Requests that take less are answered in one go.</summary>
    static readonly TimeSpan _turn = TimeSpan.FromMilliseconds(1);
    /// <summary>What one connection may use of a second.</summary>
    static readonly TimeSpan _share = TimeSpan.FromMilliseconds(200), _second = TimeSpan.FromSeconds(1);

    readonly Queue<Action> _waiting = [];
    bool _isWaiting;
    TimeSpan _used;
    /// <summary>Time stamps: since when the used time counts, and when the rest ends.</summary>
    long _begin, _end;

    /// <summary>Where nobody else plays, nobody has to rest.</summary>
    public bool HasOthers { get; set; }

    public int Count => _waiting.Count;

    public void Add(Action work)
    {
        _waiting.Enqueue(work);
        if (!_isWaiting)
            Continue();
    }

    public void Clear() => _waiting.Clear();

    void Continue()
    {
        _isWaiting = true;
        var rest = clock.GetElapsedTime(clock.GetTimestamp(), _end);
        if (rest > TimeSpan.Zero && HasOthers)
            thread.PostLater(Take, rest, clock);
        else if (!thread.Post(Take))
            Take(); // the server ends, and finishes what was asked before
    }

    void Take()
    {
        _isWaiting = false;
        var start = clock.GetTimestamp();
        if (clock.GetElapsedTime(_begin, start) >= _second)
            (_begin, _used) = (start, TimeSpan.Zero);
        try
        {
            while (clock.GetElapsedTime(start) < _turn && _waiting.TryDequeue(out var work))
                work();
        }
        finally
        {
            _used += clock.GetElapsedTime(start);
            if (_used > _share)
                (_end, _used) = (clock.GetTimestamp() + clock.TimestampFrequency, TimeSpan.Zero);
            if (_waiting.Count > 0)
                Continue();
        }
    }
}
