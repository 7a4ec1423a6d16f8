namespace Mirevo.Client.Net;

/// <summary>
/// The link to the lobby server, and the login on it. The login stages make the first login; after that the connector logs in
/// again by itself whenever the link drops while the player is online.
/// </summary>
[AutoCreateSingleton]
public partial class HallConnector : Singleton<HallConnector>
{
    public enum ConnectionState { Offline = 0, Logining = 1, Online = 2 }

    public enum PackageCheckState { UnKnow = 0, Checking = 1, UnChecking = 2 }

    const float HeartbeatInterval = 20;
    /// <summary>Seconds for the answer to a request.</summary>
    const float ResponseTimeOut = 5;

    /// <summary>Server messages of the login, each once, for the player to read in the lobby.</summary>
    public readonly List<string> kerropMsgList = [];

    /// <summary>Any value but <see cref="LoginWaitType.None"/> accepts a login reply that comes after its time.</summary>
    public LoginWaitType loginWaitType = LoginWaitType.None;

    /// <summary>Handed out by the last login, repeated by the next one.</summary>
    public string LoginSessionId = "";

    /// <summary>The player's id at the login channel.</summary>
    public string AuthId = "";

    readonly Retries _retries = new();
    ConnectionState _state;
    CSTcpMsg.Callback? msgCallback;
    CSTcpMsg? _answerInTime;

    /// <summary>Old and new state.</summary>
    public event Action<ConnectionState, ConnectionState>? ConnectionStateChangeCallback;

    /// <summary>Every outcome of a login; null when there was no answer.</summary>
    public event CSTcpMsg.Callback? LoginDlg;

    /// <summary>Set once per run by the version check.</summary>
    public static PackageCheckState CheckingState { get; set; }

    /// <summary>The client talks to the review gate, where some features must not show.</summary>
    public static bool TagPackageCheckSkip => CheckingState == PackageCheckState.Checking;

    public TcpNetwork Network { get; private set; }

    /// <summary>True from the start of a reconnecting login until its connect result.</summary>
    public bool IsReconnectLogin { get; private set; }

    public LOGINTYPE LoginType { get; private set; }

    public ConnectionState State
    {
        get => _state;
        private set
        {
            if (value == _state)
                return;
            var old = _state;
            _state = value;
            if (old == ConnectionState.Online && value == ConnectionState.Offline)
                ReportBreak();
            ConnectionStateChangeCallback?.Invoke(old, value);
        }
    }

    public override void Initialize()
    {
        Network = new TcpNetwork(needSvrId: true) { HeartbeatInterval = HeartbeatInterval };
        Network.RegisterMsgCallback(this);
        Network.StateChangeCallback += OnNetworkStateChange;
        Scheduler.Instance.AddLoopTask(OnUpdate, -1, 0, 0);
        if (OrskParam.IsOrskChannel)
            Scheduler.Instance.AddLoopTask(updateNTL, -1, 1, 0);
        CreateLobbyManagers();
    }

    public override void Uninitialize()
    {
        Scheduler.Instance.RemoveTask(OnUpdate);
        Scheduler.Instance.RemoveTask(updateNTL);
        Network.StateChangeCallback -= OnNetworkStateChange;
        Network.UnregisterMsgCallback(this);
        Network.Disconnect(0);
        HasGetNtfPhoneNumber = false;
    }

    /// <summary>Does nothing, and never calls back, unless the connector is offline.</summary>
    public void Login(bool isLogin_Reconnect = false, CSTcpMsg.Callback? callback = null)
    {
        if (State != ConnectionState.Offline)
            return;
        IsReconnectLogin = isLogin_Reconnect;
        LoginType = isLogin_Reconnect ? LOGINTYPE.LoginReconnect : LOGINTYPE.LoginNormal;
        _retries.Begin();
        State = ConnectionState.Logining;
        if (!NetworkProbeMgr.Instance.AccCfg.hallOpen)
        {
            DoLogin(callback);
            return;
        }
        Network.CheckConnectFailed();
        var original = new UrlPort(OriginalSvr);
        NetworkProbeMgr.Instance.GetBetterAddress(original.Url, original.Port, 100, (ip, port) =>
        {
            Network.InitServerAddr(new UrlPort(ip, port));
            DoLogin(callback);
        });
    }

