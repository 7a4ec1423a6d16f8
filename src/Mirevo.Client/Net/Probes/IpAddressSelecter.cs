namespace Mirevo.Client.Net;

/// <summary>
/// Chooses between a server's own address and others that lead to it. The own one wins at once when it is quick and has never
/// failed; else the quickest of those that failed least.
/// </summary>
public class IpAddressSelecter(string ip, int port, Action<string, int>? complete)
{
    readonly List<string> _checkAddrs = [$"{ip}:{port}"];
    readonly List<IpAddressProbe> _probers = [];

    /// <summary>Milliseconds that are good enough for the own address.</summary>
    public int Threshold { get; set; } = 100;

    public bool TagFinish { get; private set; }

    /// <param name="addresses">With ',' between them.</param>
    public void AddAddr(string addresses)
    {
        foreach (var address in addresses.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (!_checkAddrs.Contains(address))
                _checkAddrs.Add(address);
    }

    public void Start()
    {
        foreach (var address in _checkAddrs)
            NetworkProbeMgr.Instance.AddAddress(address, OnOnseCompleted, 1, NetworkProbeMgr.DefaultPingTimeoutMs);
    }

    void OnOnseCompleted(IpAddressProbe probe)
    {
        if (TagFinish)
            return;
        probe.ConFailedCnt = NetworkProbeMgr.Instance.GetConFailedCnt($"{probe.Ip}:{probe.Port}");
        _probers.Add(probe);
        if (probe.Ip == ip && probe.Port == port && probe.Time <= Threshold && probe.ConFailedCnt == 0)
        {
            TagFinish = true;
            complete?.Invoke(ip, port);
        }
        else if (_probers.Count == _checkAddrs.Count)
            ChooseBest();
    }

    void ChooseBest()
    {
        TagFinish = true;
        if (complete == null)
            return;
        var best = _probers.OrderBy(probe => probe.ConFailedCnt).ThenBy(probe => probe.Time).First();
        PlatformBridge.Instance.SetEvent("LoginConnect", new Dictionary<string, string>
        {
            ["url"] = $"{best.Ip}:{best.Port}",
            ["isBusinessData"] = best.isBusinessPing.ToString(),
            ["ping"] = best.Time.ToString(),
        });
        complete(best.Ip, best.Port);
    }
}
