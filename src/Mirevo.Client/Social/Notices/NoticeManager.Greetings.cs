namespace Mirevo.Client.Social;

public partial class NoticeManager
{
    const int DaySeconds = 86400;

    /// <summary>New and returning players don't see announcements.</summary>
    public static bool _CheckActByUserTime
    {
        get
        {
            if (CfgDataMgr.Instance.CommonCfgInfo is not { } limits || SelfPlayerInfo.PlayerInfo is not { } player
                || player.Level < limits.PopupPlayerLeverLimit)
                return false;
            if (Util.GetSvrUtcTime() - player.RegisterTime < (long)limits.PopupPlayerRegisterTimeLimit * DaySeconds)
                return false;
            var sinceReturn = Util.GetSvrUtcTime() - CReturn.firstReturnTick;
            return sinceReturn < 1 || sinceReturn >= (long)limits.PopupPlayerReturnTimeLimit * DaySeconds;
        }
    }

    /// <summary>Current announcement films, most important first.</summary>
    public List<CSDTNotice> GetAllPopupVideoNotices() => !_CheckActByUserTime ? [] :
    [
        .. WebPopupNoticeList.Where(IsFilmDue).DistinctBy(notice => notice.Id).OrderByDescending(notice => notice.Sort)
        .ThenByDescending(notice => notice.Id),
    ];

    /// <summary>Current announcement pictures, most important first. Pictures that aren't downloaded yet are left for next time.</summary>
    public List<NoticeTextureInfo> GetFaceTextureList() => !_CheckActByUserTime ? [] :
    [
        .. _noticeTextureList.Where(picture => picture.textureType == TEXTURE_SHOWTYPE.TEXTURE_FACE
            && UINetImage.CheckFixedCDNFileInLocal(picture.PicUrl, bDown: false))
            .OrderByDescending(picture => picture.sort).ThenByDescending(picture => picture.noticeID),
    ];

    static bool IsFilmDue(CSDTNotice notice) =>
        notice.EndTime >= Util.GetSvrUtcTime() && notice.NoticeType == NOTICETYPE.Open
        && notice.PicUrl.Contains("video", StringComparison.Ordinal) &&
        (notice.Flag == 0 || Localization.GetText(notice.Title) != "" && (notice.ContentType != NOTICECONTENTTYPE.NoticecontentText
            || Localization.GetText(notice.Content) != ""));
}
