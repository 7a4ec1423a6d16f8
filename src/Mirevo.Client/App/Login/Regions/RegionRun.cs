namespace Mirevo.Client.App;

/// <summary>Measures all regions at the same time. The best region is chosen from the first answers.</summary>
sealed class RegionRun(Dictionary<string, uint> lags)
{
    const int WorstPing = 1000;

    readonly List<GateServerPickConnect> _probes = [];
    bool _found;

    public GameRegion? Best { get; private set; }

    /// <summary>The best region answered in time.</summary>
    public bool IsValid { get; private set; }

    public void Start(GameRegion region, string address, GateServerPickConnect.ProbeType type, int timeOutMs)
    {
        var probe = new GateServerPickConnect(address, timeOutMs, type, region);
        _probes.Add(probe);
        probe.Start();
    }

    /// <summary>Collects finished measurements. Returns false when all are done.</summary>
    public bool Look()
    {
        var best = WorstPing;
        var any = false;
        for (var i = _probes.Count - 1; i >= 0; i--)
        {
            if (!_probes[i].CheckFinishPing(out var valuable, out var ping, out _))
                continue;
            any = true;
            var region = (GameRegion)_probes[i].GetParam()!;
            if (!_found && ping < best)
                (best, IsValid, Best) = (ping, valuable, region);
            lags[region.region] = (uint)ping;
            _probes[i].Dispose();
            _probes.RemoveAt(i);
        }
        _found |= any;
        return _probes.Count > 0;
    }
}
