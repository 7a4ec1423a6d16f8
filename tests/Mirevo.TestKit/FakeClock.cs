namespace Mirevo.TestKit;

/// <summary>Time that passes when a test says so.</summary>
public sealed class FakeClock : TimeProvider
{
    /// <summary>Seconds. Of a longer time only the end is lived through: a server looks around once a second.</summary>
    const double Day = 86400;

    readonly Lock _gate = new();
    readonly List<Alarm> _alarms = [];
    DateTimeOffset _now;

    public FakeClock() : this(new(2031, 5, 6, 12, 0, 0, TimeSpan.Zero)) { }

    public FakeClock(DateTimeOffset start) => _now = start;

    /// <summary>After each <see cref="Advance"/>.</summary>
    public event Action? Advanced;

    /// <summary>How far local time is ahead.</summary>
    public TimeSpan Offset { get; set; }

    /// <summary>Where the clock is changed twice a year, in place of the offset.</summary>
    public string? Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone != null
        ? Zones.Find(Zone) : TimeZoneInfo.CreateCustomTimeZone("test", Offset, "test", "test");

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow()
    {
        lock (_gate)
            return _now;
    }

    public override long GetTimestamp() => GetUtcNow().Ticks;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        lock (_gate)
            _alarms.Add(alarm);
        return alarm;
    }

    public void Advance(double seconds)
    {
        if (seconds > Day)
            Sleep(seconds - Day);
        var end = GetUtcNow() + TimeSpan.FromSeconds(Math.Min(seconds, Day));
        while (true)
        {
            Alarm? next;
            lock (_gate)
            {
                next = _alarms.Where(alarm => alarm.Due <= end).MinBy(alarm => alarm.Due);
                _now = next?.Due ?? end;
            }
            if (next == null)
                break;
            next.Ring();
        }
        Advanced?.Invoke();
    }

    /// <summary>The machine sleeps, so no timer rings meanwhile.</summary>
    public void Sleep(double seconds)
    {
        lock (_gate)
        {
            _now += TimeSpan.FromSeconds(seconds);
            foreach (var alarm in _alarms.Where(alarm => alarm.Due != DateTimeOffset.MaxValue))
                alarm.Due += TimeSpan.FromSeconds(seconds);
        }
    }

    sealed class Alarm(FakeClock clock, Action ring) : ITimer
    {
        TimeSpan _period;

        public DateTimeOffset Due { get; set; }

        public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
        {
            Due = dueTime == Timeout.InfiniteTimeSpan ? DateTimeOffset.MaxValue : clock.GetUtcNow() + dueTime;
            _period = newPeriod;
            return true;
        }

        public void Ring()
        {
            Due = _period > TimeSpan.Zero ? Due + _period : DateTimeOffset.MaxValue;
            ring();
        }

        public void Dispose()
        {
            lock (clock._gate)
                clock._alarms.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
