namespace Mirevo.Client.Net;

/// <summary>
/// A connection to a server, which can be opened again and again. The owner calls <see cref="Update"/> once per frame and decides when to
/// reconnect. Everything except completing a connect happens on the main thread. Times are seconds of real time.
/// </summary>
public partial class TcpNetwork : IMsgSource
{
    /// <summary>Time-out for connecting, for the link's own requests and for answers to heartbeats.</summary>
    public const float TimeOut = 5;
    const float RecentConnect = 300;
    /// <summary>Windows error code for a time-out.</summary>
    const int TimedOut = 10060;

    readonly TcpSocket _socket = new();
    readonly CSTcpMsgProcessor _msgProcessor = new();
    readonly DelayRecord _delay = new();
    readonly CSTcpMsg _heartbeat = new(CSMsgID.ReqHeart, new CSReqHeart());
    readonly bool _needSvrId;
    NetworkState _state;
    bool _hasSvrId;
    double _lastHeartbeatTime;
    double _lastRecvMsgTime;
    Action<bool>? _connectResultCallback;

    /// <param name="needSvrId">True for lobby servers, which first send their id and a key.</param>
    public TcpNetwork(bool needSvrId)
    {
        _needSvrId = needSvrId;
        _msgProcessor.Init(_socket);
        _socket.StateChangeCallback += (old, state, code) => DebugLogger.Log($"SocketStateChange:{ServerAddr}: {old}->{state} code:{code}");
        _msgCallbackDict.RegisterMsgCallback(this);
    }

    /// <summary>Old and new state, on every change.</summary>
    public readonly Signal<NetworkState, NetworkState> StateChangeCallback = new();

    /// <summary>Encrypts every link until the server sends its own key.</summary>
    public static byte[] DefaultCryptKey => DefaultKey.Value;

    /// <summary>Any further messages wait for the next frame.</summary>
    public static int MaxRecvMsgCntPerFrame { get; set; } = 100;

    public NetworkState State => _state;
    public bool Connected => _socket.State == SocketState.Connected;
    public UrlPort ServerAddr { get; private set; }
    public UrlPort RealServerAddr => ServerAddr;
    public CSTcpMsgProcessor MsgProcessor => _msgProcessor;

    /// <summary>Sent in the head of every message.</summary>
    public uint ServerId { get; set; }

    /// <summary>0 or less turns heartbeats off. They are sent four seconds early, but at most once per second.</summary>
    public float HeartbeatInterval { get; set; }

    /// <summary>Round trip of the last heartbeat in milliseconds.</summary>
    public int HeartbeatResTime { get; private set; }

    public double LastConnectTime { get; private set; }

    public byte[] CryptKey
    {
        get => _msgProcessor.Cryptor.CryptKey;
        set => _msgProcessor.Cryptor.CryptKey = value;
    }

    public float DelayMs => _delay.Last;
    public float AverageDelayMs => _delay.Average;
    public float MinDelayMs => _delay.Min;
    public float MaxDelayMs => _delay.Max;

    /// <summary>Why the link was closed.</summary>
    public int GetErrorCode => _socket.GetErrorCode;

    public void InitServerAddr(UrlPort address) => ServerAddr = address;

    public void Connect()
    {
        _hasSvrId = false;
        _delay.Reset();
        _msgProcessor.Reset();
        CryptKey = DefaultCryptKey;
        LastConnectTime = _lastHeartbeatTime = _lastRecvMsgTime = Time.Real;
        DebugLogger.Log($"begin connect::{ServerAddr}");
        _socket.Connect(ServerAddr);
        ServerId = (uint)Random.Shared.Next(int.MinValue, int.MaxValue);
        ChangeState(NetworkState.Connecting);
    }

    public void Disconnect(int errorCode)
    {
        _sendQueue.Clear();
        _socket.Close(errorCode);
        if (_state == NetworkState.Disconnected)
            FailWaits(); // of those who wait for the next link
        ChangeState(NetworkState.Disconnected);
    }

    /// <summary>Connects if necessary, and calls back once with whether the link became active.</summary>
    public void WaitConnectResult(Action<bool> callback)
    {
        if (_state == NetworkState.Active)
        {
            callback(true);
            return;
        }
        _connectResultCallback += callback;
        if (_state == NetworkState.Disconnected)
            Connect();
    }

    /// <summary>Call before the next attempt: counts the last one as failed, unless it was long ago.</summary>
    public void CheckConnectFailed()
    {
        if (LastConnectTime != 0 && Time.Real - LastConnectTime <= RecentConnect)
            NetworkProbeMgr.Instance.AddConnectFailedCnt(ServerAddr.ToString());
    }

    public void Update()
    {
        _socket.Update();
        UpdateState();
        if (_socket.State == SocketState.Connecting && Time.Real - LastConnectTime > TimeOut)
        {
            _socket.Close((int)SocketErrorEx.ConnectTimeOut);
            DebugLogger.LogWarning("Connecting TimeOut！");
        }
        if (Connected)
            Receive(); // first: after a long frame the sign of life that seems to be missing is there
        CheckTimeOuts(); // also of what waits for a lost link
        if (!Connected || _state != NetworkState.Active)
            return;
        KeepAlive();
        UpdateSend();
        _socket.Flush();
    }

