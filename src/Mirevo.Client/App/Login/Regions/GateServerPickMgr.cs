/*
 * SetRegionInfo has to supply the regions before anything can be measured. ContinueTest then runs
 * _PingProbe once or in a loop: it looks up the addresses on another thread, lets a RegionRun
 * measure them and keeps the results in _regionLag and _bestRegion. ReportInfo sends the latencies
 * to the server, and GetBestRegion returns the latest choice, which is null until a probe has
 * found one.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;
using static Mirevo.Client.Net.GateServerPickConnect;

namespace Mirevo.Client.App;

/// <summary>Measures the latency of all server regions and finds the best one.</summary>
[AutoCreateSingleton]
public class GateServerPickMgr : ComponentSingleton<GateServerPickMgr>
{
    const float RepeatSeconds = 600;
    const float LookSeconds = .1f;
    /// <summary>
    /// RegionRun picks only regions that answer in less than 1000 ms as best, the same limit.
    /// </summary>
    const int TimeOutMs = 1000;

    /// <summary>
    /// Tried in this order; the second runs only if the first gave no valid best region.
    /// </summary>
    static readonly (ProbeType Type, string EventName)[] _tests =
    [
        (ProbeType.EnginePing, "LoginGatePingConnect"),
        (ProbeType.Business, "LoginGateBusinessConnect"),
    ];

    Dictionary<string, uint> _regionLag = [];
    GameRegion[]? _regiosInfos;
    GameRegion? _bestRegion;
    Routine? _loop;

    public void SetRegionInfo(GameRegion[] regions) => _regiosInfos = regions;

    public GameRegion[]? GetAllRegionInfo() => _regiosInfos;

    public GameRegion? GetBestRegion() => _bestRegion;

    /// <summary>
    /// Null for an empty or unknown name, and also before SetRegionInfo.
    /// </summary>
    public GameRegion? GetGameRegionByRegionName(string name) =>
        string.IsNullOrEmpty(name) ? null : _regiosInfos?.FirstOrDefault(region => region.region == name);

    /// <summary>Finds the address of a region's server, the first of several. Only host names that contain ".com" are looked up.</summary>
    public bool GetRegionIpWithRegionName(string name, out string? ip, out string? port)
    {
        (ip, port) = (null, null);
        // From "a:7001;b:7002" the first entry gives host "a" and port "7001". An unknown region
        // or an entry without a colon doesn't match the pattern and returns false.
        if (GetGameRegionByRegionName(name)?.serverurl.Split(';')[0].Split(':', 2) is not [var host, var text])
            return false;
        port = text;
        if (IPAddress.TryParse(host, out _))
            ip = host;
        else if (host.Contains(".com"))
            ip = Resolve(host);
        // If the host can't be resolved the result is false, although port is already set.
        return ip != null;
    }

    /// <summary>Measures and reports every ten minutes, the first time after ten minutes.</summary>
    public void StartContinueTest()
    {
        // Stops the earlier loop, so that repeated calls don't measure and report in parallel.
        StopRoutine(_loop);
        _loop = StartRoutine(ContinueTest(isLoop: true));
    }

    public IEnumerator ContinueTest(bool isLoop)
    {
        // A single run only measures; the caller has to call ReportInfo if the result should be
        // sent.
        if (!isLoop)
        {
            yield return _PingProbe();
            yield break;
        }
        while (!OrskParam.IsOrskChannel)
        {
            yield return Wait.Seconds(RepeatSeconds);
            yield return _PingProbe();
            ReportInfo();
        }
    }

    public void ReportInfo()
    {
        if (OrskParam.IsOrskChannel || _regionLag.Count == 0)
            return;
        Hall.Ask(new CSReqReportRegionInfo { Groups = { _regionLag } },
            ended: static answer => DebugLogger.Log($"ReportRegionInfo {(answer?.Rsp.ErrCode == RESULT.Success ? "success" : "fail")}"),
            quiet: true);
    }

    /// <summary>Measures all regions at the same time. Tests real connections only if no echo request was answered.</summary>
    IEnumerator _PingProbe()
    {
        // Replaced even if there are no regions, so ReportInfo finds it empty and doesn't send old
        // values. The best region is reset only after that check.
        _regionLag = [];
        if (_regiosInfos is not { Length: > 0 })
            yield break;
        _bestRegion = null;
        var lookup = Task.Run(FindGates); // a name server may take seconds
        yield return Wait.Until(() => lookup.IsCompleted);
        foreach (var (type, eventName) in _tests)
        {
            // Run and manager share this dictionary. Clearing it keeps latencies of the first test
            // out of the second.
            _regionLag.Clear();
            var run = new RegionRun(_regionLag);
            // The separate ping address is used only for echo requests; the connection test needs
            // the real server address. Result doesn't block here, because the lookup has
            // completed.
            foreach (var (region, address) in lookup.Result)
                run.Start(region, type == ProbeType.EnginePing && region.ping is { Length: > 0 } ping ? ping : address, type, TimeOutMs);
            // Look collects what has finished and returns false once no probe is left, so this
            // waits a tenth of a second between looks.
            while (run.Look())
                yield return Wait.Seconds(LookSeconds);
            // Stored and reported even if the run isn't valid; the next test then overwrites it.
            _bestRegion = run.Best;
            Report(eventName);
            if (run.IsValid)
                yield break;
        }
    }

    /// <summary>
    /// Runs on a worker thread, so it must not touch the UI. Regions without a usable address are
    /// left out and get no latency. The caller has checked that the list isn't null.
    /// </summary>
    List<(GameRegion Region, string Address)> FindGates()
    {
        var gates = new List<(GameRegion, string)>();
        foreach (var region in _regiosInfos!)
            if (GetRegionIpWithRegionName(region.region, out var ip, out var port))
                gates.Add((region, $"{ip}:{port}"));
        return gates;
    }

    void Report(string eventName) =>
        PlatformBridge.Instance.SetEvent(eventName, _regionLag.ToDictionary(lag => lag.Key, lag => lag.Value.ToString()));

    static string? Resolve(string host)
    {
        try
        {
            return Dns.GetHostAddresses(host).FirstOrDefault()?.ToString();
        }
        catch (Exception failure) when (failure is SocketException or ArgumentException)
        {
            // A failed lookup drops only this region instead of ending the whole probe.
            return null;
        }
    }
}
