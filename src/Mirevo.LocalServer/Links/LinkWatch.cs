namespace Mirevo.LocalServer.Links;

/// <summary>Ends connections that say nothing. A quiet lobby link is asked first, since its client may only be idle.</summary>
sealed class LinkWatch(TimeProvider clock)
{
    int probes;

    public void Check(IEnumerable<Link> links)
    {
        foreach (var link in links)
        {
            var silence = clock.GetElapsedTime(link.LastMessage);
            if (link.Role == LinkRole.Unknown && clock.GetElapsedTime(link.Opened) > LinkLimits.FirstRequest)
                link.Abort("it didn't say what it wants");
            else if (silence > (link.Role == LinkRole.Lobby ? LinkLimits.LobbySilence : LinkLimits.OtherSilence))
                link.Abort("it went silent");
            else if (link.Role == LinkRole.Lobby && silence > LinkLimits.LobbySilence / 2)
                link.Notify(CSMsgID.NtfProbeNetDelay, new CSNtfProbeNetDelay { Number = (uint)++probes });
        }
    }
}
