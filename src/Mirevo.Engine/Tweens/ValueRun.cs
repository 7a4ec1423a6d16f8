namespace Mirevo.Engine;

/// <summary>Leads a value from where it is to an end.</summary>
sealed class ValueRun<T> : TweenRun where T : struct
{
    static readonly Func<T, T, float, T> between = (Func<T, T, float, T>)ValueBlends.Of(typeof(T));

    Func<object, T> read = null!;
    Action<object, T> write = null!;
    object source = null!, sink = null!;
    T start, end;
    bool hasStart;

    /// <param name="source">Whom to read from: a fixed function and its object need no memory of their own.</param>
    public static Tween Start(
        object? target, object source, Func<object, T> read, object sink, Action<object, T> write, T end, float duration)
    {
        var run = TweenPool<ValueRun<T>>.Take();
        (run.source, run.read, run.sink, run.write, run.end, run.hasStart) = (source, read, sink, write, end, false);
        run.Open(target, duration);
        return new(run);
    }

    /// <summary>Starts there, at once.</summary>
    public void SetStart(T value)
    {
        (start, hasStart) = (value, true);
        if (Duration > 0 || Delay > 0)
            write(sink, value);
    }

    /// <summary>On to another end, from wherever the value is now.</summary>
    public void ChangeEnd(T value, float duration)
    {
        (start, hasStart, end, Duration) = (read(source), true, value, duration);
        Restart(withDelay: false);
    }

    protected override void Begin()
    {
        if (!hasStart)
            start = read(source);
    }

    protected override void Show(float share, int rounds) => write(sink, between(start, end, share + rounds));

    protected override void GiveBack()
    {
        (source, sink) = (null!, null!);
        TweenPool<ValueRun<T>>.Return(this);
    }
}
