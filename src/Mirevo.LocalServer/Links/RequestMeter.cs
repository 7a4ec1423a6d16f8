namespace Mirevo.LocalServer.Links;

/// <summary>Lets a burst of requests through, but neither a flood nor a row of bodies that can't be read.</summary>
sealed class RequestMeter(TimeProvider clock, int rate)
{
    long last = clock.GetTimestamp();
    double allowance = rate * LinkLimits.RequestBurst;
    int unreadable;

    public void Count(bool readable)
    {
        unreadable = readable ? 0 : unreadable + 1;
        if (unreadable == LinkLimits.UnreadableBodies)
            throw new LinkBreach($"{unreadable} bodies in a row that can't be read.");

        var now = clock.GetTimestamp();
        var earned = clock.GetElapsedTime(last, now).TotalSeconds * rate;
        allowance = Math.Min(allowance + earned, rate * LinkLimits.RequestBurst) - 1;
        last = now;
        if (allowance < 0)
            throw new LinkBreach($"More than {rate} requests a second.");
    }
}
