namespace Mirevo.Client.Net;

/// <summary>Lets the host find out where the way to a server ends, seldom.</summary>
[AutoCreateSingleton]
public class TracerouteMgr : Singleton<TracerouteMgr>
{
    const string LastReportTimeKey = "LastTracerouteTime";
    const int Hops = 30;
    const int TimeOutMs = 3000;

    /// <summary>Where the link has dropped because nothing came after a heartbeat. A device that has just woken up only slept.</summary>
    public void ReportSilence(TcpNetwork link)
    {
        if (link.GetErrorCode == (int)SocketErrorEx.HeartBeatTimeOut && HallConnector.IsAwakeForLong)
            ReportTracerouteIfNeed(link.ServerAddr.Url);
    }

    public void ReportTracerouteIfNeed(string address)
    {
        if (Retries.Device == Reachability.NotReachable)
            return;
        var now = (int)(DateTime.Now.Ticks / TimeSpan.TicksPerSecond);
        // Unsigned, so that a clock that was set back doesn't silence the report for long.
        var passed = (uint)(now - Prefs.GetInt(LastReportTimeKey));
        if (passed <= GlobalConfig.Instance.NetworkConfig.TraceRouteItlsSec)
            return;
        Prefs.SetInt(LastReportTimeKey, now);
        Prefs.Save();
        ReportTraceroute(address, Hops, TimeOutMs);
        DebugLogger.Log("ReportTraceroute " + address);
    }

    public void ReportTraceroute(string url, int maxTtl, int timeoutMs) =>
        PlatformBridge.Instance.ReportTraceroute(PlatformBridge.Instance.AccountId, url, maxTtl, timeoutMs);
}
