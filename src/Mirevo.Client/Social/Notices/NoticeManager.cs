namespace Mirevo.Client.Social;

/// <summary>Notices and banners of the server, the web and the platform.</summary>
[AutoCreateSingleton]
public partial class NoticeManager : Singleton<NoticeManager>, IPlayerData
{
    [Order(4)]
    void IPlayerData.Login(CSRspLogin reply)
    {
        LoadWebFaceNoticeData(isChangeLanguae: false);
        LoadWebAfterNoticeData(isChangeLanguae: false);
        InitLoginNotice(reply.Notice?.Data ?? []);
        InitLoginBanner(reply.Banners?.Data ?? []);
        InitOrskNotice();
        InitOrskTextureNotice();
    }

    [Order(-2)]
    void IPlayerData.Logout()
    {
        UIPopupFaceTexture.LoginShowed = UIPopupFaceVideo.LoginShowed = UIHallActNotice.LoginShowed = UIPopupActPage.LoginShowed = false;
        Clear();
    }

    /// <summary>Web notices saying that the login is closed.</summary>
    [Pending]
    public List<CSDTNotice> StopWebNoticeList { get; } = [];

    /// <summary>Notices already shown before the login.</summary>
    [Pending]
    public List<CSDTNotice> ShowNotice { get; } = [];

    /// <summary>Calls back immediately, because there is no notice service yet.</summary>
    [Pending]
    public void LoadWebLoginBeforeNoticeData(Action? callback, bool isChangeLanguae) => callback?.Invoke();

    /// <param name="json">Notices of the publishing platform.</param>
    [Pending]
    public List<CSDTNotice> GetBeforLoginOrskNoticeList(string json) => [];

    /// <param name="json">Notices of the content network.</param>
    [Pending]
    public List<CSDTNotice> GetNoticeDataByCDN(string json) => [];

    [Pending]
    public void Clear() { }

    [Pending]
    public void LoadWebFaceNoticeData(bool isChangeLanguae) { }

    [Pending]
    public void LoadWebAfterNoticeData(bool isChangeLanguae) { }

    [Pending]
    public void InitLoginNotice(IReadOnlyList<CSDTNotice> notices) { }

    [Pending]
    public void InitOrskNotice() { }

    /// <summary>Marquees of the publisher's platform.</summary>
    [Pending]
    public List<CSDTMarqueeItem> GetAllMarqueeList() => [];

    /// <summary>Marquees of the web, as far as they are loaded.</summary>
    [Pending]
    public List<CSDTMarqueeItem> MarqueeNoticeList { get; } = [];

    [Pending]
    public void LoadWebMarqueeNoticeData() { }

    [Pending]
    public void InitOrskTextureNotice() { }

    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the server has changed the figures in the lobby.</summary>
    public readonly Signal DataHallModelChangeDlg = new();
}
