/*
 * Fades the CanvasGroup on the same node between two alpha values. Play has Put replace an earlier
 * fade and then fills in the values; the base class calls Begin from HookStart in a later frame,
 * so settings written after Put still count.
 */
namespace Mirevo.Client.UI;

/// <summary>Fades a canvas group.</summary>
/// <inheritdoc/>
public class UITweenAlphaCanvasGroup : SelfTween
{
    public float startValue = 1, endValue = .2f;

    CanvasGroup? _graphic;

    public UITweenAlphaCanvasGroup() => duration = 1;

    public static UITweenAlphaCanvasGroup Play(Node go, float startValue = 1, float endValue = .2f, float duration = 1, float delay = 0,
        LoopKind loopType = LoopKind.Yoyo, bool playOnce = false, bool isPush = false, Curve? curve = null, Action? action = null)
    {
        var tween = Put<UITweenAlphaCanvasGroup>(go, duration, delay, loopType, playOnce, isPush, curve, action);
        (tween.startValue, tween.endValue) = (startValue, endValue);
        return tween;
    }

    protected override Tween Begin()
    {
        _graphic = Get<CanvasGroup>();
        if (_graphic == null)
            return default;
        _graphic.Alpha = startValue;
        return Tween.Fade(_graphic, endValue, duration);
    }

    /// <summary>Makes the group fully visible, so it doesn't stay half faded.</summary>
    protected override void OnBroken()
    {
        // Still null if Begin found no group.
        if (_graphic != null)
            _graphic.Alpha = 1;
    }

    /// <summary>
    /// With isPush the tween is only paused and the alpha stays as it is; otherwise OnBroken sets
    /// it to 1 and the tween is killed.
    /// </summary>
    protected override void HookDisable() => Pause();
}
