namespace Mirevo.Client.UI;

/// <summary>Duration, delay and curve of a tween.</summary>
[Authored]
public class DefTweenCustomParams
{
    public float duration = .5f;

    public float delay;

    /// <summary>Delay between two items.</summary>
    public float delayInterval;

    /// <summary><see cref="Ease.Linear"/> uses the engine's default. If there is none, the curve is used.</summary>
    public Ease ease = Ease.Linear;

    [Optional] public Curve? curve;

    /// <summary>Skips items that aren't visible.</summary>
    public bool skipInvisible = true;
}
