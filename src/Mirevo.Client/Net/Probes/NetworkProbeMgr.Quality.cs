using System.Globalization;

namespace Mirevo.Client.Net;

/// <summary>Measures the quality of the current link for the statistics.</summary>
public partial class NetworkProbeMgr
{
    /// <summary>Seconds between polls. The next value is the time between two measurements of the same link.</summary>
    const float CheckPeriod = 5;
    const float CheckInterval = 300;
    const int _checkTimes = 4;

    readonly List<WatchedLink> _watched = [];

    /// <summary>Measures a link now and then while it is in use.</summary>
    /// <param name="link">Null while it isn't.</param>
    public void Watch(string reportName, Func<TcpNetwork?> link) => _watched.Add(new WatchedLink(reportName, link));

    public void CheckNetStateAndReport()
    {
        foreach (var watched in _watched)
            if (watched.IsDue && watched.Link() is { } link)
                Check(watched, link.ServerAddr);
    }

    void Check(WatchedLink watched, UrlPort address)
    {
        watched.LastCheck = Time.Real;
        var results = new List<IpAddressProbe>();
        for (var i = 0; i < _checkTimes; i++)
            AddAddress(address.Url, address.Port, probe =>
            {
                results.Add(probe);
                if (results.Count == _checkTimes)
                    DoReport(watched.ReportName, results);
            }, 1, DefaultPingTimeoutMs, needBusinessTest: false);
    }

    static void DoReport(string reportName, List<IpAddressProbe> probes) =>
        Usage.Send(reportName, Summarize([.. probes.Select(probe => probe.Time)], $"{probes[0].Ip}:{probes[0].Port}"));

    /// <param name="times">Milliseconds. A value at the time-out counts as lost.</param>
    internal static Dictionary<string, string> Summarize(int[] times, string address)
    {
        var answered = times.Where(time => time < DefaultPingTimeoutMs).ToArray();
        var lost = times.Length - answered.Length;
        return new()
        {
            ["LossRate"] = ((float)lost / times.Length).ToString(CultureInfo.InvariantCulture),
            ["LossTimes"] = lost.ToString(),
            ["Times"] = times.Length.ToString(),
            ["Average"] = ((int)answered.DefaultIfEmpty().Average()).ToString(),
            ["Max"] = answered.DefaultIfEmpty().Max().ToString(),
            ["Min"] = answered.DefaultIfEmpty().Min().ToString(),
            ["IpPort"] = address,
        };
    }

    sealed class WatchedLink(string reportName, Func<TcpNetwork?> link)
    {
        public string ReportName => reportName;

        public Func<TcpNetwork?> Link => link;

        public double LastCheck { get; set; }

        public bool IsDue => LastCheck == 0 || Time.Real - LastCheck >= CheckInterval;
    }
}
