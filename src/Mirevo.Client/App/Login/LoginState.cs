using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// The login, from the splash to the lobby, in stages. A mask holds the finished ones; <see cref="DoLogin"/> starts the first that is
/// missing. A stage sets its bit when it succeeds, or clears the bits of stages to repeat when it fails, and then calls <see
/// cref="DoLogin"/> again.
/// </summary>
public class LoginState : GameStateSingleton<LoginState>
{
    /// <summary>Seconds.</summary>
    const float VersionCheckBlock = 30;

    /// <summary>Stages reported to the publishing platform's monitor.</summary>
    const eLoginStage ReportedStages = eLoginStage.ResExtract | eLoginStage.GetGateAddr | eLoginStage.NetConnected
        | eLoginStage.ApkUpdated | eLoginStage.ResUpdated
        | eLoginStage.ConfigUpdated | eLoginStage.SDKLogined | eLoginStage.AccountLogined | eLoginStage.ReadyToMain
            | eLoginStage.LoginSuccess;
    internal const string ReportCategory = "LOGIN";

    /// <summary>If the host doesn't answer, the login buttons come back after this many seconds.</summary>
    internal const float ButtonDelay = 15;

    /// <summary>The server has been asked, and its answer takes a moment: time to read something that is needed after the login.</summary>
    public static readonly Signal Waits = new();

    /// <summary>The next login starts automatically, with the channel of the last one.</summary>
    public static bool NeedDoLogin { get; set; }

    public readonly LoginStateCnt LoginCancelCnt = new(eSDKLoginResult.Cancel);
    public readonly LoginStateCnt LoginFailedCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt RetryConnectCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt UpdateTimeoutCnt = new(eSDKLoginResult.Failed);
    public readonly LoginStateCnt LoginToSvrTimeoutCnt = new(eSDKLoginResult.Failed);

    readonly LoginUpdates _updates;
    readonly LoginRegions _regions;
    readonly LoginAddress _address;
    readonly LoginLink _link;
    readonly LoginAccount _account;
    readonly LoginEntry _entry;
    readonly LoginWakeUp _wakeUp;

    /// <summary>The running stage. Starting another stops it.</summary>
    Routine? _routine;
    eLoginStage _loginStage;

    public LoginState() => (_updates, _regions, _address, _link, _account, _entry, _wakeUp) =
        (new(this), new(this), new(this), new(this), new(this), new(this), new(this));

    /// <summary>Holds the stages as states.</summary>
    public StackFsm Fsm { get; private set; }

    public eLoginStage LoginStage => _loginStage;

    /// <inheritdoc cref="LoginRegions.All"/>
    public static GameRegion[]? RegiosInfo => LoginRegions.All;

    /// <inheritdoc cref="LoginRegions.Best"/>
    public GameRegion? RecommendRegion => _regions.Best;

    /// <inheritdoc cref="LoginRegions.ChosenName"/>
    public string SelectRegionName { get => _regions.ChosenName; set => _regions.ChosenName = value; }

    /// <inheritdoc cref="LoginRegions.Chosen"/>
    public GameRegion? SelectRegion => _regions.Chosen;

    /// <inheritdoc cref="LoginRegions.CanAutoLogin"/>
    public bool CanAutoLogin => _regions.CanAutoLogin;

    /// <summary>Null unless the player is at the login.</summary>
    internal UILogin? Window { get; private set; }

    /// <summary>New resources were installed: the game has to log out and unload the old ones.</summary>
    internal bool NeedsRestart { get; set; }

    /// <summary>This login continues one that was interrupted by new resources.</summary>
    internal bool GoesOn { get; private set; }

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
        (GoesOn, NeedsRestart) = (NeedsRestart, false);
        _loginStage = eLoginStage.None;
        _account.Reset();
        _regions.Clear();
        UILogin.CreateInstance();
        Window = UILogin.Instance;
        if (Window == null)
        {
            Plea.Show("Some of the game's files are missing or damaged. Please install the game again.");
            AppUtil.ForceExit();
            return;
        }

