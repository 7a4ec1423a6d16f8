namespace Mirevo.Client.Net;

/// <summary>
/// Measures an address: some echo requests, and when none is answered a test over a connection, since many networks drop echo
/// requests.
/// </summary>
public class IpAddressProbe(string ip, int port, int times, Action<IpAddressProbe>? callback, int timeOutMs, bool needBusinessTest)
    : IDisposable
{
    /// <summary>Milliseconds.</summary>
    public const int LongestWait = NetworkProbeMgr.DefaultPingTimeoutMs;

    readonly List<int> _delayMs = [];
    EnginePing? _ping;
    double _preTime;
    int _doTimes;
    GateServerPickConnect? _network;

    public string Ip => ip;
    public int Port => port;

    /// <summary>Milliseconds of one try.</summary>
    public int TimeOutMs { get; } = timeOutMs;

    /// <summary>Milliseconds; <see cref="TimeOutMs"/> when the address has not answered.</summary>
    public int Time { get; private set; } = timeOutMs;

    /// <summary>Connects to the address that failed before.</summary>
    public int ConFailedCnt { get; set; }

    /// <summary>The time comes from the test over a connection.</summary>
    public bool isBusinessPing { get; private set; }

    /// <summary>One step, once a frame; true when the probe is complete.</summary>
    public bool CheckCompleted()
    {
        if (_doTimes < times)
        {
            TakePing();
            if (_doTimes < times)
                return false;
        }
        if (_delayMs.Count > 0)
        {
            Time = Math.Min((int)_delayMs.Average(), TimeOutMs - 1);
            return true;
        }
        return !needBusinessTest || TestConnection();
    }

    public void DoFinish() => callback?.Invoke(this);

    public void Dispose()
    {
        _network?.Dispose();
        _network = null;
        _ping = null;
    }

    void TakePing()
    {
        if (_ping == null)
        {
            _ping = new EnginePing(ip);
            _preTime = Engine.Time.Real;
        }
        var isLate = (Engine.Time.Real - _preTime) * 1000 >= TimeOutMs;
        if (!_ping.IsDone && !isLate)
            return;
        if (_ping.IsDone && _ping.Time >= 0)
            _delayMs.Add(_ping.Time);
        _ping = null;
        _doTimes++;
    }

    bool TestConnection()
    {
        if (_network == null)
        {
            _network = new GateServerPickConnect($"{ip}:{port}", TimeOutMs, GateServerPickConnect.ProbeType.Business);
            _network.Start();
        }
        if (!_network.CheckFinishPing(out var answered, out var ping, out _))
            return false;
        isBusinessPing = answered;
        if (answered)
            Time = ping;
        return true;
    }
}
