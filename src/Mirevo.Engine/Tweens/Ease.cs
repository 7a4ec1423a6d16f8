namespace Mirevo.Engine;

/// <summary>How a tween spreads its way over its time. Authored data holds the numbers: keep their order.</summary>
public enum Ease
{
    /// <summary>As <see cref="Tween.DefaultEase"/>.</summary>
    Unset,
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    /// <summary>The back forms draw back first, or go too far and return.</summary>
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    /// <summary>The flash forms jump to and fro between both ends: evenly, growing, fading, or both.</summary>
    Flash, InFlash, OutFlash, InOutFlash,
}
