using SDL;

namespace Mirevo.Engine;

/// <summary>Keeps frames apart by <see cref="Time.TargetRate"/>, where the screen would allow more.</summary>
public sealed class Pace
{
    const double SleepingRate = 10, HurriedRate = 1000;

    /// <summary>Seconds. Whoever still waits then waits for something that more frames don't bring.</summary>
    const double LongestHurry = .5;

    static double _hurriesUntil;
    double _next;

    /// <summary>Frames follow each other at once. As many as ever are drawn.</summary>
    internal static bool IsHurried => Time.Real < _hurriesUntil;

    /// <summary>The player waits for work that goes on from frame to frame: the next ones come as fast as they can, for a moment.</summary>
    public static void Hurry() => _hurriesUntil = Time.Real + LongestHurry;

    /// <summary>The work is done: what moves now has to look smooth.</summary>
    public static void Relax() => _hurriesUntil = 0;

    /// <summary>Waits until the next frame is due.</summary>
    /// <param name="unseen">Nobody looks: a few frames a second keep connections alive.</param>
    public void Wait(bool unseen)
    {
        var rate = IsHurried ? HurriedRate : unseen ? SleepingRate : Time.TargetRate;
        if (rate <= 0)
            return;
        var now = Time.Real;
        if (now < _next)
            SDL3.SDL_DelayPrecise((ulong)((_next - now) * 1e9));
        _next = Math.Max(_next, now - 1 / rate) + 1 / rate; // a late frame does not make the following ones hurry
    }
}
