namespace Mirevo.Client.App;

/// <summary>Notices that are shown before the login. Some say that it is closed.</summary>
[AutoCreateSingleton]
public class LoginNotices : Singleton<LoginNotices>
{
    string _curLanguage = "";
    Action? _actionLoadWebNotice;

    /// <summary>Those that the player has read.</summary>
    public List<CSDTNotice> ShowNotice { get; } = [];

    /// <summary>Web notices saying that the login is closed.</summary>
    public List<CSDTNotice> StopWebNoticeList { get; private set; } = [];

    public override void Initialize() => When(Localization.DataChgDlg, TranslateWebNotices);

    /// <param name="callback">Called in any case, once there is an answer or none.</param>
    public void LoadWebLoginBeforeNoticeData(Action? callback, bool isChangeLanguae)
    {
        _actionLoadWebNotice = callback ?? _actionLoadWebNotice;
        if (!NoticeService.Load(NOTICESCREENINGSHOWTYPE.LOGINBEFORE, "/notice/preLoginNotice", isChangeLanguae, Take))
            GoOn();
    }

    /// <summary>Shows what has to be read first. Some of it closes the login, for example during maintenance.</summary>
    /// <param name="login">Goes on after the last one.</param>
    /// <returns>Whether there is something that the player hasn't read.</returns>
    public bool Show(Action login)
    {
        List<CSDTNotice> notices = [.. PlatformNotices(), .. StopWebNoticeList];
        if (notices.Count == 0 || ShowNotice.Count > 0)
            return false;
        var isClosed = notices.Exists(notice => notice.NoticeType is NOTICETYPE.Stop or NOTICETYPE.FrozeAccount or NOTICETYPE.FrozeDev
            or NOTICETYPE.SvWhiteList or NOTICETYPE.FrozeGrowupDefend);
        UIPopupLoginNotice.Show(notices, isClosed, RESULT.Success, isClosed ? null : login);
        return true;
    }

    /// <param name="json">Notices of the publishing platform.</param>
    public List<CSDTNotice> GetBeforLoginOrskNoticeList(string json) => PublisherNotices.Read(json, isBeforeLogin: true);

    /// <param name="json">Notices of the content network.</param>
    public List<CSDTNotice> GetNoticeDataByCDN(string json) => ContentNotices.Read(json);

    IEnumerable<CSDTNotice> PlatformNotices()
    {
        if (OrskParam.IsOrskChannel)
            return GetBeforLoginOrskNoticeList(PlatformBridge.Instance.GetAllTypeNoticeData(Boot.NoticeBeforLogin));
        var download = CDNDownLoadNotice.Instance;
        return download.CheckFileInLocal(bDown: true) ? GetNoticeDataByCDN(download.GetCDNNoticeJsonString()) : [];
    }

    void TranslateWebNotices()
    {
        if (_curLanguage == Localization.CurrentLanguage)
            return;
        _curLanguage = Localization.CurrentLanguage;
        if (!OnlineState.InLobby)
            LoadWebLoginBeforeNoticeData(null, isChangeLanguae: true);
    }

    void Take(string answer)
    {
        if (answer != "")
            StopWebNoticeList = WebNotices.Read(answer, NOTICESCREENINGSHOWTYPE.LOGINBEFORE).Notices;
        GoOn();
    }

    void GoOn()
    {
        var action = _actionLoadWebNotice;
        _actionLoadWebNotice = null;
        action?.Invoke();
    }
}
