namespace Mirevo.Client.Social;

/// <summary>Notices and banners of the server, the web and the platform.</summary>
[AutoCreateSingleton]
public partial class NoticeManager : Singleton<NoticeManager>
{
    /// <summary>Notices of the web that nobody can log in.</summary>
    [Pending]
    public List<CSDTNotice> StopWebNoticeList { get; } = [];

    /// <summary>Those that were shown before the login.</summary>
    [Pending]
    public List<CSDTNotice> ShowNotice { get; } = [];

    /// <summary>There is no service for notices yet, so nobody waits for it.</summary>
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
    public void InitLoginBanner(IReadOnlyList<CSDTBanner> banners) { }

    [Pending]
    public void InitOrskNotice() { }

    [Pending]
    public void InitOrskTextureNotice() { }

    [Pending]
    public Action? DataChgDlg;

    /// <summary>The server wants other figures to stand in the lobby.</summary>
    [Pending]
    public Action? DataHallModelChangeDlg;

    /// <summary>Those that are to be shown now, the most important first.</summary>
    [Pending]
    public List<CSDTBanner> GetBannerDataByType(BANNERTYPE type) => [];
}
