namespace Mirevo.Engine;

/// <summary>
/// A value on its way. The static members start, find and kill tweens. What one holds is a handle: when the tween
/// has ended, it does nothing more, unless <see cref="SetKeep"/> was asked for. The default value is no tween.
/// </summary>
public readonly partial record struct Tween
{
    public const Ease DefaultEase = Ease.OutQuad;

    readonly TweenRun? _run;
    readonly int _turn;

    internal Tween(TweenRun run)
    {
        _run = run;
        _turn = run.Turn;
    }

    /// <summary>Running, paused, or kept after its end.</summary>
    public bool IsAlive => Run is not null;

    /// <summary>Neither paused nor at its end. Waiting for its delay counts.</summary>
    public bool IsRunning => Run is { IsPlaying: true };

    internal TweenRun? Run => _run is not null && _run.Turn == _turn ? _run : null;

    /// <summary>The first tween of a target that has not ended.</summary>
    public static Tween Of(object target) => TweenList.Find(target) is { } found ? new(found) : default;

    /// <summary>Ends all tweens that move this object, or were told that it is their target.</summary>
    /// <param name="complete">Brings them to their end first, which calls what waits for it.</param>
    public static void KillAll(object target, bool complete = false) => TweenList.Kill(target, byId: false, complete);

    /// <summary>Of all targets, where they are now.</summary>
    public static void KillAll() => TweenList.KillAll();

    public static void KillId(object id, bool complete = false) => TweenList.Kill(id, byId: true, complete);

    public void Pause() => Run?.Pause();

    /// <summary>On from where it is, forwards.</summary>
    public void Play() => Run?.Play(backwards: false);

    /// <summary>Back to its start, where it is complete again.</summary>
    public void PlayBackwards() => Run?.Play(backwards: true);

    public void Restart(bool withDelay = true) => Run?.Restart(withDelay);

    /// <summary>To its end at once. An endless tween has none.</summary>
    public void Complete() => Run?.Complete();

    /// <param name="complete">Brings it to its end first, which calls what waits for it.</param>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        Run?.Kill();
    }

    /// <summary>On to another end in another time, from the present value.</summary>
    public Tween ChangeEnd<T>(T end, float duration) where T : struct
    {
        ValueOf<T>()?.ChangeEnd(end, duration);
        return this;
    }

    /// <summary>Starts from this value, and puts it there now, instead of the one that it finds when its delay is over.</summary>
    public Tween From<T>(T start) where T : struct
    {
        ValueOf<T>()?.SetStart(start);
        return this;
    }

    ValueRun<T>? ValueOf<T>() where T : struct => Run switch
    {
        null => null,
        ValueRun<T> value => value,
        _ => throw new ArgumentException($"This tween leads no {typeof(T).Name}."),
    };
}
