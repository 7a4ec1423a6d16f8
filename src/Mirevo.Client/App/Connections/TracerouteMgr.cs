namespace Mirevo.Client.App;

/// <summary>Asks the host to trace the route to a server that can't be reached, with a long pause between two traces.</summary>
[AutoCreateSingleton]
public class TracerouteMgr : Singleton<TracerouteMgr>
{
    const string LastReportTimeKey = "LastTracerouteTime";
    const int Hops = 30;
    const int TimeOutMs = 3000;

    /// <summary>Traces the route if the link dropped without an answer to a heartbeat, unless the device was just asleep.</summary>
    public void ReportSilence(TcpNetwork link)
    {
        if (link.GetErrorCode == (int)SocketErrorEx.HeartBeatTimeOut && HallConnector.IsAwakeForLong)
            ReportTracerouteIfNeed(link.ServerAddr.Url);
    }

    public void ReportTracerouteIfNeed(string address)
    {
        if (Retries.Device == Reachability.NotReachable)
            return;
        var now = (int)(DateTime.UtcNow.Ticks / TimeSpan.TicksPerSecond);
        // Unsigned, so that setting the clock back doesn't suppress the report for a long time.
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