    public void Disconnect(int errorCode) => Network.Disconnect(errorCode);

    public void ClearSession() => LoginSessionId = "";

    /// <summary>Sends a request to the lobby server. While the player is online but the link is down, it logs in first.</summary>
    /// <param name="canRepeat">Else a request whose response is still awaited is not sent again; its callback is never called.</param>
    public static void SendMsg(CSTcpMsg msg, CSTcpMsg.Callback? callback = null, bool canRepeat = false, bool checkTimeout = true,
        bool autoDiscernError = false)
    {
        var hall = Instance;
        if (hall.Network.State == NetworkState.Disconnected && hall.State == ConnectionState.Offline && OnlineState.IsInstanceActive
            && !UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin))
            hall.Login(isLogin_Reconnect: true);
        hall.Queue(msg, callback, canRepeat, checkTimeout, autoDiscernError);
    }

    /// <summary>For the few requests that come before the login.</summary>
    public static void SendPreLoginMsg(CSTcpMsg msg, CSTcpMsg.Callback? callback = null, bool canRepeat = false, bool checkTimeout = true,
        bool autoDiscernError = false)
    {
        var hall = Instance;
        if (hall.Network.State == NetworkState.Disconnected)
        {
            hall.UpdateSvrAddrInfo();
            hall.Network.Connect();
        }
        hall.Queue(msg, callback, canRepeat, checkTimeout, autoDiscernError);
    }

    void Queue(CSTcpMsg msg, CSTcpMsg.Callback? callback, bool canRepeat, bool checkTimeout, bool autoDiscernError)
    {
        if (canRepeat || !Network.IsWaittingMsg(msg.Head.MsgId + 1000))
            Network.Send(msg, callback, checkTimeout ? ResponseTimeOut : 0, autoDiscernError);
    }

    void DoLogin(CSTcpMsg.Callback? callback)
    {
        if (Network.State == NetworkState.Disconnected)
            UpdateSvrAddrInfo();
        msgCallback = callback;
        Network.WaitConnectResult(connected =>
        {
            IsReconnectLogin = false;
            if (connected)
            {
                ReportSuccess();
                SendLoginMsg(msg =>
                {
                    _answerInTime = msg;
                    EndLogin(msg, callback);
                });
                return;
            }
            ReportFail();
            EndLogin(null, callback);
        });
    }

    void EndLogin(CSTcpMsg? msg, CSTcpMsg.Callback? callback)
    {
        if (msg == null)
            State = ConnectionState.Offline;
        else if (!HandleLoginRsp(msg))
            msg = null;
        callback?.Invoke(msg);
        LoginDlg?.Invoke(msg);
    }

    /// <summary>
    /// The server queued the login, and its answer came after the request had been given up. An answer in time comes here too.
    /// </summary>
    [CsTcpMsgCallback(CSMsgID.RspLogin)]
    void OnRspLogin(CSTcpMsg msg)
    {
        var isLate = msg != _answerInTime;
        _answerInTime = null;
        if (isLate && loginWaitType == LoginWaitType.PlayerWait)
            EndLogin(msg, msgCallback);
    }

    /// <summary>They have handlers of their own on this link.</summary>
    static void CreateLobbyManagers()
    {
        PvpStatusManager.CreateInstance();
        EmailDataMgr.CreateInstance();
        FriendsDataMgr.CreateInstance();
        SeasonMgr.CreateInstance();
        ActivityManager.CreateInstance();
        ChessSkinManager.CreateInstance();
        ComposeGoodsManager.CreateInstance();
        GuildManager.CreateInstance();
    }
}