    void UpdateState() => ChangeState(_socket.State switch
    {
        SocketState.Connecting => NetworkState.Connecting,
        SocketState.Connected when _needSvrId && !_hasSvrId => NetworkState.ReqestingServerId,
        SocketState.Connected => NetworkState.Active,
        _ => NetworkState.Disconnected,
    });

    void ChangeState(NetworkState state)
    {
        if (state == _state)
            return;
        var old = _state;
        _state = state;
        Log.Info($"Link to {ServerAddr}: {old} -> {state}, code {_socket.GetErrorCode}");
        switch (state)
        {
            case NetworkState.Active:
                TellConnectResult(true);
                break;
            case NetworkState.ReqestingServerId:
                RequestServerId();
                break;
            case NetworkState.Disconnected:
                FailWaits();
                TellConnectResult(false);
                break;
        }
        StateChangeCallback.Invoke(old, state);
    }

    void TellConnectResult(bool connected)
    {
        var waiting = _connectResultCallback;
        _connectResultCallback = null;
        waiting?.Invoke(connected);
    }

    void RequestServerId()
    {
        var request = new CSReqApplyHallServer
        {
            ApkVersion = AppUtil.GetAppVersionFull(),
            ChannelId = HostFacts.DownloadChannel,
            DeviceId = DebugConfig.DeviceId ?? Utility.DeviceUniqueId,
            PlatformType = (PLATFORMTYPE)Utility.CurDeviceType,
            Ts = Util.GetSvrDateTimeStamp(),
        };
        SendNow(new CSTcpMsg(CSMsgID.ReqApplyHallServer, request), OnServerId, TimeOut, autoDiscernError: false);
    }

    void OnServerId(CSTcpMsg? msg)
    {
        if (msg?.Rsp.ApplyHallServer is not { Key.Length: CsMsgCryptor.KeyLength } server)
        {
            _socket.Close(TimedOut);
            return;
        }
        _hasSvrId = true;
        ServerId = server.ServerId;
        CryptKey = server.Key.ToByteArray();
        UpdateState();
    }

    void KeepAlive()
    {
        var sinceHeartbeat = Time.Real - _lastHeartbeatTime;
        if (HeartbeatInterval > 0 && sinceHeartbeat > Math.Max(1, HeartbeatInterval - 4) && !IsWaittingMsg(CSMsgID.RspHeart))
            SendHeartbeat();
        else if (_lastHeartbeatTime > _lastRecvMsgTime && sinceHeartbeat > TimeOut)
        {
            DebugLogger.Log($"心跳超时 {_lastHeartbeatTime} {_lastRecvMsgTime} {Time.Real}");
            Disconnect((int)SocketErrorEx.HeartBeatTimeOut);
        }
    }

    void SendHeartbeat()
    {
        _heartbeat.Req.Heart.Time = (ulong)DateTime.UtcNow.Ticks;
        _lastHeartbeatTime = Time.Real;
        SendNow(_heartbeat, null, TimeOut, autoDiscernError: false);
    }

    [CsTcpMsgCallback(CSMsgID.RspHeart)]
    void OnRspHeartBeat(CSRspHeart news)
    {
        if (news.Time == 0) // the body was unreadable
            return;
        var milliseconds = (DateTime.UtcNow.Ticks - (long)news.Time) / TimeSpan.TicksPerMillisecond;
        HeartbeatResTime = (int)Math.Clamp(milliseconds, 0, DelayRecord.CalcDelayMaxLimit);
        _delay.Add(HeartbeatResTime);
    }

    /// <summary>Handles news as if the server had sent them. For samples and tests.</summary>
    internal void Pretend(CSMsgID id, Google.Protobuf.IMessage news) => Pretend(new CSTcpMsg(id, news));

    /// <inheritdoc cref="Pretend(CSMsgID, Google.Protobuf.IMessage)"/>
    internal void Pretend(CSTcpMsg msg) => HandleMsg(msg.Head.MsgId, 0, msg);

    void Receive()
    {
        for (var count = 0; count < MaxRecvMsgCntPerFrame && Connected; count++)
        {
            if (_msgProcessor.Read() is not { } msg)
                break;
            _lastRecvMsgTime = Time.Real;
            if (msg.Head.MsgId is not (CSMsgID.RspHeart or CSMsgID.RspProbeNetDelay or CSMsgID.NtfPvpSeq or CSMsgID.NtfProbeNetDelay))
                DebugLogger.Log($"RecvTcpMsg:{msg.Head.MsgId}");
            HandleMsg(msg.Head.MsgId, msg.MessageType == CSTcpMsgType.Response ? msg.Rsp.Seq : 0, msg);
            if (msg.Head.MsgId == CSMsgID.NtfProbeNetDelay && msg.Ntf.ProbeNetDelay is { } probe)
                AnswerProbe(probe.Number);
        }
    }

    void AnswerProbe(long number)
    {
        if (_state == NetworkState.Active)
            SendNow(new CSTcpMsg(CSMsgID.ReqProbeNetDelay, new CSReqProbeNetDelay { Number = number }), null, TimeOut,
                autoDiscernError: false);
    }
}
