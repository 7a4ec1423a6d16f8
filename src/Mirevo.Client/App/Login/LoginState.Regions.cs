using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Loads the server regions and keeps the player's choice.</summary>
public partial class LoginState
{
    const string RecommendKey = "LoginGateRecommend", SelectKey = "SelectRegion";

    /// <summary>Seconds before a downloaded list is fetched again.</summary>
    const double ListLife = 600;

    /// <summary>Failed downloads before the player is asked whether to go on.</summary>
    const int MostFailures = 5;

    int _getGateSvrAddressTimes;

    /// <summary>After too many failures the player chose to try again: if that fails too, the last stored list is used.</summary>
    bool _tagUseLocalFile;

    /// <summary>Real time of the last download; 0 for none.</summary>
    double _preUpdateRegionsTime;
    string _selectRegionName = Prefs.GetText(SelectKey);
    GameRegion? _recommendRegion;
    Routine? _recommendRegionRoutine;

    /// <summary>Null until the list has been loaded.</summary>
    public static GameRegion[]? RegiosInfo { get; private set; }

    /// <summary>The region with the lowest latency.</summary>
    public GameRegion? RecommendRegion => _recommendRegion;

    /// <summary>Key of the chosen region. Changing it changes the address of the lobby server.</summary>
    public string SelectRegionName
    {
        get => _selectRegionName;
        set
        {
            if (_selectRegionName != value)
            {
                _selectRegionName = value;
                Prefs.SetText(SelectKey, value);
                Prefs.Save();
                UpdateServerAddressFromSelectRegion();
            }
            _login?.RefreshRegionInfo();
        }
    }

    /// <summary>The first one when none was chosen.</summary>
    public GameRegion? SelectRegion =>
        RegiosInfo == null ? null : GateServerPickMgr.Instance.GetGameRegionByRegionName(_selectRegionName) ?? RegiosInfo.FirstOrDefault();

    /// <summary>The player has logged in before, and region and channel are still known.</summary>
    public bool CanAutoLogin => PlatformBridge.Instance.LastLoginChannelId != -1 && SelectRegion is { region.Length: > 0 };

    /// <summary>Uses a single server instead of the list of regions.</summary>
    /// <param name="svrUrl">Host and port; null or empty clears the regions.</param>
    public void SetForceRegion(string? svrUrl)
    {
        if (string.IsNullOrEmpty(svrUrl))
        {
            RegiosInfo = null;
            return;
        }
        var environment = ForcedEnvironment()
            ?? ParseRegions(GateFile.GetLocalSvrCfgData(GateFile.Regions))?.FirstOrDefault()?.environment ?? "";
        RegiosInfo = [new GameRegion { serverurl = svrUrl, environment = environment }];
        GateServerPickMgr.Instance.SetRegionInfo(RegiosInfo);
        UpdateServerAddressFromSelectRegion();
    }

    public void UpdateServerAddressFromSelectRegion()
    {
        if (SelectRegion is { } region)
            HallConnector.Instance.InitSvrRegion(region);
    }

    internal void DoGetGateAddrState() => Run(GetRegions());

    IEnumerator GetRegions()
    {
        Prompt("Login_41");
        var isOld = _preUpdateRegionsTime == 0 || Time.Real - _preUpdateRegionsTime >= ListLife;
        if (UseOnlyServer() || RegiosInfo != null && !isOld || CdnConfig.DefaultCdns.Length == 0)
        {
            if (_recommendRegionRoutine is not { IsOver: false })
                OnGetRecommendRegion();
            yield break;
        }

        using var request = GateFile.Request(GateFile.Regions).Send();
        yield return request;
        if (request.Failure == WebFailure.None && ParseRegions(request.Text) is { Length: > 0 } regions)
            TakeRegions(regions, request.Bytes);
        else
            OnNoRegions(request);
    }

    /// <returns>Whether a tester or the host has set one server, so no list is needed.</returns>
    bool UseOnlyServer()
    {
        if (DebugConfig.ServerUrl is { Length: > 0 } chosen)
        {
            SetForceRegion(chosen);
            return true;
        }
        if (AppUtil.GetRegionsFileName() is not { } address || !address.Contains(':') || !address.Contains('.'))
            return false;
        if (RegiosInfo == null)
            SetForceRegion(address);
        return true;
    }

    void TakeRegions(GameRegion[] regions, byte[] file)
    {
        RegiosInfo = regions;
        _preUpdateRegionsTime = Time.Real;
        GateFile.Keep(GateFile.Regions, file);
        _login?.ShowLoginButton(false);
        Scheduler.Instance.StartRoutine(Recommend(), ref _recommendRegionRoutine);
    }

