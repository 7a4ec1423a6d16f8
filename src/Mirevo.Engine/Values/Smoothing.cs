namespace Mirevo.Engine;

/// <summary>Following a target as a well damped spring does: no overshoot, no sudden start.</summary>
public static class Smoothing
{
    /// <param name="speed">Kept between calls; begins with 0.</param>
    /// <param name="time">About how long it takes to arrive.</param>
    public static float Damp(float value, float target, ref float speed, float time, float delta)
    {
        if (delta <= 0)
            return value;
        var omega = 2 / Math.Max(1e-4f, time);
        var x = omega * delta;
        var decay = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        var away = value - target;
        var step = (speed + omega * away) * delta;
        speed = (speed - omega * step) * decay;
        var result = target + (away + step) * decay;
        if (target > value != result > target)
            return result;
        speed = 0; // it would fly past
        return target;
    }
}
