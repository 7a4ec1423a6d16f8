namespace Mirevo.LocalServer.Links;

/// <summary>Ends connections that say nothing. A quiet lobby link is asked first, since its client may only be idle.</summary>
sealed class LinkWatch(TimeProvider clock)
{
    /// <summary>Checks come every second, unless the machine sleeps.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromSeconds(5);

    long last = clock.GetTimestamp();
    /// <summary>When the machine woke up. Before, nobody could say anything.</summary>
    long woke;
    int probes;

    /// <param name="now">The clock's time stamp of this check.</param>
    public void Check(IEnumerable<Link> links, long now)
    {
        if (clock.GetElapsedTime(last, now) > longestPause)
            woke = now;
        last = now;
        foreach (var link in links)
        {
            var silence = clock.GetElapsedTime(Math.Max(woke, link.LastMessage), now);
            link.Hangs = link.Role == LinkRole.Lobby && silence > LinkLimits.LobbyAnswer;
            if (link.Role == LinkRole.Unknown && clock.GetElapsedTime(Math.Max(woke, link.Opened), now) > LinkLimits.FirstRequest)
                link.Abort("it didn't say what it wants");
            else if (silence > (link.Role == LinkRole.Lobby ? LinkLimits.LobbySilence : LinkLimits.OtherSilence))
                link.Abort("it went silent");
            else if (link.Role == LinkRole.Lobby && silence > LinkLimits.LobbySilence / 2)
                link.Notify(CSMsgID.NtfProbeNetDelay, new CSNtfProbeNetDelay { Number = (uint)++probes });
        }
    }
}
