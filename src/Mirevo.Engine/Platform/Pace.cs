using SDL;

namespace Mirevo.Engine;

/// <summary>Keeps frames apart by <see cref="Time.TargetRate"/>, where the screen would allow more.</summary>
public sealed class Pace
{
    const double SleepingRate = 10;
    double next;

    /// <summary>Waits until the next frame is due.</summary>
    /// <param name="unseen">Nobody looks: a few frames a second keep connections alive.</param>
    public void Wait(bool unseen)
    {
        var rate = unseen ? SleepingRate : Time.TargetRate;
        if (rate <= 0)
            return;
        var now = Time.Real;
        if (now < next)
            SDL3.SDL_DelayPrecise((ulong)((next - now) * 1e9));
        next = Math.Max(next, now - 1 / rate) + 1 / rate; // a late frame does not make the following ones hurry
    }
}
