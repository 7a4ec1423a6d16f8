namespace Mirevo.Engine;

/// <summary>Leads a value from where it is to an end.</summary>
sealed class ValueRun<T> : TweenRun where T : struct
{
    static readonly Func<T, T, float, T> _between = (Func<T, T, float, T>)ValueBlends.Of(typeof(T));

    Func<object, T> _read = null!;
    Action<object, T> _write = null!;
    object _source = null!, _sink = null!;
    T _start, _end;
    bool _hasStart;

    /// <param name="source">Whom to read from: a fixed function and its object need no memory of their own.</param>
    public static Tween Start(
        object? target, object source, Func<object, T> read, object sink, Action<object, T> write, T end, float duration)
    {
        var run = TweenPool<ValueRun<T>>.Take();
        (run._source, run._read, run._sink, run._write, run._end, run._hasStart) = (source, read, sink, write, end, false);
        run.Open(target, duration);
        return new(run);
    }

    /// <summary>Starts there, at once.</summary>
    public void SetStart(T value)
    {
        (_start, _hasStart) = (value, true);
        if (Duration > 0 || Delay > 0)
            _write(_sink, value);
    }

    /// <summary>On to another end, from wherever the value is now.</summary>
    public void ChangeEnd(T value, float duration)
    {
        (_start, _hasStart, _end, Duration) = (_read(_source), true, value, duration);
        Restart(withDelay: false);
    }

    protected override void Begin()
    {
        if (!_hasStart)
            _start = _read(_source);
    }

    protected override void Show(float share, int rounds) => _write(_sink, _between(_start, _end, share + rounds));

    protected override void GiveBack()
    {
        (_source, _sink) = (null!, null!);
        TweenPool<ValueRun<T>>.Return(this);
    }
}
