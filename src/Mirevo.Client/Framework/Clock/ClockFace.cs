namespace Mirevo.Client.Framework;

/// <summary>
/// For texts about the time until some moment, which are looked at each second: most of them read the same for a minute, and need not be
/// made anew.
/// </summary>
public struct ClockFace
{
    const int Minute = 60;

    long _shown;

    /// <param name="left">Seconds until the moment.</param>
    /// <param name="hasSeconds">Its whole last day is counted down by the second, not only the last minute.</param>
    /// <returns>Whether the text may read differently from the last time. The first time it does.</returns>
    public bool HasMoved(long left, bool hasSeconds = false)
    {
        var near = hasSeconds ? Util.DAY_MILLION_SECONDS : Minute + 1;
        var shown = left > near ? left / Minute : left - near - 1; // never the same number for both
        if (shown == _shown)
            return false;
        _shown = shown;
        return true;
    }
}
