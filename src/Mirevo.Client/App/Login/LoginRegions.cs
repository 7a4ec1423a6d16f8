using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Loads the server regions and keeps the player's choice.</summary>
sealed class LoginRegions(LoginState login)
{
    const string RecommendKey = "LoginGateRecommend", SelectKey = "SelectRegion";

    /// <summary>Seconds before a downloaded list is fetched again.</summary>
    const double ListLife = 600;

    int _getGateSvrAddressTimes;

    /// <summary>After too many failures the player chose to try again: if that fails too, the last stored list is used.</summary>
    bool _tagUseLocalFile;

    /// <summary>Real time of the last download; 0 for none.</summary>
    double _preUpdateRegionsTime;
    string _selectRegionName = Prefs.GetText(SelectKey);
    Routine? _recommending;

    /// <summary>Null until the list has been loaded.</summary>
    public static GameRegion[]? All { get; private set; }

    /// <summary>The region with the lowest latency.</summary>
    public GameRegion? Best { get; private set; }

    /// <summary>Key of the chosen region. Changing it changes the address of the lobby server.</summary>
    public string ChosenName
    {
        get => _selectRegionName;
        set
        {
            if (_selectRegionName != value)
            {
                _selectRegionName = value;
                Prefs.SetText(SelectKey, value);
                Prefs.Save();
                UseChosen();
            }
            login.Window?.RefreshRegionInfo();
        }
    }

    /// <summary>The first one when none was chosen.</summary>
    public GameRegion? Chosen =>
        All == null ? null : GateServerPickMgr.Instance.GetGameRegionByRegionName(_selectRegionName) ?? All.FirstOrDefault();

    /// <summary>The player has logged in before, and region and channel are still known.</summary>
    public bool CanAutoLogin => PlatformBridge.Instance.LastLoginChannelId != -1 && Chosen is { region.Length: > 0 };

    /// <summary>Uses a single server instead of the list of regions.</summary>
    /// <param name="svrUrl">Host and port; null or empty clears the regions.</param>
    public void Force(string? svrUrl)
    {
        if (string.IsNullOrEmpty(svrUrl))
        {
            All = null;
            return;
        }
        var environment = ForcedEnvironment()
            ?? ParseRegions(GateFile.GetLocalSvrCfgData(GateFile.Regions))?.FirstOrDefault()?.environment ?? "";
        All = [new GameRegion { serverurl = svrUrl, environment = environment }];
        GateServerPickMgr.Instance.SetRegionInfo(All);
        UseChosen();
    }

    /// <summary>Neither the choice nor what is being measured is of use any more.</summary>
    public void Clear()
    {
        All = null;
        Scheduler.Instance.StopRoutine(ref _recommending);
    }

    public void UseChosen()
    {
        if (Chosen is { } region)
            HallConnector.Instance.InitSvrRegion(region);
    }

    public IEnumerator Load()
    {
        login.Prompt("Login_41");
        var isOld = _preUpdateRegionsTime == 0 || Time.Real - _preUpdateRegionsTime >= ListLife;
        if (UseOnlyServer() || All != null && !isOld || CdnConfig.DefaultCdns.Length == 0)
        {
            if (_recommending is not { IsOver: false })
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
            Force(chosen);
            return true;
        }
        if (AppUtil.GetRegionsFileName() is not { } address || !address.Contains(':') || !address.Contains('.'))
            return false;
        if (All == null)
            Force(address);
        return true;
    }

    void TakeRegions(GameRegion[] regions, byte[] file)
    {
        All = regions;
        _preUpdateRegionsTime = Time.Real;
        GateFile.Keep(GateFile.Regions, file);
        login.Window?.ShowLoginButton(false);
        Scheduler.Instance.StartRoutine(Recommend(), ref _recommending);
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
        if (_getGateSvrAddressTimes > GateFile.MostFailures)
        {
            GateFile.AskToRetry(() =>
            {
                (_getGateSvrAddressTimes, _tagUseLocalFile) = (0, true);
                login.DoLogin();
            }, () => ReportNoRegions("Failed"));
            return;
        }
        ReportNoRegions($"GetGateSvrAddressTimes:{_getGateSvrAddressTimes}");
        _getGateSvrAddressTimes++;
        login.DoLogin();
    }

    void UseOldRegions()
    {
        if (ParseRegions(GateFile.GetLocalSvrCfgData(GateFile.Regions)) is not { Length: > 0 } regions)
        {
            _getGateSvrAddressTimes++;
            login.DoLogin();
            return;
        }
        All = regions;
        GateServerPickMgr.Instance.SetRegionInfo(regions);
        GateServerPickMgr.Instance.StartContinueTest();
        if (_recommending is not { IsOver: false })
            OnGetRecommendRegion();
    }

    /// <summary>Measures the latency of all regions. If none answers, the last recommendation is kept.</summary>
    IEnumerator Recommend()
    {
        var regions = All!;
        if (OrskParam.IsOrskChannel)
            ChosenName = regions.FirstOrDefault()?.region ?? "";
        else
        {
            var picker = GateServerPickMgr.Instance;
            picker.SetRegionInfo(regions);
            yield return picker.ContinueTest(isLoop: false);
            Best = picker.GetBestRegion();
            if (Best != null)
                Prefs.SetText(RecommendKey, Best.region);
            else if (Prefs.GetText(RecommendKey) is { Length: > 0 } last)
                Best = Array.Find(regions, region => region.region == last);
            if (_selectRegionName == "")
                ChosenName = (Best ?? regions.FirstOrDefault())?.region ?? "";
        }
        _recommending = null;
        OnGetRecommendRegion();
    }

    /// <summary>The servers are known: continues at once if the player has nothing left to choose.</summary>
    void OnGetRecommendRegion()
    {
        login.Note(eLoginStage.GetGateAddr);
        UseChosen();
        var platform = PlatformBridge.Instance;
        if (OrskParam.IsOrskChannel && OrskParam.WakeUpChannelId != -1)
        {
            login.ProcessOrskParamLogin(login.ProcessAutoLogin);
            return;
        }
        if (CanAutoLogin)
        {
            login.ProcessAutoLogin(platform.LastLoginChannelId);
            return;
        }
        login.Window?.RefreshRegionInfo();
        login.Prompt("Login_42");
        var channels = AppUtil.GetLoginChannels().Count;
        if ((login.GoesOn || channels < 2) && !(channels <= 1 && login.Window is { IsAgreementOpen: true }) && platform.AccountAutoLogin)
            login.DoLogin();
        else
            login.Window?.ShowLoginButton(true);
    }

    static void ReportNoRegions(string detail)
    {
        const string name = "DoGetGateSvrAddress";
        if (OrskParam.IsOrskChannel)
            ApmAgent.PostStep(LoginState.ReportCategory, (int)eLoginStage.GetGateAddr, isReached: false, name, $"{name} {detail}");
    }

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
