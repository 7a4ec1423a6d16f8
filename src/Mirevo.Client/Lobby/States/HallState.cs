namespace Mirevo.Client.Lobby;

/// <summary>
/// The player stands in the lobby: logged in and in no battle. Every screen of the lobby is a state of <see cref="Fsm"/>, and all code
/// goes from screen to screen through it.
/// </summary>
public partial class HallState : OnlineStateSingleton<HallState>
{
    const float BgmFadeIn = 2;

    public StackFsm Fsm { get; private set; }

    public override void Initialize()
    {
        Fsm = StackFsm.CreateSingleton<HallStateAttribute>(HallMainState.Name);
        Fsm.StateChangeCallback += OnHallStateChange;
    }

    public override void OnEnterState(object? arg)
    {
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        GameSettings.Instance.ApplySettings();
        if (!UIPopupPlayVideo.HasInstance)
            PlayBgm(true);
        if (PlatformBridge.Instance.NeedQuerySkus)
            PlatformBridge.Instance.QuerySkus();
        PlatformBridge.Instance.GetPayUnitId();
        if (PlatformBridge.Instance.NeedVerifyReceipt)
            PlatformBridge.Instance.CheckPaymentState();
        ChatConnector.Instance.Login();
        EnterDefaultState();
        HallConnector.Instance.SetAntiAddiction();
        PlatformBridge.Instance.PerformAntiAddiction();
        GateServerPickMgr.Instance.ReportInfo();
        GateServerPickMgr.Instance.StartContinueTest();
        SpectatorMgr.Instance.ReqHaveThirdPvp();
        PvpStatusManager.Instance.CheckPvpReconnect();
    }

    /// <summary>Also called when a battle server is reached, so that the lobby is gone before the battle is there.</summary>
    public override void OnLeaveState()
    {
        CMatch.StopMatch();
        PlayBgm(false);
        Fsm.LeaveCurrentState();
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
        CloseAll();
    }

    /// <summary>One of the lobby's tunes, or silence.</summary>
    public void PlayBgm(bool play)
    {
        if (!AudioManager.HasInstance)
            return;
        if (!play)
            AudioManager.Instance.SetBgm("");
        else if (GlobalConfig.Instance.HallBgm is { Count: > 0 } tunes)
            AudioManager.Instance.SetBgmFadeIn(tunes[Rand.Shared.Range(0, tunes.Count)], BgmFadeIn);
    }

    static void OnHallStateChange(eFsmStateChange phase, string? oldState, string? newState)
    {
        if (!string.IsNullOrEmpty(newState))
            CitySceneManager.Instance.SwitchScene(newState, phase);
    }
}
