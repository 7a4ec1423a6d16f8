using System.Runtime.CompilerServices;

namespace Mirevo.LocalServer.Battles;

/// <summary>
/// Tells all running matches that time has passed. They share one timer: with a hundred of their own, the pool is busier with timers than
/// the matches are with themselves.
/// </summary>
sealed class MatchBeat
{
    public const int PerSecond = 30;

    static readonly ConditionalWeakTable<TimeProvider, MatchBeat> _all = [];

    readonly Lock _gate = new();
    readonly TimeProvider _clock;
    /// <summary>Replaced and never changed, because a beat may be going through them.</summary>
    Action[] _listeners = [];
    ITimer? _timer;

    MatchBeat(TimeProvider clock) => _clock = clock;

    public static MatchBeat Of(TimeProvider clock) => _all.GetValue(clock, static clock => new MatchBeat(clock));

    public void Add(Action listener)
    {
        lock (_gate)
        {
            _listeners = [.. _listeners, listener];
            var pause = TimeSpan.FromSeconds(1.0 / PerSecond);
            _timer ??= _clock.CreateTimer(_ => Tell(), null, pause, pause);
        }
    }

    public void Remove(Action listener)
    {
        lock (_gate)
        {
            _listeners = [.. _listeners.Where(other => other != listener)];
            if (_listeners.Length > 0)
                return;
            _timer?.Dispose();
            _timer = null;
        }
    }

    void Tell()
    {
        foreach (var listener in _listeners)
            listener();
    }
}
