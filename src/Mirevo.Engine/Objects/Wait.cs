namespace Mirevo.Engine;

/// <summary>What a routine may yield beside null (one frame), another routine, or steps of its own.</summary>
public abstract class Wait
{
    /// <summary>Asked once a frame, for the first time in the frame after the routine gave it.</summary>
    public abstract bool KeepWaiting { get; }

    /// <summary>Called when a routine begins to wait for it.</summary>
    public virtual void Begin() { }

    /// <summary>Goes on after the picture of this frame was drawn, before it is shown.</summary>
    public static readonly Wait EndOfFrame = new WaitWhile(static () => false);

    /// <summary>Time of the game.</summary>
    public static Wait Seconds(float seconds) => new WaitSeconds(seconds, real: false);

    public static Wait RealSeconds(float seconds) => new WaitSeconds(seconds, real: true);

    public static Wait Until(Func<bool> condition) => new WaitWhile(() => !condition());

    public static Wait While(Func<bool> condition) => new WaitWhile(condition);

    sealed class WaitWhile(Func<bool> condition) : Wait
    {
        public override bool KeepWaiting => condition();
    }

    sealed class WaitSeconds(float seconds, bool real) : Wait
    {
        double _end;

        public override bool KeepWaiting => (real ? Time.UnscaledNow : Time.Now) < _end;

        public override void Begin() => _end = (real ? Time.UnscaledNow : Time.Now) + seconds;
    }
}
