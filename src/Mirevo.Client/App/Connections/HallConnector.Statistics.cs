namespace Mirevo.Client.App;

public partial class HallConnector
{
    /// <summary>The link goes through a protective gateway. Currently never set for the lobby.</summary>
    public bool TagUseYunCeng;

    /// <summary>Failed attempts since the last success. Attempts without a network don't count.</summary>
    public int FailedCnt { get; private set; }

    void updateNTL() => ApmAgent.UpdateNetLatency((int)Network.DelayMs);

    public void ReportSuccess()
    {
        Report("HallNetConnectSuccess", ("FailedCnt", FailedCnt));
        FailedCnt = 0;
    }

    public void ReportFail()
    {
        if (Retries.Device == Reachability.NotReachable)
            return;
        FailedCnt++;
        Report("HallNetConnectFailed", ("Code", Network.GetErrorCode), ("FailedCnt", FailedCnt));
        if (FailedCnt > 2)
            TracerouteMgr.Instance.ReportTracerouteIfNeed(Network.ServerAddr.Url);
    }

    public void ReportBreak()
    {
        if (IsAwakeForLong && Network.GetErrorCode != 0)
            Report("HallNetConnectBreak", ("Code", Network.GetErrorCode));
    }

    void Report(string eventName, params ReadOnlySpan<(string Name, int Value)> figures)
    {
        var address = Network.ServerAddr.ToString();
        var values = new Dictionary<string, string>
        {
            ["YunCeng"] = TagUseYunCeng ? "1" : "0",
            ["OrginAddr"] = OriginalSvr,
            ["Addr"] = address,
            ["Accelerate"] = OriginalSvr == address ? "0" : "1",
        };
        foreach (var (name, value) in figures)
            values.Add(name, value.ToString());
        PlatformBridge.Instance.SetEvent(eventName, values);
    }
}
