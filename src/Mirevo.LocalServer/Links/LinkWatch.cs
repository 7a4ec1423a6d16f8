namespace Mirevo.LocalServer.Links;

/// <summary>Ends connections that say nothing. A quiet lobby link is asked first, since its client may only be idle.</summary>
sealed class LinkWatch(TimeProvider clock)
{
    /// <summary>Checks come every second, unless the machine sleeps.</summary>
    static readonly TimeSpan _longestPause = TimeSpan.FromSeconds(5);

    long _last = clock.GetTimestamp();
    /// <summary>When the machine woke up. Before, nobody could say anything.</summary>
    long _woke;
    int _probes;

    /// <param name="now">The clock's time stamp of this check.</param>
    public void Check(IEnumerable<Link> links, long now)
    {
        if (clock.GetElapsedTime(_last, now) > _longestPause)
            _woke = now;
        _last = now;
        foreach (var link in links)
        {
            var silence = clock.GetElapsedTime(Math.Max(_woke, link.LastMessage), now);
            link.Hangs = link.Role == LinkRole.Lobby && silence > LinkLimits.LobbyAnswer;
            if (link.Role == LinkRole.Unknown && clock.GetElapsedTime(Math.Max(_woke, link.Opened), now) > LinkLimits.FirstRequest)
                link.Abort("it didn't say what it wants");
            else if (silence > (link.Role == LinkRole.Lobby ? LinkLimits.LobbySilence : LinkLimits.OtherSilence))
                link.Abort("it went silent");
            else if (link.Role == LinkRole.Lobby && silence > LinkLimits.LobbySilence / 2)
                link.Notify(CSMsgID.NtfProbeNetDelay, new CSNtfProbeNetDelay { Number = (uint)++_probes });
        }
    }
}
