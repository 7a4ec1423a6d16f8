namespace Mirevo.Client.Net;

/// <summary>
/// Chooses between a server's own address and alternatives. Its own address wins immediately if it is fast and has never
/// failed; otherwise the fastest of those with the fewest failures is used.
/// </summary>
public class IpAddressSelecter(string ip, int port, Action<string, int>? complete)
{
    readonly List<string> _checkAddrs = [$"{ip}:{port}"];
    readonly List<IpAddressProbe> _probers = [];

    /// <summary>If the server's own address answers within this many milliseconds, it is used.</summary>
    public int Threshold { get; set; } = 100;

    public bool TagFinish { get; private set; }

    /// <param name="addresses">Separated by commas.</param>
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
        Usage.Send("LoginConnect", new Dictionary<string, string>
        {
            ["url"] = $"{best.Ip}:{best.Port}",
            ["isBusinessData"] = best.isBusinessPing.ToString(),
            ["ping"] = best.Time.ToString(),
        });
        complete(best.Ip, best.Port);
    }
}
