using System.Globalization;

namespace Mirevo.Client.Net;

/// <summary>Measures the quality of the current link for the statistics.</summary>
public partial class NetworkProbeMgr
{
    /// <summary>Seconds between polls. The next value is the time between two measurements of the same link.</summary>
    const float CheckPeriod = 5;
    const float CheckInterval = 300;
    const int _checkTimes = 4;

    readonly List<IpAddressProbe> _hallResults = [];
    readonly List<IpAddressProbe> _battleResults = [];
    double _preHallCheck;
    double _preBattleCheck;

    public void CheckNetStateAndReport()
    {
        if (HallState.IsInstanceActive && !HallConnector.Instance.TagUseYunCeng)
            Check(HallConnector.Instance.Network, ref _preHallCheck, _hallResults, "PingHall");
        if (BattleState2.IsInstanceActive && !BattleConnector.Instance.TagUseYunCeng)
            Check(BattleConnector.Instance.Network, ref _preBattleCheck, _battleResults, "PingBattle");
    }

    void Check(TcpNetwork link, ref double last, List<IpAddressProbe> results, string reportName)
    {
        if (last != 0 && Time.Real - last < CheckInterval)
            return;
        last = Time.Real;
        results.Clear();
        for (var i = 0; i < _checkTimes; i++)
            AddAddress(link.ServerAddr.Url, link.ServerAddr.Port, probe =>
            {
                results.Add(probe);
                if (results.Count == _checkTimes)
                    DoReport(reportName, results);
            }, 1, DefaultPingTimeoutMs, needBusinessTest: false);
    }

    static void DoReport(string reportName, List<IpAddressProbe> probes) =>
        PlatformBridge.Instance.SetEvent(reportName, Summarize([.. probes.Select(probe => probe.Time)], $"{probes[0].Ip}:{probes[0].Port}"));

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
}
