using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// The login, from the splash to the lobby, in stages. A mask holds the finished ones; <see cref="DoLogin"/> starts the first that is
/// missing. A stage sets its bit when it succeeds, or clears the bits of stages to repeat when it fails, and then calls <see
/// cref="DoLogin"/> again.
/// </summary>
public partial class LoginState : GameStateSingleton<LoginState>
{
    /// <summary>Seconds.</summary>
    const float VersionCheckBlock = 30;

    /// <summary>Stages reported to the publishing platform's monitor.</summary>
    const eLoginStage ReportedStages = eLoginStage.ResExtract | eLoginStage.GetGateAddr | eLoginStage.NetConnected
        | eLoginStage.ApkUpdated | eLoginStage.ResUpdated
        | eLoginStage.ConfigUpdated | eLoginStage.SDKLogined | eLoginStage.AccountLogined | eLoginStage.ReadyToMain
            | eLoginStage.LoginSuccess;
    const string ReportCategory = "LOGIN";

    /// <summary>The next login starts automatically, with the channel of the last one.</summary>
    public static bool NeedDoLogin { get; set; }

    public readonly LoginStateCnt LoginCancelCnt = new(eSDKLoginResult.Cancel);
    public readonly LoginStateCnt LoginFailedCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt RetryConnectCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt UpdateTimeoutCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt LoginToSvrTimeoutCnt = new(eSDKLoginResult.Failed);

    UILogin? _login;

    /// <summary>The running stage. Starting another stops it.</summary>
    Routine? _routine;
    eLoginStage _loginStage;

    /// <summary>New resources were installed: the game has to log out and unload the old ones.</summary>
    bool _needRelogin;

    /// <summary>This login continues one that was interrupted by new resources.</summary>
    bool _autoLoginThisTime;

    /// <summary>Holds the stages as states.</summary>
    public StackFsm Fsm { get; private set; }

    public eLoginStage LoginStage => _loginStage;

    /// <summary>Cancels the next scheduled attempt.</summary>
    public static void RemoveDoLoginTask()
    {
        if (HasInstance)
            Scheduler.Instance.RemoveTask(Instance.DoLogin);
    }

    public override void Initialize() => Fsm = StackFsm.CreateSingleton<LoginStateAttribute>(null);

    public override void OnEnterState(object? arg)
    {
        UpdateTimeoutCnt.LimitCD = VersionCheckBlock;
        TableUpdate.DestroyInstance();
        ServerDataConfigMgr.DestroyInstance();
        (_autoLoginThisTime, _needRelogin) = (_needRelogin, false);
        _loginStage = eLoginStage.None;
        _sdkLoginDelay = ShortestLoginDelay;
        RegiosInfo = null;
        UILogin.CreateInstance();
        _login = UILogin.Instance;

        var platform = PlatformBridge.Instance;
        platform.IsWaitforSDKLogin = false;
        When(platform.LoginCallBack, OnSDKLogin);
        When(HallConnector.Instance.LoginDlg, OnLogin);
        When(platform.TokenCheckDlg, OnTokenCheckResult);
        When(platform.LogoutCallback, OnPlatformLogoutResult);
        platform.ChangeLanguageSubscribe();
        if (OrskParam.IsOrskChannel)
            ApmAgent.BeginSteps(ReportCategory);
        if (!NeedDoLogin)
            return;
        NeedDoLogin = false;
        _login?.OnNeedDoLogin();
    }

