namespace Mirevo.Engine;

/// <summary>The formulas behind <see cref="Ease"/>.</summary>
static class Easing
{
    public const float Overshoot = 1.70158f;

    /// <summary>Odd, so that a flash ends at the end.</summary>
    const int FlashSwings = 5;

    /// <param name="time">0 to 1.</param>
    /// <param name="overshoot">Of the back forms.</param>
    /// <returns>0 at the beginning, 1 at the end, anything between.</returns>
    public static float At(Ease ease, float time, float overshoot = Overshoot)
    {
        if (time is <= 0 or >= 1)
            return Math.Clamp(time, 0, 1);
        if (ease == Ease.Linear)
            return time;
        if (ease >= Ease.Flash)
            return Flash(ease, time);
        var (form, way) = Math.DivRem((int)ease - (int)Ease.InSine, 3);
        return way switch
        {
            0 => In(form, time, overshoot),
            1 => 1 - In(form, 1 - time, overshoot),
            _ when time < .5f => In(form, time * 2, overshoot * 1.525f) / 2,
            _ => 1 - In(form, 2 - time * 2, overshoot * 1.525f) / 2,
        };
    }

    static float In(int form, float t, float overshoot) => form switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / .3f),
        8 => t * t * ((overshoot + 1) * t - overshoot),
        _ => 1 - Bounce(1 - t),
    };

    /// <summary>Falls, then three hops of which each is half as long as the one before.</summary>
    static float Bounce(float t)
    {
        const float unit = 1 / 2.75f;
        var (middle, height) = t switch
        {
            < unit => (0, 0),
            < 2 * unit => (1.5f * unit, .75f),
            < 2.5f * unit => (2.25f * unit, .9375f),
            _ => (2.625f * unit, .984375f),
        };
        return (t - middle) * (t - middle) / (unit * unit) + height;
    }

    static float Flash(Ease ease, float t)
    {
        var swing = t * FlashSwings % 2;
        var value = swing <= 1 ? swing : 2 - swing;
        return ease switch
        {
            Ease.InFlash => Growing(t),
            Ease.OutFlash => Fading(1 - t),
            Ease.InOutFlash => t < .5f ? Growing(2 * t) : Fading(2 - 2 * t),
            _ => value,
        };

        float Growing(float strength) => value * strength;
        float Fading(float strength) => 1 - (1 - value) * strength;
    }
}
