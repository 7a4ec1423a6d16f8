namespace Mirevo.Client.Net;

/// <summary>
/// Measures once how long an address takes to answer, with an echo request or by connecting and timing a message there and
/// back. The owner polls it every frame and disposes it when it has finished.
/// </summary>
public sealed class GateServerPickConnect(string url, int maxTime = GateServerPickConnect.DefaultTime,
    GateServerPickConnect.ProbeType type = default, object? param = null) : IDisposable
{
    public enum ProbeType { EnginePing = 0, Business = 1 }

    const int DefaultTime = 1000;
    const int _magnitude = 1000;

    readonly TcpNetwork _network = new(needSvrId: false) { HeartbeatInterval = 20 };
    EnginePing? _enginePing;
    int _ping = DefaultTime;
    double _preTime;
    double _watchPing;
    bool _isFinish;
    bool _valuable;

    bool IsLate => (Time.Real - _preTime) * _magnitude >= maxTime;

    public void Start()
    {
        _preTime = Time.Real;
        Scheduler.Instance.AddLoopTask(OnUpdate, -1, 0, 0);
        if (type == ProbeType.EnginePing)
            _enginePing = new EnginePing(url.Split(':')[0]);
        else
            Connect();
    }

    /// <summary>Whether the probe has finished.</summary>
    /// <param name="valuable">Whether the address answered in time.</param>
    /// <param name="ping">Milliseconds; 1000 without an answer.</param>
    public bool CheckFinishPing(out bool valuable, out int ping, out string address)
    {
        (valuable, ping, address) = (_valuable, _ping, url);
        return _isFinish;
    }

    public object? GetParam() => param;

    public void Dispose()
    {
        _isFinish = true;
        Scheduler.Instance.RemoveTask(OnUpdate);
        _network.Disconnect(0);
    }

    /// <summary>The time for connecting isn't measured, but counts towards the time-out.</summary>
    void Connect()
    {
        _network.InitServerAddr(url);
        _network.WaitConnectResult(connected =>
        {
            if (!connected || _isFinish)
                return;
            _watchPing = Time.Real;
            _network.SendNow(new CSTcpMsg(CSMsgID.ReqPingTest, new CSReqPingTest()), OnAnswer, TcpNetwork.TimeOut, autoDiscernError: false);
        });
    }

    void OnAnswer(CSTcpMsg? msg)
    {
        if (msg == null || _isFinish)
            return;
        _ping = (int)((Time.Real - _watchPing) * _magnitude);
        _isFinish = _valuable = true;
    }

    void OnUpdate()
    {
        _network.Update();
        if (_enginePing is { IsDone: true })
        {
            _isFinish = true;
            if (_enginePing.Time >= 0)
                (_ping, _valuable) = (_enginePing.Time, true);
        }
        if (!_isFinish && IsLate)
        {
            _isFinish = true;
            _network.Disconnect(0);
            DebugLogger.Log($"No answer from {url} in {maxTime} ms.");
        }
        if (_isFinish)
            Scheduler.Instance.RemoveTask(OnUpdate);
    }
}
