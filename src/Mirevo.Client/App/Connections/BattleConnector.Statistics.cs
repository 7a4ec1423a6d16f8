namespace Mirevo.Client.App;

public partial class BattleConnector
{
    /// <summary>The address is the name of a protective gateway in front of the server.</summary>
    public bool TagUseYunCeng { get; private set; }

    /// <summary>Failed attempts since the last success. Attempts without a network don't count.</summary>
    public int FailedCnt { get; private set; }

    /// <summary>The link to a match is there. The lobby ends now, before the login.</summary>
    public static readonly Signal Reached = new();

    /// <summary>Also closes the lobby: it ends as soon as the battle server is reached, before the login.</summary>
    public void ReportSuccess()
    {
        Reached.Invoke();
        Report("BattleNetConnectSuccess", ("FailedCnt", FailedCnt));
        FailedCnt = 0;
    }

    public void ReportFail()
    {
        if (Retries.Device == Reachability.NotReachable)
            return;
        FailedCnt++;
        Report("BattleNetConnectFailed", ("Code", Network.GetErrorCode), ("FailedCnt", FailedCnt));
        if (FailedCnt > 2)
            TracerouteMgr.Instance.ReportTracerouteIfNeed(Network.ServerAddr.Url);
    }

    void Report(string eventName, params ReadOnlySpan<(string Name, int Value)> figures)
    {
        var address = Network.ServerAddr.ToString();
        var values = new Dictionary<string, string> { ["YunCeng"] = TagUseYunCeng ? "1" : "0", ["Addr"] = address };
        foreach (var (name, value) in figures)
            values.Add(name, value.ToString());
        if (LoginParam != null)
            values.Add("Accelerate", LoginParam.SvrAddr == address ? "0" : "1");
        PlatformBridge.Instance.SetEvent(eventName, values);
    }
}
