/*
 * Runs the update of the configuration files as two phases, driven by _OnUpdate, which Initialize
 * puts on the scheduler. ProcessConfigUpdate sets TagNeedUpdateCheck, and while that is set
 * AskForList requests the server's list. Once it is cleared, _CheckDoReqUpdateConfigDatas requests
 * the files that are still missing until none is left or they have been given up. Both phases
 * share _nextRequestTime and lead to Complete, which saves the version, tells the listeners and
 * sets TagAllConfigUpdated, so that _OnUpdate rests until the next check.
 */
namespace Mirevo.Client.Config;

public partial class ServerDataConfigMgr
{
    /// <summary>Requests for the list, or for one file, before the client goes on with what it has.</summary>
    const int MostRequests = 5;
    /// <summary>Seconds before something is asked for again.</summary>
    const double Pause = 1;

    Action<EConfigUpdateState, string, bool>? _stateCallback;
    bool _tagNeedUpdateCheck;
    string? _latestVersion;
    int _listRequests;
    int _cfgNeedUpdateCount;
    int _downloadedCount;
    double _getConfigStartTime = Time.Real;
    double _nextRequestTime;

    /// <summary>The server is to be asked for its list.</summary>
    public bool TagNeedUpdateCheck
    {
        get => _tagNeedUpdateCheck;
        set
        {
            // A new check also reopens the phase for files; otherwise _OnUpdate would stop after
            // the list.
            _tagNeedUpdateCheck = value;
            if (value)
                TagAllConfigUpdated = false;
        }
    }

    public bool TagAllConfigUpdated { get; set; }

    /// <param name="callback">Hears of the state, with a text for the player; at the end, whether the login has to begin anew.</param>
    public void ProcessConfigUpdate(Action<EConfigUpdateState, string, bool>? callback)
    {
        _stateCallback = callback;
        (_listRequests, _nextRequestTime) = (0, 0);
        // With the request time at 0, the next _OnUpdate can ask at once.
        TagNeedUpdateCheck = true;
        _stateCallback?.Invoke(EConfigUpdateState.Checking, "", false);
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
        // Five passes send a request and the sixth gives up. The wait above holds for that one
        // too, so the last request also gets its pause.
        if (_listRequests++ < MostRequests)
        {
            _nextRequestTime = Time.Real + Pause;
            ReqGetTableConfigInfo(null, null);
            return;
        }
        Log.Error("The server's list of tables can't be had: the game goes on with the tables that are here.");
        // Cleared before Complete, so that a check started by one of its listeners isn't cancelled
        // here.
        TagNeedUpdateCheck = false;
        Complete();
    }

    void _CheckDoReqUpdateConfigDatas()
    {
        if (IsWaiting(CSMsgID.RspGdcommonbinData))
            return;
        // A file that was given up has Requests at 6 and drops out here, so it can't keep the
        // update from ending.
        var missing = _cfgDataList.FindAll(data => data.Requests <= MostRequests && data.IsNeedUpdate() && CheckNeedUpdateTableCfg(data, writeEmpty: true));
        if (missing.Count == 0)
        {
            Complete();
            return;
        }
        if (Time.Real < _nextRequestTime)
            return;
        // One pause serves the whole batch: all missing files are asked for in the same pass.
        _nextRequestTime = Time.Real + Pause;
        foreach (var data in missing)
            if (data.Requests++ < MostRequests)
                ReqGetTableConfigData(data.FileName, data.ConfTyp, null);
            else
                Log.Error($"The server's '{data.FileName}' can't be had: the game goes on with the file that is here.");
    }

    void Complete()
    {
        PlatformBridge.Instance.SetEvent("SvrCfgSyncUseTime", new Dictionary<string, string> { ["Time"] = $"{(int)(Time.Real - _getConfigStartTime)}" });
        TagAllConfigUpdated = true;
        // ReadCfgVer tells the server the state of the tables, so the new version is saved only if
        // no file was given up.
        if (!string.IsNullOrEmpty(_latestVersion) && !_cfgDataList.Exists(data => data.Requests > MostRequests))
            WriteCfgVer(_latestVersion);
        // Clears the names of changed files after telling the listeners, so IsChangedCheck is of
        // use only during this call.
        NotifyConfigUpdateCompleted();
        if (_isBattleCfgChanged)
            ConfigManagerProcessor.ReleaseAllConfig();
        // Copied and reset before the callback, so one change asks for only one new login, even if
        // the callback starts another update.
        var login = _isCfgChangedNeedRelogin;
        _isCfgChangedNeedRelogin = false;
        _stateCallback?.Invoke(EConfigUpdateState.Finish, "", login);
    }

    /// <summary>Of the texts only those of the current language are fetched.</summary>
    static bool CheckNeedUpdateTableCfg(TableConfigData data, bool writeEmpty) =>
        !data.CheckTableDataIsEmpty(writeEmpty)
        && (data.ConfTyp != GDBinType.EngineLocFile || Utility.ReplaceSuffix(data.FileName, "") == Localization.CurrentLanguage);

    /// <summary>
    /// Such as "3/12" after the label; empty while no file is counted.
    /// </summary>
    string _ConfigUpdateTips() => _cfgNeedUpdateCount == 0 ? "" : $"{Localization.GetText("Update_Rate")}: {_downloadedCount}/{_cfgNeedUpdateCount}";

    static bool IsWaiting(CSMsgID reply) => HallConnector.Instance.Network.IsWaittingMsg(reply);
}
