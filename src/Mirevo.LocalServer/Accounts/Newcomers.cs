namespace Mirevo.LocalServer.Accounts;

/// <summary>Every new player takes up space for good and is one more to compare with, so they come a few at a time.</summary>
sealed class Newcomers(TimeProvider clock)
{
    const int MostOfConnection = 5, MostOfHour = 200;
    static readonly TimeSpan _hour = TimeSpan.FromHours(1);

    /// <summary>Time stamps of those who came last.</summary>
    readonly Queue<long> _latest = [];

    public bool TryLetIn(Link link)
    {
        while (_latest.TryPeek(out var first) && clock.GetElapsedTime(first) > _hour)
            _latest.Dequeue();
        if (link.Newcomers == MostOfConnection || _latest.Count == MostOfHour)
            return false;
        link.Newcomers++;
        _latest.Enqueue(clock.GetTimestamp());
        return true;
    }
}
