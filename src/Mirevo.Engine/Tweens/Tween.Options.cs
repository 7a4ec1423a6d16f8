namespace Mirevo.Engine;

// Each option returns the tween again, so that they can follow its start in one expression.
public readonly partial record struct Tween
{
    /// <param name="overshoot">How far the back forms go beyond.</param>
    public Tween SetEase(Ease ease, float overshoot = Easing.Overshoot)
    {
        if (Run is { } run)
            (run.Ease, run.Overshoot, run.Curve) = (ease, overshoot, null);
        return this;
    }

    /// <summary>A curve from 0 to 1 over a time from 0 to 1.</summary>
    public Tween SetEase(Curve curve)
    {
        if (Run is { } run)
            run.Curve = curve;
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        if (Run is not { } run)
            return this;
        run.Delay = seconds;
        if (seconds > 0)
            run.Unbegin();
        return this;
    }

    /// <param name="count">Rounds in all; -1 goes on until it is killed.</param>
    public Tween SetLoops(int count, LoopKind kind = LoopKind.Restart)
    {
        if (Run is { } run)
            (run.Loops, run.LoopKind) = (count < 0 ? -1 : Math.Max(1, count), kind);
        return this;
    }

    /// <summary>Goes on while the game's time stands still.</summary>
    public Tween SetRealTime(bool isReal = true)
    {
        if (Run is { } run)
            run.RealTime = isReal;
        return this;
    }

    /// <summary>Stays after its end, to be played again or backwards, until somebody kills it or its target ends.</summary>
    public Tween SetKeep(bool keep = true)
    {
        if (Run is { } run)
            run.Keep = keep;
        return this;
    }

    /// <summary>For tweens of plain values: the object that they end with, and by which they are found.</summary>
    public Tween SetTarget(object target)
    {
        if (Run is { } run)
            run.Target = target;
        return this;
    }

    public Tween SetId(object id)
    {
        if (Run is { } run)
            run.Id = id;
        return this;
    }

    /// <summary>Called once, after the last round, and when it has come back to its start. Replaces the one before.</summary>
    public Tween OnComplete(Action? action)
    {
        if (Run is { } run)
            run.Completed = action;
        return this;
    }

    /// <summary>Called after each step. Replaces the one before.</summary>
    public Tween OnUpdate(Action? action)
    {
        if (Run is { } run)
            run.Updated = action;
        return this;
    }
}
