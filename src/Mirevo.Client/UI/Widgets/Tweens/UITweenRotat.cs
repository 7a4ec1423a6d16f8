/*
 * Turns a node around Y from one angle to another, through a tween that drives a local number and
 * passes each value to Turn. Begin applies the start angle at once, even if a delay follows.
 */
namespace Mirevo.Client.UI;

/// <summary>Rotates an object around the world's vertical axis.</summary>
/// <inheritdoc/>
public class UITweenRotat : SelfTween
{
    /// <summary>In degrees.</summary>
    public float startValue = 1, endValue = .2f;

    public UITweenRotat() => duration = 1;

    public static UITweenRotat Play(Node go, float startValue, float endValue, float duration = 1, float delay = 0,
        LoopKind loopType = LoopKind.Yoyo, bool playOnce = false, bool isPush = false, Curve? curve = null, Action? action = null)
    {
        var tween = Put<UITweenRotat>(go, duration, delay, loopType, playOnce, isPush, curve, action);
        (tween.startValue, tween.endValue) = (startValue, endValue);
        return tween;
    }

    protected override Tween Begin()
    {
        Turn(startValue);
        // Holds the tween's progress, so the angle is never read back from the node.
        var degrees = startValue;
        return Tween.To(() => degrees, value => Turn(degrees = value), endValue, duration);
    }

    /// <summary>
    /// Goes to 0, not to startValue. Pause skips this when isPush is set.
    /// </summary>
    protected override void OnBroken() => Turn(0);

    /// <summary>
    /// Overwrites the X and Z angles with 0.
    /// </summary>
    void Turn(float degrees) => Node.Angles = new Vector3(0, degrees, 0);
}
