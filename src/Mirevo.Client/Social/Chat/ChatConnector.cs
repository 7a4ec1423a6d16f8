/*
 * Keeps a second connection beside the lobby's and moves it from Offline through Logining to
 * Online. Login asks the lobby server for an address and a session, then Enter logs in to the chat
 * server with that session. A failure at any of these steps sets the state back to Offline, from
 * where OnUpdate tries again in the lobby while retries are left.
 */
namespace Mirevo.Client.Social;

/// <summary>
/// The link to the chat server. It only listens: what the player says goes over the lobby's link. Nobody is told when it fails, because
/// then the lobby server brings what others say.
/// </summary>
[AutoCreateSingleton]
public class ChatConnector : Singleton<ChatConnector>
{
    public enum ConnectionState { Offline = 0, Logining = 1, Online = 2 }

    readonly Retries _retries = new();

    public TcpNetwork Network { get; private set; }

    public ConnectionState State { get; private set; }

    public override void Initialize()
    {
        Network = new TcpNetwork(needSvrId: false) { HeartbeatInterval = 1 };
        Hear(Network);
        When(Network.StateChangeCallback, OnNetworkStateChange);
        When(HallConnector.Instance.Network.StateChangeCallback, OnHallNetworkChange);
        Repeat(OnUpdate);
    }

    public override void Uninitialize() => Disconnect();

    /// <summary>Asks the lobby server for a chat server, unless there is one.</summary>
    public void Login()
    {
        // Returns before a retry is begun if the lobby link isn't online, so waiting for the lobby
        // doesn't touch the retries.
        if (State == ConnectionState.Offline && HallConnector.Instance.State == HallConnector.ConnectionState.Online)
            Apply();
    }

    void Apply()
    {
        _retries.Begin();
        // Set before the request goes out, as OnUpdate would otherwise see Offline and could ask
        // again while the answer is pending.
        State = ConnectionState.Logining;
        CSRspApplyChat? server = null;
        Hall.Ask(new CSReqApplyChat(), (CSRspApplyChat answer) => server = answer, ended: _ =>
        {
            // Matches no answer as well as a null or empty address, so the connection is tried
            // only with an address to go to.
            if (server is not { ChatTCPSvrAddr.Length: > 0 })
            {
                State = ConnectionState.Offline;
                return;
            }
            Network.InitServerAddr(server.ChatTCPSvrAddr);
            Network.WaitConnectResult(isConnected => Enter(isConnected, server.SessionId));
        }, quiet: true);
    }

    public void Disconnect() => Network.Disconnect(0);

    void Enter(bool isConnected, string session)
    {
        if (!isConnected)
        {
            State = ConnectionState.Offline;
            return;
        }
        Network.SendNow(new CSTcpMsg(CSMsgID.ReqChatLogin, new CSReqChatLogin { SessionId = session, Id = SelfPlayerInfo.UserId }),
            answer =>
            {
                State = answer?.Rsp.ErrCode == RESULT.Success ? ConnectionState.Online : ConnectionState.Offline;
                // Reset only once the login is accepted; a server that connects but refuses the
                // session doesn't clear the count.
                if (State == ConnectionState.Online)
                    _retries.Count = 0;
            }, TcpNetwork.TimeOut, autoDiscernError: false);
    }

    void OnUpdate()
    {
        _retries.NetworkChanged(out _);
        if (OnlineState.InLobby && State == ConnectionState.Offline && _retries is { IsExhausted: false, IsDue: true })
            Login();
        Network.Update();
    }

    void OnHallNetworkChange(NetworkState old, NetworkState now)
    {
        // Without the lobby link no new address or session can be asked for, so the chat link ends
        // with it.
        if (now == NetworkState.Disconnected)
            Disconnect();
    }

    void OnNetworkStateChange(NetworkState old, NetworkState now)
    {
        if (now == NetworkState.Disconnected)
            State = ConnectionState.Offline;
    }

    [CsTcpMsgCallback(CSMsgID.NtfKickoff)]
    void NtfKickOff(CSTcpMsg msg) => Disconnect();
}
