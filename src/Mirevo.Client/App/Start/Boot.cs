namespace Mirevo.Client.App;

/// <summary>
/// The root of the client. The program creates it once, on a node named "Boot" that holds all managers. It creates the managers, enters
/// the splash, and handles pausing and quitting.
/// </summary>
public partial class Boot : ComponentSingleton<Boot>
{
    /// <summary>Seconds without input until the system may turn off the screen.</summary>
    public const int DefaultSleepTime = 120;

    /// <summary>Splash, login, online or logout.</summary>
    public static Fsm Fsm { get; internal set; } = new();

    /// <summary>Real time, in seconds, when the program started or last resumed.</summary>
    public static double LastResumeTime { get; private set; }

    // Launch parameters of the publishing platform: the id for its monitor, and the scenes of its notices.

    public static string NimbraId { get; private set; } = "";
    public static string NoticeBeforLogin { get; private set; } = "";
    public static string NoticeAfterLogin { get; private set; } = "";
    public static string NoticeRolling { get; private set; } = "";
    public static string NoticeFaceing { get; private set; } = "";
    public static string NoticeLoading { get; private set; } = "";

    /// <summary>Starts the client. Everything else happens in the following frames.</summary>
    public static void Begin() => new Node(nameof(Boot)).Add<Boot>();

    public override void Initialize()
    {
        DebugConfig.Reload();
        StartLog.Note("program");
        MendexManager.CreateInstance().StartPatch();
        Fsm = Fsm.CreateSingleton<GameStateAttribute>();
        LastResumeTime = Time.Real;
        ResManager.CheckAtStart();
        ReadLaunchParameter();
    }

    public override void Uninitialize()
    {
        DebugLogger.Flush();
        if (LogHandler.HasInstance)
            LogHandler.Instance.HandleExceptionCallback -= HandleException;
        if (HallConnector.HasInstance)
            HallConnector.Instance.Disconnect(0);
    }

    protected override void HookStart()
    {
        ChooseLanguages();
        CreateManagers();
        LogHandler.Instance.HandleExceptionCallback += HandleException;
        ApplyMemConfig();
        AddDebugTools();
        StartLog.Note("managers");
        Fsm.EnterState(InitState.Name);
        ShowILState();
    }

    protected override void HookPause(bool paused)
    {
        if (paused)
        {
            DebugLogger.Flush();
            return;
        }
        LastResumeTime = Time.Real;
        DebugConfig.Reload();
        if (GameSettings.HasInstance)
            GameSettings.Instance.ApplySettings();
    }

    static void ReadLaunchParameter()
    {
        if (!OrskParam.IsOrskChannel
            || AppUtil.GetHalvexParam()?.Split(';') is not [_, var monitor, var before, var after, var rolling, var facing, var loading])
            return;
        (NimbraId, NoticeBeforLogin, NoticeAfterLogin) = (monitor, before, after);
        (NoticeRolling, NoticeFaceing, NoticeLoading) = (rolling, facing, loading);
        if (NimbraId != "")
            ApmAgent.Start(NimbraId);
    }

    void AddDebugTools()
    {
        foreach (var tool in TypeFactory.GetTypes(typeof(DebugToolAttribute)))
            Node.Add(tool);
    }

    static void HandleException(string condition, string stackTrace)
    {
        if (DebugLogger.EnableNormalLog)
            DebugLogger.LogError($"{condition}\n{stackTrace}");
        AppUtil.ReportError(condition, stackTrace);
    }

    static void ShowILState()
    {
        if (MendexManager.Instance.InjectException is { Length: > 0 } fault)
            UIPopupRules.Show("Mendex", tips: Localization.GetText("Boot_PatchFailed", fault));
    }
}
