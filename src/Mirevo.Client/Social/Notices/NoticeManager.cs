namespace Mirevo.Client.Social;

/// <summary>Notices and banners of the server, the web and the platform.</summary>
[AutoCreateSingleton]
public class NoticeManager : Singleton<NoticeManager>
{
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
