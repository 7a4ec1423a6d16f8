using System.Runtime.CompilerServices;

namespace Mirevo.LocalServer.Battles;

/// <summary>
/// Tells all running matches that time has passed. They share one timer: with a hundred of their own, the pool is busier with timers than
/// the matches are with themselves.
/// </summary>
sealed class MatchBeat
{
    public const int PerSecond = 30;

    static readonly ConditionalWeakTable<TimeProvider, MatchBeat> all = [];

    readonly Lock gate = new();
    readonly TimeProvider clock;
    /// <summary>Replaced and never changed, because a beat may be going through them.</summary>
    Action[] listeners = [];
    ITimer? timer;

    MatchBeat(TimeProvider clock) => this.clock = clock;

    public static MatchBeat Of(TimeProvider clock) => all.GetValue(clock, static clock => new MatchBeat(clock));

    public void Add(Action listener)
    {
        lock (gate)
        {
            listeners = [.. listeners, listener];
            var pause = TimeSpan.FromSeconds(1.0 / PerSecond);
            timer ??= clock.CreateTimer(_ => Tell(), null, pause, pause);
        }
    }

    public void Remove(Action listener)
    {
        lock (gate)
        {
            listeners = [.. listeners.Where(other => other != listener)];
            if (listeners.Length > 0)
                return;
            timer?.Dispose();
            timer = null;
        }
    }

    void Tell()
    {
        foreach (var listener in listeners)
            listener();
    }
}
