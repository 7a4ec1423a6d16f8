namespace Mirevo.Client.Net;

/// <summary>
/// Measures an address with several echo requests. If none is answered it tests a real connection, because many networks drop echo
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

    /// <summary>Time-out of one attempt in milliseconds.</summary>
    public int TimeOutMs { get; } = timeOutMs;

    /// <summary>Milliseconds; <see cref="TimeOutMs"/> when the address has not answered.</summary>
    public int Time { get; private set; } = timeOutMs;

    /// <summary>How often connecting to this address has failed before.</summary>
    public int ConFailedCnt { get; set; }

    /// <summary><see cref="Time"/> was measured over a real connection.</summary>
    public bool isBusinessPing { get; private set; }

    /// <summary>Call once per frame. Returns true when the measurement is complete.</summary>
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
