namespace Mirevo.Client.App;

/// <summary>Asks the server before the login which tables, settings and texts it has, and fetches those that are new.</summary>
[AutoCreateSingleton]
public partial class TableUpdate : Singleton<TableUpdate>
{
    /// <summary>Attempts for the list or a file before the client continues with its own copy.</summary>
    const int MostRequests = 5;
    /// <summary>Seconds between attempts.</summary>
    const double Pause = 1;

    Action<EConfigUpdateState, string, bool>? _stateCallback;
    bool _tagNeedUpdateCheck;
    string? _latestVersion;
    int _listRequests;
    int _cfgNeedUpdateCount;
    int _downloadedCount;
    double _getConfigStartTime = Time.Real;
    double _nextRequestTime;

    /// <summary>The server's list has to be requested.</summary>
    public bool TagNeedUpdateCheck
    {
        get => _tagNeedUpdateCheck;
        set
        {
            _tagNeedUpdateCheck = value;
            if (value)
                TagAllConfigUpdated = false;
        }
    }

    public bool TagAllConfigUpdated { get; set; } = true;

    static ServerDataConfigMgr Store => ServerDataConfigMgr.Instance;

    public override void Initialize()
    {
        Repeat(_OnUpdate);
        Hear(HallConnector.Instance.Network);
        When(Localization.LanguageChanged, _OnLanguageChanged);
    }

    /// <param name="callback">Called with the state, a text for the player and, at the end, whether to restart the login.</param>
    public void ProcessConfigUpdate(Action<EConfigUpdateState, string, bool>? callback)
    {
        _stateCallback = callback;
        (_listRequests, _nextRequestTime) = (0, 0);
        TagNeedUpdateCheck = true;
        _stateCallback?.Invoke(EConfigUpdateState.Checking, "", false);
        AskForList();
    }

    void _OnUpdate()
    {
        if (TagNeedUpdateCheck)
            AskForList();
        else if (!TagAllConfigUpdated)
        {
            _stateCallback?.Invoke(EConfigUpdateState.Updating, _ConfigUpdateTips(), false);
            _CheckDoReqUpdateConfigDatas();
        }
    }

    void AskForList()
    {
        if (IsWaiting(CSMsgID.RspGdcommonBin) || Time.Real < _nextRequestTime)
            return;
        if (_listRequests++ < MostRequests)
        {
            _nextRequestTime = Time.Real + Pause;
            ReqGetTableConfigInfo(null, null);
            return;
        }
        Log.Error("The server didn't send its list of tables. The game continues with the local tables.");
        TagNeedUpdateCheck = false;
        Complete();
    }

    void _CheckDoReqUpdateConfigDatas()
    {
        if (IsWaiting(CSMsgID.RspGdcommonbinData))
            return;
        var missing = Store.Files.Where(data => data.Requests <= MostRequests && data.IsNeedUpdate()
            && CheckNeedUpdateTableCfg(data, writeEmpty: true)).ToList();
        if (missing.Count == 0)
        {
            Complete();
            return;
        }
        if (Time.Real < _nextRequestTime)
            return;
        _nextRequestTime = Time.Real + Pause;
        foreach (var data in missing)
            if (data.Requests++ < MostRequests)
                ReqGetTableConfigData(data.FileName, data.ConfTyp, null);
            else
                Log.Error($"The server didn't send '{data.FileName}'. The game continues with the local file.");
    }

    void Complete()
    {
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.SvrCfgSyncUseTime,
            new Dictionary<string, string> { ["Time"] = $"{(int)(Time.Real - _getConfigStartTime)}" });
        TagAllConfigUpdated = true;
        if (!string.IsNullOrEmpty(_latestVersion) && !Store.Files.Any(data => data.Requests > MostRequests))
            ServerDataConfigMgr.WriteCfgVer(_latestVersion);
        ServerDataConfigMgr.NotifyConfigUpdateCompleted();
        var login = ServerDataConfigMgr.NeedsRelogin;
        ServerDataConfigMgr.NeedsRelogin = false;
        _stateCallback?.Invoke(EConfigUpdateState.Finish, "", login);
    }

    /// <summary>Texts are only downloaded for the current language.</summary>
    static bool CheckNeedUpdateTableCfg(TableConfigData data, bool writeEmpty) =>
        !data.CheckTableDataIsEmpty(writeEmpty)
        && (data.ConfTyp != GDBinType.EngineLocFile || Utility.ReplaceSuffix(data.FileName, "") == Localization.CurrentLanguage);

    string _ConfigUpdateTips() =>
        _cfgNeedUpdateCount == 0 ? "" : Localization.GetFact("Update_Rate", $"{_downloadedCount}/{_cfgNeedUpdateCount}");

    static bool IsWaiting(CSMsgID reply) => HallConnector.Instance.Network.IsWaittingMsg(reply);
}
