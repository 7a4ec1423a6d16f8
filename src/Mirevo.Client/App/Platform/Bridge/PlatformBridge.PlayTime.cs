namespace Mirevo.Client.App;

/// <summary>Play time, counted by the host. Some channels limit it for minors.</summary>
public partial class PlatformBridge
{
    const string LimitedChannel = "huawei";
    const int FirstHour = 8, LastHour = 21;
    const int LastSensibleYear = 2999;
    const char NoticeSeparator = '`';

    Dictionary<string, string> _playInfoDic = [];
    bool _bIsPlaying;
    bool? _isNeedRealNameAuth;
    AntiAddiction _antiAddiction;

    /// <summary>This edition requires players to confirm their identity.</summary>
    public bool IsNeedRealNameAuth =>
        _isNeedRealNameAuth ??= string.Equals(AppUtil.GetBaseConfigValueByKey("needRealName", ""), "true",
            StringComparison.OrdinalIgnoreCase);

    bool IsLimited => GetPlayInfo("adult", "") == "1" && GetChannelID() == LimitedChannel;

    public void PlayBegin()
    {
        if (_bIsPlaying)
            PlayEnd();
        _bIsPlaying = true;
        HostApi.Do(HostCalls.playBegin);
    }

    public void PlayEnd()
    {
        _bIsPlaying = false;
        HostApi.Do(HostCalls.playEnd);
    }

    /// <summary>Asks the host. The answer is saved for <see cref="GetPlayInfo(string, string)"/>.</summary>
    public void GetPlayInfo() => HostApi.Do(HostCalls.getPlayInfo);

    public string GetPlayInfo(string key, string def) => _playInfoDic.GetValueOrDefault(key, def);

    /// <summary>Minors can't play at night. Checked every frame, so the notice returns if another dialog replaced it.</summary>
    public void CheckNonageCanPlay()
    {
        if (!IsLimited || LatestTime().Hour is >= FirstHour and <= LastHour || UIPopupDialog.IsWaitingCallback(SendToBed))
            return;
        ShowTimeIsOver(SendToBed);
    }

    /// <summary>Shows a waiting notice of the host once the player is in the lobby.</summary>
    public void PerformAntiAddiction()
    {
        if (!_antiAddiction.hasPunish || !OnlineState.InLobby)
            return;
        _antiAddiction.hasPunish = false;
        var notice = _antiAddiction;
        switch (notice.antiAddictionType)
        {
            case AntiAddictionType.Ban:
                ProcessLogout(isNeedSDKLogout: true);
                UIPopupRules.Show(notice.title, true, () => ProcessLogout(isNeedSDKLogout: true), notice.msg);
                break;
            case AntiAddictionType.Remind:
                UIPopupRules.Show(notice.title, false, null, notice.msg);
                break;
        }
    }

    /// <summary>Tells the host that the player has seen a notice of the server.</summary>
    public void ReportOblin(string serialNumber) => HostApi.Do(HostCalls.ReportOblin, serialNumber);

    void OnPlayInfo(string text)
    {
        if (text != "")
            _playInfoDic = ParaseAuthParam(text);
        if (IsLimited && int.TryParse(GetPlayInfo("playDur", ""), out var minutes) && !GlobalConfig.Instance.Holidays.CheckCanPlay(minutes))
            ShowTimeIsOver(_ => onLogoutSuccess(""));
    }

    /// <param name="text">Title, message and number of the type.</param>
    void AntiAddiction(string text)
    {
        if (text.Split(NoticeSeparator) is not [var title, var msg, var type, ..])
            return;
        _antiAddiction = new() { hasPunish = true, title = title, msg = msg,
            antiAddictionType = int.TryParse(type, out var number) ? (AntiAddictionType)number : 0 };
        PerformAntiAddiction();
    }

    void OnRealNameAuth(string text)
    {
        if (ParaseAuthParam(text).GetValueOrDefault("result") != "1")
            return;
        Prefs.SetText(RealNameKey + _accountUid, "1");
        Prefs.Save();
    }

    void SendToBed(ButtonType button)
    {
        onLogoutSuccess("");
        AppUtil.ForceExit();
    }

    /// <summary>The later of device and server time, so that setting the clock back doesn't help.</summary>
    static DateTime LatestTime()
    {
        var device = Util.Clock.GetLocalNow().DateTime;
        var server = Util.GetSvrDateTime();
        return server.Year <= LastSensibleYear && server > device ? server : device;
    }
}