        var platform = PlatformBridge.Instance;
        platform.IsWaitforSDKLogin = false;
        When(platform.LoginCallBack, _account.OnSDKLogin);
        When(HallConnector.Instance.LoginDlg, _account.OnLogin);
        When(platform.TokenCheckDlg, _entry.OnTokenCheckResult);
        When(platform.LogoutCallback, _account.OnPlatformLogoutResult);
        platform.ChangeLanguageSubscribe();
        if (OrskParam.IsOrskChannel)
            ApmAgent.BeginSteps(ReportCategory);
        if (!NeedDoLogin)
            return;
        NeedDoLogin = false;
        Window.OnNeedDoLogin();
    }

    public override void OnLeaveState()
    {
        Fsm.LeaveCurrentState();
        _account.Reset();
        UILogin.DestroyInstance();
        Window = null;
        _loginStage = eLoginStage.None;

        PlatformBridge.Instance.IsWaitforSDKLogin = false;
        RemoveDoLoginTask();
        _regions.Clear();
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

    public void ShowProcess(bool show) => Window?.ShowProcess(show);

    /// <summary>Starts the first stage that isn't finished.</summary>
    public void DoLogin()
    {
        Pace.Hurry();
        if (Fsm.CurrentStateName is not (nameof(ResUpdatedState) or nameof(LoginNullState)))
            SetLoginNullState();
        else if (PrepareResources() && FindServer() && !LoginNotices.Instance.Show(DoLogin) && Connect() && Update())
            EnterAccount();
    }

    /// <inheritdoc cref="LoginUpdates.Repair"/>
    public void DoResFix() => _updates.Repair();

    /// <summary>Logs in with the channel of the last login.</summary>
    public void ProcessAutoLogin(int channelId)
    {
        PlatformBridge.Instance.SelectChannelId = channelId;
        DoLogin();
    }

    /// <inheritdoc cref="LoginAccount.LogInWith"/>
    public void InnerDoSDKLogin(int channelId) => _account.LogInWith(channelId);

    /// <inheritdoc cref="LoginWakeUp.LogIn"/>
    public void ProcessOrskParamLogin(Action<int> login) => _wakeUp.LogIn(login);

    public void OnConfirmDiffLogin(ButtonType button, Action<int> login) => _wakeUp.OnConfirm(button, login);

    public void OnBtnConnectRetry(ButtonType button) => _link.OnAnswer(button);

    /// <inheritdoc cref="LoginRegions.Force"/>
    public void SetForceRegion(string? svrUrl) => _regions.Force(svrUrl);

    public void UpdateServerAddressFromSelectRegion() => _regions.UseChosen();

    // What the stages do.

    internal void DoResCombineState() => _updates.Combine();

    internal void DoResExtractState() => _updates.Extract();

    internal void DoGetGateAddrState() => Run(_regions.Load());

    internal void DoGetAccAddrState() => Run(_address.GetOtherWays());

    internal void DoLoadWebNoticeState() =>
        LoginNotices.Instance.LoadWebLoginBeforeNoticeData(() => Complete(eLoginStage.LoadWebNotice), false);

    internal void DoSelectBetterAddrState()
    {
        HallConnector.Instance.Network.CheckConnectFailed();
        Run(_address.SelectBetterAddr());
    }

    internal void DoNetConnectedState() => _link.Connect();

    internal void DoApkUpdateState() => _updates.UpdateProgram();

    internal void DoResUpdateState() => _updates.UpdateResources();

    internal void DoConfigUpdateState() => _updates.UpdateTables();

    internal void DoSDKLoginState() => _account.LogIn();

    internal void DoTokenCheckState() => Run(_entry.CheckToken());

    internal void StopTokenCheck() => Scheduler.Instance.StopRoutine(ref _routine);

    internal void DoReadyToMainState() => Run(_entry.GetReady());

    // What they have in common.

    internal void Complete(eLoginStage stage)
    {
        Note(stage);
        StartLog.Note($"{stage}");
        DoLogin();
    }

    /// <summary>It is finished, but the login waits for something else.</summary>
    internal void Note(eLoginStage stage) => _loginStage |= stage;

    internal void Redo(eLoginStage stages) => _loginStage &= ~stages;

    internal void DropSession(eLoginStage redo)
    {
        Redo(redo);
        HallConnector.Instance.Disconnect(0);
        HallConnector.Instance.ClearSession();
    }

    internal void Prompt(string key, bool bIos = false) => Window?.ShowLoginPrompt(() => Localization.GetText(key), bIos);

    /// <returns>Whether the player has to wait, and was told how long.</returns>
    internal bool TellBlocked(LoginStateCnt failures)
    {
        if (failures.LimitRemainTime < 1 || Window == null)
            return false;
        Window.ShowLoginButton(true);
        UIPopupTips.Show($"{Localization.GetText("Login_57")}({Util.TimeToString((uint)failures.LimitRemainTime, 2)})");
        Prompt("Login_57", true);
        return true;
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
        if (NeedsRestart)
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
        Window?.EnterMainMode();
        if (!Has(eLoginStage.SDKLogined, SDKLoginedState.Name))
            return;
        if (!_loginStage.HasFlag(eLoginStage.AccountLogined))
        {
            _entry.Expect();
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
