using System.Net;

namespace Mirevo.Client.Net;

/// <summary>Measures server addresses, remembers failures, and finds the best address of a server.</summary>
[AutoCreateSingleton]
public partial class NetworkProbeMgr : Singleton<NetworkProbeMgr>
{
    public const int DefaultPingTimeoutMs = 1000;

    readonly List<IpAddressProbe> _workList = [];
    readonly List<IpAddressSelecter> _selecters = [];
    readonly Dictionary<string, int> _conFailedCnts = [];

    /// <summary>The list of alternative addresses has been loaded.</summary>
    public bool TagInited { get; set; }

    public AccelerateConfig AccCfg { get; set; } = new();

    public override void Initialize() => Repeat(CheckNetStateAndReport, CheckPeriod, CheckPeriod);

    public override void Uninitialize()
    {
        Scheduler.Instance.RemoveTask(OnUpdate);
        _workList.ForEach(probe => probe.Dispose());
    }

    /// <param name="address">"host:port".</param>
    public void AddConnectFailedCnt(string address)
    {
        if (address != "")
            _conFailedCnts[address] = GetConFailedCnt(address) + 1;
    }

    public int GetConFailedCnt(string address) => _conFailedCnts.GetValueOrDefault(address);

    /// <summary>Measures an address and calls back when done. Ignores an empty address.</summary>
    public void AddAddress(string ip, int port, Action<IpAddressProbe>? callback, int times, int timeOutMs, bool needBusinessTest = true)
    {
        if (string.IsNullOrEmpty(ip))
            return;
        _workList.Add(new IpAddressProbe(ip, port, times, callback, timeOutMs, needBusinessTest));
        Work();
    }

    public void AddAddress(string address, Action<IpAddressProbe>? callback, int times, int timeOutMs)
    {
        var parsed = new UrlPort(address);
        AddAddress(parsed.Url == "" ? address : parsed.Url, parsed.Port, callback, times, timeOutMs);
    }

    /// <summary>Calls back with the best address, immediately if there are no alternatives.</summary>
    /// <param name="threshold">Ignored; <see cref="AccelerateConfig.threshold"/> is used.</param>
    public void GetBetterAddress(string ip, int port, int threshold, Action<string, int> callback)
    {
        var entry = IPAddress.TryParse(ip, out _) ? AccCfg.iplist.FirstOrDefault(entry => entry.origin == $"{ip}:{port}") : null;
        if (entry == null)
        {
            callback(ip, port);
            return;
        }
        var selecter = new IpAddressSelecter(ip, port, callback) { Threshold = AccCfg.threshold };
        selecter.AddAddr(entry.appa);
        selecter.AddAddr(entry.aws);
        selecter.AddAddr(entry.akamai);
        _selecters.Add(selecter);
        selecter.Start();
        Work();
    }

    void Work()
    {
        Scheduler.Instance.RemoveTask(OnUpdate);
        Scheduler.Instance.AddLoopTask(OnUpdate, -1, 0, 0);
    }

    void OnUpdate()
    {
        for (var i = _workList.Count - 1; i >= 0; i--)
        {
            var probe = _workList[i];
            if (!probe.CheckCompleted())
                continue;
            _workList.RemoveAt(i);
            probe.DoFinish();
            probe.Dispose();
        }
        _selecters.RemoveAll(static selecter => selecter.TagFinish);
        if (_workList.Count == 0 && _selecters.Count == 0)
            Scheduler.Instance.RemoveTask(OnUpdate);
    }
}
