namespace Mirevo.Client.App;

/// <summary>
/// The link to the lobby server, including the login. <see cref="LoginState"/> starts the first login; after that the connector logs in
/// again whenever the link drops while the player is online.
/// </summary>
[AutoCreateSingleton]
public partial class HallConnector : Singleton<HallConnector>
{
    public enum ConnectionState { Offline = 0, Logining = 1, Online = 2 }

    public enum PackageCheckState { UnKnow = 0, Checking = 1, UnChecking = 2 }

    const float HeartbeatInterval = 20;
    /// <summary>Seconds to wait for the answer to a request.</summary>
    const float ResponseTimeOut = 5;

    /// <summary>Messages from the login answers, without duplicates, to be shown in the lobby.</summary>
    public readonly List<string> kerropMsgList = [];

    /// <summary>While this isn't <see cref="LoginWaitType.None"/>, a login answer may arrive after the time-out.</summary>
    public LoginWaitType loginWaitType = LoginWaitType.None;

    /// <summary>Received from the last login and sent with the next one.</summary>
    public string LoginSessionId = "";

    /// <summary>The player's id on the login channel.</summary>
    public string AuthId = "";

    readonly Retries _retries = new();
    ConnectionState _state;
    CSTcpMsg.Callback? _msgCallback;
    CSTcpMsg? _answerInTime;

    /// <summary>Old and new state.</summary>
    public readonly Signal<ConnectionState, ConnectionState> ConnectionStateChangeCallback = new();

    /// <summary>Raised after every login attempt; null if there was no answer.</summary>
    public readonly Signal<CSTcpMsg?> LoginDlg = new();

    /// <summary>Set once per run by the version check.</summary>
    public static PackageCheckState CheckingState { get; set; }

    /// <summary>The client is connected to the server for app reviews, where some features are hidden.</summary>
    public static bool TagPackageCheckSkip => CheckingState == PackageCheckState.Checking;

    /// <summary>The player stays online, so a lost link has to come back.</summary>
    internal static bool IsWanted => OnlineState.IsInstanceActive && !OnlineState.IsLoggingOut;

    public TcpNetwork Network { get; private set; }

    /// <summary>True while a reconnect is trying to reach the server.</summary>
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
            ConnectionStateChangeCallback.Invoke(old, value);
        }
    }

    public override void Initialize()
    {
        Network = new TcpNetwork(needSvrId: true) { HeartbeatInterval = HeartbeatInterval };
        Hear(Network);
        Network.Refused.Add(Refusals.Show);
        NetworkProbeMgr.Instance.Watch(StatisticsEventNames.PingHall, () => OnlineState.InLobby && !TagUseYunCeng ? Network : null);
        When(Network.StateChangeCallback, OnNetworkStateChange);
        Repeat(OnUpdate);
        if (OrskParam.IsOrskChannel)
            Repeat(updateNTL, 0, 1);
    }

    public override void Uninitialize()
    {
        Network.Disconnect(0);
        HasGetNtfPhoneNumber = false;
    }

    /// <summary>Unless the connector is offline this does nothing, and the callback is never called.</summary>
    public void Login(bool isLogin_Reconnect = false, CSTcpMsg.Callback? callback = null)
    {
        if (State != ConnectionState.Offline)
            return;
        PlayerData.CreateManagers();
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
    /// <param name="canRepeat">
    /// If false, a request that is still waiting for its answer isn't sent again, and its callback is never called.
    /// </param>
    public static void SendMsg(CSTcpMsg msg, CSTcpMsg.Callback? callback = null, bool canRepeat = false, bool checkTimeout = true,
        bool autoDiscernError = false)
    {
        Return();
        Instance.Queue(msg, callback, canRepeat, checkTimeout, autoDiscernError);
    }

    /// <summary>For <see cref="Hall"/>.</summary>
    internal static void Send(CSTcpMsg question, CSTcpMsg.Callback answered, float patience)
    {
        Return();
        Instance.Network.Send(question, answered, patience, autoDiscernError: false);
    }

    /// <summary>Sends one of the few requests that are allowed before the login.</summary>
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

    /// <summary>Logs in again if the link is lost.</summary>
    static void Return()
    {
        var hall = Instance;
        if (hall.Network.State == NetworkState.Disconnected && hall.State == ConnectionState.Offline && IsWanted
            && !UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin))
            hall.Login(isLogin_Reconnect: true);
    }

    void Queue(CSTcpMsg msg, CSTcpMsg.Callback? callback, bool canRepeat, bool checkTimeout, bool autoDiscernError)
    {
        if (canRepeat || !Network.IsWaittingMsg(MsgField.ResponseId(msg.Head.MsgId)))
            Network.Send(msg, callback, checkTimeout ? ResponseTimeOut : 0, autoDiscernError);
    }

    void DoLogin(CSTcpMsg.Callback? callback)
    {
        if (Network.State == NetworkState.Disconnected)
            UpdateSvrAddrInfo();
        _msgCallback = callback;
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
        LoginDlg.Invoke(msg);
    }

    /// <summary>
    /// Handles login answers that arrive after the time-out because the server had queued the player. Answers in time also arrive here.
    /// </summary>
    [CsTcpMsgCallback(CSMsgID.RspLogin)]
    void OnRspLogin(CSTcpMsg msg)
    {
        var isLate = msg != _answerInTime;
        _answerInTime = null;
        if (isLate && loginWaitType == LoginWaitType.PlayerWait)
            EndLogin(msg, _msgCallback);
    }
}
