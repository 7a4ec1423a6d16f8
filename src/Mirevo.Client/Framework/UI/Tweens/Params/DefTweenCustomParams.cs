namespace Mirevo.Client.Framework;

/// <summary>How long things move, and when.</summary>
[Authored]
public class DefTweenCustomParams
{
    public float duration = .5f;

    public float delay;

    /// <summary>How much later each item begins than the one before.</summary>
    public float delayInterval;

    /// <summary><see cref="Ease.Linear"/> means the engine's own default; without any, the curve counts.</summary>
    public Ease ease = Ease.Linear;

    [Optional] public Curve? curve;

    /// <summary>Passes over what is not shown.</summary>
    public bool skipInvisible = true;
}
