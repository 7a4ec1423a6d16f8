namespace Mirevo.Client.Social;

/// <summary>Notices of the web service that the edition names.</summary>
public partial class NoticeManager
{
    string _curLanguage = "";

    /// <summary>Web notices for the window.</summary>
    public List<CSDTNotice> AfterNoticeList { get; } = [];

    /// <summary>Announcements from the web service.</summary>
    public List<CSDTNotice> WebPopupNoticeList { get; } = [];

    public List<FaceNoticeInfo> AllFaceNoticeList { get; } = [];

    /// <summary>Marquees of the web, as far as they are loaded.</summary>
    public List<CSDTMarqueeItem> MarqueeNoticeList { get; } = [];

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
        if (!OnlineState.InLobby)
            return;
        LoadWebFaceNoticeData(true);
        LoadWebAfterNoticeData(true);
        LoadWebMarqueeNoticeData();
    }

    void Load(NOTICESCREENINGSHOWTYPE type, string page, bool isAtOnce) =>
        NoticeService.Load(type, page, isAtOnce, answer => GetNoticeDataByWeb(answer, type));

    static void Refill<T>(List<T> list, List<T> news)
    {
        list.Clear();
        list.AddRange(news);
    }
}
