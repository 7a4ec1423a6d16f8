namespace Mirevo.Client.Lobby;

/// <summary>
/// The player is in the lobby: logged in and not in a battle. Every screen of the lobby is a state of <see cref="Fsm"/>, and all code
/// uses it to switch between screens.
/// </summary>
public partial class HallState() : OnlineStateSingleton<HallState>(Place.Lobby)
{
    const float BgmFadeIn = 2, MusicWhileLoading = .45f;

    /// <summary>The player has left the lobby, and its windows are closed.</summary>
    public static readonly Signal Left = new();

    /// <summary>Held from the login until the lobby opens with it.</summary>
    EngineResHandle? _mainScreen;

    public StackFsm Fsm { get; private set; }

    public override void Initialize()
    {
        Fsm = StackFsm.CreateSingleton<HallStateAttribute>(HallMainState.Name);
        Fsm.StateChangeCallback += OnHallStateChange;
        LoginState.Waits.Add(ReadAhead);
        BattleConnector.Reached.Add(LeaveNow);
        BattleConnector.GivenUp.Add(Reopen);
    }

    public override void Uninitialize()
    {
        BattleConnector.Reached.Remove(LeaveNow);
        BattleConnector.GivenUp.Remove(Reopen);
    }

    public override void OnEnterState(object? arg)
    {
        GameSettings.Instance.ApplySettings();
        When(UIPopupPlayVideo.Over, PlayBgm);
        When(UIPopupCommonOpenBox.Opened, isOpen => PlayBgm(!isOpen));
        if (!UIPopupPlayVideo.HasInstance)
            PlayBgm(true);
        if (PlatformBridge.Instance.NeedQuerySkus)
            PlatformBridge.Instance.QuerySkus();
        PlatformBridge.Instance.GetPayUnitId();
        if (PlatformBridge.Instance.NeedVerifyReceipt)
            PlatformBridge.Instance.CheckPaymentState();
        ChatConnector.Instance.Login();
        EnterDefaultState();
        _mainScreen?.DecRef();
        _mainScreen = null;
        HallConnector.Instance.ShowUnreadNotice();
        HallConnector.Instance.SetAntiAddiction();
        PlatformBridge.Instance.PerformAntiAddiction();
        GateServerPickMgr.Instance.ReportInfo();
        GateServerPickMgr.Instance.StartContinueTest();
        SpectatorMgr.Instance.ReqHaveThirdPvp();
        PvpStatusManager.Instance.CheckPvpReconnect();
        MemoryControlSystem.Instance.HasLeftovers = true;
    }

    /// <summary>Also called as soon as a battle server is reached, to close the lobby before the battle starts.</summary>
    public override void OnLeaveState()
    {
        MemoryControlSystem.Instance.HasLeftovers = false;
        var isToMatch = BattleConnector.Instance.LoginParam != null;
        CMatch.StopMatch(isToMatch);
        Fsm.LeaveCurrentState();
        if (!isToMatch)
            PlayBgm(false);
        UIMenuManager.Close(Stay.Lobby);
        Left.Invoke();
        ChatMgr.Instance.Leave();
        Tween.KillAll();
        PicDownloadMgr.Instance.ClearUrlSprite();
        CitySceneManager.DestroyInstance(); // after the windows, which would bring it back
        CityRoleCamera.DestroyInstance();
        if (isToMatch && AudioManager.HasInstance)
            AudioManager.Instance.SoftenBgm(MusicWhileLoading, BgmFadeIn);
    }

    /// <summary>To the screen before. Does nothing outside the lobby.</summary>
    public static void GoBack()
    {
        if (IsInstanceActive)
            Instance.Fsm.GoBack();
    }

    /// <summary>Starts a random lobby tune or stops the music.</summary>
    public void PlayBgm(bool play)
    {
        if (!AudioManager.HasInstance)
            return;
        if (!play)
            AudioManager.Instance.SetBgm("");
        else if (GlobalConfig.Instance.HallBgm is { Count: > 0 } tunes)
            AudioManager.Instance.SetBgmFadeIn(tunes[Rand.Shared.Range(0, tunes.Count)], BgmFadeIn);
    }

    void PlayBgm() => PlayBgm(true);

    /// <summary>It closed when the server of the match was reached.</summary>
    void Reopen()
    {
        if (IsInstanceActive && Fsm.TopStateName == null)
            OnEnterState(null);
    }

    /// <summary>One thing at a time: first the main screen, again after a logout, which unloads everything.</summary>
    void ReadAhead()
    {
        if (_mainScreen != null && EngineResLoader.GetResHandle(UIHallMain.ResKey) == _mainScreen)
        {
            ConfigManagerProcessor.LoadAllConfig(); // if the server then changes a table, they are loaded anew
            return;
        }
        _mainScreen = EngineResLoader.GetOrLoadResHandle(UIHallMain.ResKey, sync: true);
        _mainScreen.IncRef();
    }

    static void OnHallStateChange(eFsmStateChange phase, string? oldState, string? newState)
    {
        if (string.IsNullOrEmpty(newState))
            return;
        CitySceneManager.Instance.SwitchScene(newState, phase);
        if (phase == eFsmStateChange.OldLeave)
            Curtain.Open();
    }
}