    public override void OnLeaveState()
    {
        Fsm.LeaveCurrentState();
        _sdkLoginDelay = ShortestLoginDelay;
        UILogin.DestroyInstance();
        _login = null;
        _loginStage = eLoginStage.None;

        PlatformBridge.Instance.IsWaitforSDKLogin = false;
        RemoveDoLoginTask();
        RegiosInfo = null;
        Scheduler.Instance.StopRoutine(ref _recommendRegionRoutine);
        Scheduler.Instance.StopRoutine(ref _routine);

        var resources = ResManager.Instance;
        resources.ClearResourceUpdateCallBack();
        resources.ClearApkUpdateCallback();
        resources.ClearResourceExtractCallback();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false); // the player waits for the lobby
    }

    /// <summary>Starts or continues the login.</summary>
    public void ProcessLogin() => DoLogin();

    public void SetLoginNullState() => Fsm.EnterState(LoginNullState.Name);

    /// <param name="delay">Seconds.</param>
    public void OnDelayLogin(float delay) => Run(LoginAfter(delay));

    public void ShowProcess(bool show) => _login?.ShowProcess(show);

    /// <summary>Starts the first stage that isn't finished.</summary>
    public void DoLogin()
    {
        Pace.Hurry();
        if (Fsm.CurrentStateName is not (nameof(ResUpdatedState) or nameof(LoginNullState)))
            SetLoginNullState();
        else if (PrepareResources() && FindServer() && !ShowNotices() && Connect() && Update())
            EnterAccount();
    }

    bool PrepareResources() => Has(eLoginStage.ResCombine, ResCombineState.Name) && Has(eLoginStage.ResExtract, ResExtractState.Name);

    /// <summary>Servers of the publishing platform have a single address, so there are no others to look for.</summary>
    bool FindServer() => Has(eLoginStage.GetGateAddr, GetGateAddrState.Name)
        && (OrskParam.IsOrskChannel || Has(eLoginStage.GetAccAddr, GetAccAddrState.Name))
        && Has(eLoginStage.LoadWebNotice, LoadWebNoticeState.Name);

    bool Connect() =>
        (OrskParam.IsOrskChannel || !NetworkProbeMgr.Instance.AccCfg.hallOpen
            || Has(eLoginStage.SelectBetterAddr, SelectBetterAddrState.Name))
        && Has(eLoginStage.NetConnected, NetConnectedState.Name);

    bool Update()
    {
        if (!Has(eLoginStage.ApkUpdated, ApkUpdatedState.Name) || !Has(eLoginStage.ResUpdated, ResUpdatedState.Name))
            return false;
        if (_needRelogin)
        {
            ParentFsm!.EnterState(LogoutState.Name, true);
            return false;
        }
        if (ServerDataConfigMgr.TagUserSvrCfg)
            return Has(eLoginStage.ConfigUpdated, ConfigUpdatedState.Name);
        Report(eLoginStage.ConfigUpdated);
        return true;
    }

    void EnterAccount()
    {
        ConfigManagerProcessor.LoadAllConfig();
        _login?.EnterMainMode();
        if (!Has(eLoginStage.SDKLogined, SDKLoginedState.Name))
            return;
        if (!_loginStage.HasFlag(eLoginStage.AccountLogined))
        {
            _bWaitTokenCheckResult = true;
            HallConnector.Instance.Login();
            return;
        }
        Report(eLoginStage.AccountLogined);
        if (Has(eLoginStage.TokenCheck, TokenCheckState.Name) && Has(eLoginStage.ReadyToMain, ReadyToMainState.Name))
        {
            ShowProcess(false);
            Report(eLoginStage.LoginSuccess);
            Run(GoOnline());
        }
    }

    IEnumerator GoOnline()
    {
        yield return Wait.EndOfFrame;
        Curtain.Close();
        ParentFsm!.EnterState(OnlineState.Name);
    }

    /// <summary>Returns whether the stage is finished; if not, starts it.</summary>
    bool Has(eLoginStage stage, string state)
    {
        if (_loginStage.HasFlag(stage))
        {
            Report(stage);
            return true;
        }
        Fsm.EnterState(state);
        return false;
    }

    void Complete(eLoginStage stage)
    {
        _loginStage |= stage;
        StartLog.Note($"{stage}");
        DoLogin();
    }

    void Redo(eLoginStage stages) => _loginStage &= ~stages;

    static void Report(eLoginStage stage)
    {
        if (!OrskParam.IsOrskChannel || (stage & ReportedStages) == 0)
            return;
        var name = stage == eLoginStage.ResExtract ? "DoResExtract" : $"{stage}";
        ApmAgent.PostStep(ReportCategory, (int)stage, isReached: true, name, name + " Success");
    }

    void Run(IEnumerator steps) => Scheduler.Instance.StartRoutine(steps, ref _routine);

    IEnumerator LoginAfter(float delay)
    {
        yield return Wait.Seconds(delay);
        DoLogin();
    }
}
