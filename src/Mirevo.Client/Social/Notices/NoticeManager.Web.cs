using System.Collections;

namespace Mirevo.Client.Social;

/// <summary>Fetches notices from the web service that the edition names. Most have none.</summary>
public partial class NoticeManager
{
    const string AddressSetting = "noticeAddress";
    const float WebInterval = 600_000, Patience = 10;

    Action? _actionLoadWebNotice;
    string _curLanguage = "";

    /// <summary>Web notices saying that the login is closed.</summary>
    public List<CSDTNotice> StopWebNoticeList { get; } = [];

    /// <summary>Web notices for the window.</summary>
    public List<CSDTNotice> AfterNoticeList { get; } = [];

    /// <summary>Announcements from the web service.</summary>
    public List<CSDTNotice> WebPopupNoticeList { get; } = [];

    public List<FaceNoticeInfo> AllFaceNoticeList { get; } = [];

    /// <summary>Marquees of the web, as far as they are loaded.</summary>
    public List<CSDTMarqueeItem> MarqueeNoticeList { get; } = [];

    /// <summary>Testers can name another service, as "[environment]address".</summary>
    static string HttpNoticePath =>
        DebugConfig.IsDebugMode && DebugConfig.NoticeEnv.Split(']') is [_, .., var chosen]
        && chosen.StartsWith("http", StringComparison.Ordinal)
        ? chosen : AppUtil.GetBaseConfigValueByKey(AddressSetting) ?? "";

    /// <param name="callback">Called in any case, once there is an answer or none.</param>
    public void LoadWebLoginBeforeNoticeData(Action? callback, bool isChangeLanguae)
    {
        _actionLoadWebNotice = callback ?? _actionLoadWebNotice;
        if (!Load(NOTICESCREENINGSHOWTYPE.LOGINBEFORE, "/notice/preLoginNotice", isChangeLanguae))
            GoOn();
    }

    public void LoadWebAfterNoticeData(bool isChangeLanguae) => Load(NOTICESCREENINGSHOWTYPE.LOGINAFTER, "", isChangeLanguae);

    public void LoadWebFaceNoticeData(bool isChangeLanguae) => Load(NOTICESCREENINGSHOWTYPE.FACENOTICE, "/notice", isChangeLanguae);

    public void LoadWebMarqueeNoticeData() => Load(NOTICESCREENINGSHOWTYPE.MARQUEE, "", isAtOnce: true);

    /// <summary>Takes an answer of the service.</summary>
    public void GetNoticeDataByWeb(string webNotice, NOTICESCREENINGSHOWTYPE type)
    {
        if (webNotice == "")
            return;
        var (notices, marquees, limits) = WebNotices.Read(webNotice, type);
        switch (type)
        {
            case NOTICESCREENINGSHOWTYPE.LOGINBEFORE:
                Refill(StopWebNoticeList, notices);
                break;
            case NOTICESCREENINGSHOWTYPE.LOGINAFTER:
                Refill(AfterNoticeList, notices);
                break;
            case NOTICESCREENINGSHOWTYPE.FACENOTICE:
                Refill(WebPopupNoticeList, notices);
                Refill(AllFaceNoticeList, limits);
                break;
            default:
                Refill(MarqueeNoticeList, marquees);
                break;
        }
        NotifyDataChange();
    }

    void LoadAllWebNoticeDataByChangeLangue()
    {
        if (_curLanguage == Localization.CurrentLanguage)
            return;
        _curLanguage = Localization.CurrentLanguage;
        if (OnlineState.InLobby)
        {
            LoadWebFaceNoticeData(true);
            LoadWebAfterNoticeData(true);
            LoadWebMarqueeNoticeData();
        }
        else
            LoadWebLoginBeforeNoticeData(null, true);
    }

    /// <returns>Whether a request was sent.</returns>
    bool Load(NOTICESCREENINGSHOWTYPE type, string page, bool isAtOnce)
    {
        if (HttpNoticePath is not { Length: > 0 } service
            || GateServerPickMgr.Instance.GetAllRegionInfo() is not [{ environment: { Length: > 0 } environment }, ..]
            || !isAtOnce && !Util.OperateCD.IsOperate($"Web{type}Notice", WebInterval))
            return false;
        Scheduler.Instance.StartRoutine(GetHttpNoticeData(WebNotices.AddressOf(service + page, environment, type), type));
        return true;
    }

    IEnumerator GetHttpNoticeData(string address, NOTICESCREENINGSHOWTYPE type)
    {
        using var request = WebRequest.Get(address);
        request.Timeout = Patience;
        yield return request.Send();
        if (request.Failure == WebFailure.None)
            GetNoticeDataByWeb(request.Text, type);
        else
            Log.Warning($"No notices from {HttpNoticePath}: {request.Error}");
        if (type == NOTICESCREENINGSHOWTYPE.LOGINBEFORE)
            GoOn();
    }

    void GoOn()
    {
        var action = _actionLoadWebNotice;
        _actionLoadWebNotice = null;
        action?.Invoke();
    }

    static void Refill<T>(List<T> list, List<T> news)
    {
        list.Clear();
        list.AddRange(news);
    }
}
