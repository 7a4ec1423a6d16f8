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

    /// <param name="json">Notices of the publishing platform.</param>
    public List<CSDTNotice> GetBeforLoginOrskNoticeList(string json) => PublisherNotices.Read(json, isBeforeLogin: true);

    /// <param name="json">Notices of the content network.</param>
    public List<CSDTNotice> GetNoticeDataByCDN(string json) => ContentNotices.Read(json);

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
