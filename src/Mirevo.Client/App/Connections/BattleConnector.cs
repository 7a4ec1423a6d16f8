using System.Net;

namespace Mirevo.Client.App;

/// <summary>
/// The link to the server of the current match. While <see cref="LoginParam"/> names a match, the connector logs in again after
/// every disconnect, and asks the player after several failures.
/// </summary>
public partial class BattleConnector : Singleton<BattleConnector>, IPlayerData
{
    public enum ConnectionState { Offline = 0, Logining = 1, Online = 2 }

    const float ResponseTimeOut = 5;

    /// <summary>Handles the player's answer to "Try again?".</summary>
    public static readonly Action<ButtonType> OnConfirmRetryLogin = button =>
    {
        if (button == ButtonType.Button1)
        {
            Instance._retries.Count = 0;
            HallConnector.Instance.GrantRetries(); // after a long outage the match lets the player back in through the lobby only
            Instance.Login();
        }
        else if (button == ButtonType.Button2)
            OnlineState.ProcessLogout(false, false, false, false);
    };

    readonly Retries _retries = new();

    public TcpNetwork Network { get; private set; }
    public ConnectionState State { get; private set; }

    /// <summary>Null while there is no match to join.</summary>
    public BattleLoginParam? LoginParam { get; set; }

    public int LoginRetryCnt => _retries.Count;
    public double LastLoginRetryTime => _retries.LastTime;

    public override void Initialize()
    {
        State = ConnectionState.Offline;
        Network = new TcpNetwork(needSvrId: false) { HeartbeatInterval = 1 };
        When(Network.StateChangeCallback, OnNetworkStateChange);
        Hear(Network);
        Network.Refused.Add(Refusals.Show);
        NetworkProbeMgr.Instance.Watch(StatisticsEventNames.PingBattle, () => OnlineState.InMatch && !TagUseYunCeng ? Network : null);
        Repeat(OnUpdate);
        _retries.Network = Retries.Device;
    }

    public override void Uninitialize() => Network.Disconnect(0);

    /// <summary>The server is back, and soon the match is. Who only watches isn't called there.</summary>
    void IPlayerData.Login(CSRspLogin reply)
    {
        UIPopupDialog.Withdraw(OnConfirmRetryLogin);
        _retries.Count = 0;
    }

    /// <summary>Without a match to join this does nothing, and the callback is never called.</summary>
    /// <param name="callback">Gets null if there was no answer.</param>
    public void Login(CSTcpMsg.Callback? callback = null)
    {
        if (LoginParam == null)
            return;
        Disconnect();
        State = ConnectionState.Logining;
        _retries.Begin();
        ChooseAddress(LoginParam.SvrAddr);
        if (TagUseYunCeng || !NetworkProbeMgr.Instance.AccCfg.battleOpen)
        {
            DoLogin(callback);
            return;
        }
        Network.CheckConnectFailed();
        var announced = new UrlPort(LoginParam.SvrAddr);
        NetworkProbeMgr.Instance.GetBetterAddress(announced.Url, announced.Port, 100, (ip, port) =>
        {
            Network.InitServerAddr(new UrlPort(ip, port));
            DoLogin(callback);
        });
    }

    public void Disconnect() => Network.Disconnect(0);

    public static void SendMsg(CSTcpMsg msg, CSTcpMsg.Callback? callback = null, bool canRepeat = false, bool checkTimeout = true,
        bool autoDiscernError = false)
    {
        var battle = Instance;
        if (battle.State == ConnectionState.Offline)
            battle.Login();
        if (canRepeat || !battle.Network.IsWaittingMsg(MsgField.ResponseId(msg.Head.MsgId)))
            battle.Network.Send(msg, callback, checkTimeout ? ResponseTimeOut : 0, autoDiscernError);
    }

    /// <summary>Repeats a request until it is answered or the player leaves the battle.</summary>
    /// <param name="retryItvl">Seconds before the first repetition; the next ones come every second.</param>
    public static void SendMsgUntilSuccess(CSTcpMsg msg, CSTcpMsg.Callback? callback = null, bool checkTimeout = true, float retryItvl = 1,
        bool isRepeat = false)
    {
        var battle = Instance;
        if (!OnlineState.InMatch || battle.State == ConnectionState.Offline && battle.LoginParam == null)
            return;
        if (battle.State == ConnectionState.Offline)
        {
            battle.Login();
            Again(isRepeat);
            return;
        }
        SendMsg(msg, answer =>
        {
            if (answer == null)
                Again(repeat: false);
            else
                callback?.Invoke(answer);
        }, canRepeat: isRepeat);

        void Again(bool repeat) =>
            Scheduler.Instance.AddSingleTask(() => SendMsgUntilSuccess(msg, callback, checkTimeout, 1, repeat), retryItvl);
    }

    /// <summary>A host that is neither an IP address nor contains a dot is the name of a protective gateway.</summary>
    void ChooseAddress(string announced)
    {
        TagUseYunCeng = false;
        if (announced.Split(':') is [var host, var port] && !host.Contains('.') && !IPAddress.TryParse(host, out _))
        {
            TagUseYunCeng = true;
            announced = PlatformBridge.Instance.GetYunCengAddress(host, port);
        }
        if (announced != "")
            Network.InitServerAddr(announced);
    }

    void OnUpdate()
    {
        if (LoginParam != null)
            KeepLoggedIn();
        if (State == ConnectionState.Online)
            UIPopupDialog.Withdraw(OnConfirmRetryLogin);
        Network.Update();
    }

    void KeepLoggedIn()
    {
        if (_retries.NetworkChanged(out var old))
        {
            UIPopupDialog.Withdraw(OnConfirmRetryLogin);
            if (old != Reachability.MobileData)
            {
                Disconnect();
                Login();
            }
        }
        if (State != ConnectionState.Offline || _decision != null && UIPopupDialog.IsWaitingCallback(_decision))
            return;
        if (_retries.IsExhausted)
        {
            if (!UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin))
                UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"),
                    Localization.GetText("PvpLoginFailRetry"), OnConfirmRetryLogin);
        }
        else if (_retries.IsDue)
            Login();
    }

    void OnNetworkStateChange(NetworkState old, NetworkState state)
    {
        if (state != NetworkState.Disconnected)
            return;
        State = ConnectionState.Offline;
        TracerouteMgr.Instance.ReportSilence(Network);
    }

    [CsTcpMsgCallback(CSMsgID.NtfKickoff)]
    void OnKickOff(CSTcpMsg msg)
    {
        Disconnect();
        if (msg.Ntf.KickOff is not { } kickOff)
            return;
        if (kickOff.Reason == REASON.Inactive)
            Login();
        else if (OnlineState.InMatch && !OnlineState.InMatchEnd)
            OnlineState.ProcessLogout(false, false, false, false);
    }
}