    void OnNoRegions(WebRequest request)
    {
        if (_tagUseLocalFile)
        {
            _tagUseLocalFile = false;
            UseOldRegions();
            return;
        }
        if (request.Failure == WebFailure.None && request.Text != "")
            PlatformBridge.Instance.SetFailedJson(request.Address, fixJson(request.Text));
        else
            PlatformBridge.Instance.SetDownloadFileFailed(request.Address, request.Error, request.Status);
        if (_getGateSvrAddressTimes > MostFailures)
        {
            AskToRetry(() => (_getGateSvrAddressTimes, _tagUseLocalFile) = (0, true), () => ReportNoRegions("Failed"));
            return;
        }
        ReportNoRegions($"GetGateSvrAddressTimes:{_getGateSvrAddressTimes}");
        _getGateSvrAddressTimes++;
        DoLogin();
    }

    void UseOldRegions()
    {
        if (ParseRegions(GateFile.GetLocalSvrCfgData(GateFile.Regions)) is not { Length: > 0 } regions)
        {
            _getGateSvrAddressTimes++;
            DoLogin();
            return;
        }
        RegiosInfo = regions;
        GateServerPickMgr.Instance.SetRegionInfo(regions);
        GateServerPickMgr.Instance.StartContinueTest();
        if (_recommendRegionRoutine is not { IsOver: false })
            OnGetRecommendRegion();
    }

    /// <summary>Measures the latency of all regions. If none answers, the last recommendation is kept.</summary>
    IEnumerator Recommend()
    {
        var regions = RegiosInfo!;
        if (OrskParam.IsOrskChannel)
            SelectRegionName = regions.FirstOrDefault()?.region ?? "";
        else
        {
            var picker = GateServerPickMgr.Instance;
            picker.SetRegionInfo(regions);
            yield return picker.ContinueTest(isLoop: false);
            _recommendRegion = picker.GetBestRegion();
            if (_recommendRegion != null)
                Prefs.SetText(RecommendKey, _recommendRegion.region);
            else if (Prefs.GetText(RecommendKey) is { Length: > 0 } last)
                _recommendRegion = Array.Find(regions, region => region.region == last);
            if (_selectRegionName == "")
                SelectRegionName = (_recommendRegion ?? regions.FirstOrDefault())?.region ?? "";
        }
        _recommendRegionRoutine = null;
        OnGetRecommendRegion();
    }

    /// <summary>The servers are known: continues at once if the player has nothing left to choose.</summary>
    void OnGetRecommendRegion()
    {
        _loginStage |= eLoginStage.GetGateAddr;
        UpdateServerAddressFromSelectRegion();
        var platform = PlatformBridge.Instance;
        if (OrskParam.IsOrskChannel && OrskParam.WakeUpChannelId != -1)
        {
            ProcessOrskParamLogin(ProcessAutoLogin);
            return;
        }
        if (CanAutoLogin)
        {
            ProcessAutoLogin(platform.LastLoginChannelId);
            return;
        }
        _login?.RefreshRegionInfo();
        Prompt("Login_42");
        var channels = AppUtil.GetLoginChannels().Count;
        if ((_autoLoginThisTime || channels < 2) && !(channels <= 1 && _login is { IsAgreementOpen: true }) && platform.AccountAutoLogin)
            DoLogin();
        else
            _login?.ShowLoginButton(true);
    }

    static void ReportNoRegions(string detail)
    {
        const string name = "DoGetGateSvrAddress";
        if (OrskParam.IsOrskChannel)
            ApmAgent.PostStep(ReportCategory, (int)eLoginStage.GetGateAddr, isReached: false, name, $"{name} {detail}");
    }

    /// <param name="prepare">Runs before the next try.</param>
    /// <param name="giveUp">Runs before the game closes.</param>
    void AskToRetry(Action prepare, Action? giveUp = null) =>
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("NetExp_0"), Localization.GetText("NetExp_1"),
            Localization.GetText("NetExp_2"), button =>
            {
                if (button != ButtonType.Button1)
                {
                    giveUp?.Invoke();
                    AppUtil.ForceExit();
                    return;
                }
                prepare();
                DoLogin();
            });

    static GameRegion[]? ParseRegions(string text) => text == "" ? null : JsonHelper.FromJson<GameRegion>(fixJson(text));

    /// <summary>The file is a bare array; wraps it in an object for <see cref="JsonHelper"/>.</summary>
    static string fixJson(string value) => $"{{\"Items\":{value}}}";

    /// <summary>Testers can read the notices of another environment, set as "[name]address".</summary>
    static string? ForcedEnvironment()
    {
        var chosen = DebugConfig.NoticeEnv;
        var (open, close) = (chosen.LastIndexOf('['), chosen.LastIndexOf(']'));
        return DebugConfig.IsDebugMode && open >= 0 && close > open && chosen.Contains("http") && chosen.Contains("com")
            ? chosen[(open + 1)..close] : null;
    }
}
