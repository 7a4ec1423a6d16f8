namespace Mirevo.LocalServer.Links;

/// <summary>Lets a burst of requests through, but neither a flood nor a row of bodies that can't be read.</summary>
sealed class RequestMeter(TimeProvider clock, int rate)
{
    long _last = clock.GetTimestamp();
    double _allowance = rate * LinkLimits.RequestBurst;
    int _unreadable;

    public void Count(bool readable)
    {
        _unreadable = readable ? 0 : _unreadable + 1;
        if (_unreadable == LinkLimits.UnreadableBodies)
            throw new LinkBreach($"{_unreadable} bodies in a row that can't be read.");

        var now = clock.GetTimestamp();
        var earned = clock.GetElapsedTime(_last, now).TotalSeconds * rate;
        _allowance = Math.Min(_allowance + earned, rate * LinkLimits.RequestBurst) - 1;
        _last = now;
        if (_allowance < 0)
            throw new LinkBreach($"More than {rate} requests a second.");
    }
}
