namespace Mirevo.Client.App;

/// <summary>Notices shown before the login. Some of them close it, for example during maintenance.</summary>
public partial class LoginState
{
    internal void DoLoadWebNoticeState() =>
        LoginNotices.Instance.LoadWebLoginBeforeNoticeData(() => Complete(eLoginStage.LoadWebNotice), false);

    /// <returns>Whether there are notices, which the login waits for.</returns>
    bool ShowNotices()
    {
        var manager = LoginNotices.Instance;
        List<CSDTNotice> notices = [.. PlatformNotices(manager), .. manager.StopWebNoticeList];
        if (notices.Count == 0 || manager.ShowNotice.Count > 0)
            return false;
        var isClosed = notices.Exists(notice => notice.NoticeType is NOTICETYPE.Stop or NOTICETYPE.FrozeAccount or NOTICETYPE.FrozeDev
            or NOTICETYPE.SvWhiteList or NOTICETYPE.FrozeGrowupDefend);
        UIPopupLoginNotice.Show(notices, isClosed, RESULT.Success, isClosed ? null : DoLogin);
        return true;
    }

    static IEnumerable<CSDTNotice> PlatformNotices(LoginNotices manager)
    {
        if (OrskParam.IsOrskChannel)
            return manager.GetBeforLoginOrskNoticeList(PlatformBridge.Instance.GetAllTypeNoticeData(Boot.NoticeBeforLogin));
        var download = CDNDownLoadNotice.Instance;
        return download.CheckFileInLocal(bDown: true) ? manager.GetNoticeDataByCDN(download.GetCDNNoticeJsonString()) : [];
    }
}
