namespace Mirevo.Client.Social;

/// <summary>What the player gets to see, and has seen.</summary>
public partial class NoticeManager
{
    const string APTag = "_notice_read_";

    /// <summary>Unread notices that the window lists. Tournaments have red points of their own.</summary>
    public int GetNoticeRedCount => GetNoticeRedCountByTag(NOTICETAP.New);

    static string Today => $"{Util.GetSvrDateTime():yyyyMMdd}";

    /// <summary>The mark that hides a popup for the rest of the day, in the account's profile.</summary>
    public static string DayHideShowTag(uint id) => $"{id}_notice_DayOnce_{Today}";

    /// <summary>The mark that counts how often a popup was shown today, in the account's profile.</summary>
    public static string DayRedTag(uint id) => $"{id}{APTag}{Today}";

    /// <summary>The mark that counts how often a popup was shown in all.</summary>
    public static string ShownTag(uint id) => $"{id}{APTag}all";

    public static bool IsRead(CSDTNotice notice) => AccountProfile.GetProfileInt(APTag + notice.Id, 0) > 0;

    public void MarkRead(CSDTNotice notice)
    {
        if (IsRead(notice))
            return;
        AccountProfile.SetProfileInt(APTag + notice.Id, 1);
        NotifyDataChange();
    }

    public int GetNoticeRedCountByTag(NOTICETAP type) => GetAllNotices(type, false).Count(static notice => !IsRead(notice));

    /// <summary>What a tab of the window lists.</summary>
    public List<CSDTNotice> GetAllNotices(NOTICETAP type, bool sort)
    {
        var notices = _server[type].Concat(AfterNoticeList).Where(IsListed).DistinctBy(static notice => notice.Id)
            .Concat(_publisher[type].Where(IsListed).DistinctBy(static notice => notice.Id));
        return sort
            ? [.. notices.OrderByDescending(static notice => notice.Ts).ThenByDescending(static notice => notice.Sort)
                .ThenByDescending(static notice => notice.Id)] : [.. notices];
    }

    /// <summary>What pops up, apart from what the player has hidden for today.</summary>
    public List<CSDTNotice> GetNewAllPopupNotices() => !_CheckActByUserTime ? []
        : GetAllPopupNotices().FindAll(static notice => AccountProfile.GetProfileInt(DayHideShowTag(notice.Id), 0) < 1);

    /// <summary>Those whose picture isn't there yet pop up next time.</summary>
    public List<CSDTNotice> GetAllPopupNotices() =>
    [
        .. WebPopupNoticeList.Where(CheckWebPopupNotices).Concat(_publisher.Popups).Concat(_server.Popups).Concat(AfterNoticeList)
            .Where(static notice => notice.ShowType == NOTICESHOWTYPE.NoticeshowPop && IsDue(notice) && HasTexts(notice)
                && UINetRawImage.HasPicture(notice.PicUrl))
            .DistinctBy(static notice => notice.Id).OrderByDescending(static notice => notice.Sort)
            .ThenByDescending(static notice => notice.Id),
    ];

    /// <summary>How often a web notice may be shown; no limits without an entry.</summary>
    public FaceNoticeInfo GetFaceNoticeInfoByID(uint id) => AllFaceNoticeList.FindLast(info => info.noticeID == id) ?? new FaceNoticeInfo();

    /// <summary>Whether a web notice may still be shown today.</summary>
    public bool CheckWebPopupNotices(CSDTNotice notice)
    {
        var limits = GetFaceNoticeInfoByID(notice.Id);
        return IsBelow(limits.MaxShowCount, ShownTag(notice.Id)) && IsBelow(limits.EveryDayShowCount, DayRedTag(notice.Id));

        static bool IsBelow(uint most, string shown) => most == 0 || AccountProfile.GetProfileInt(shown, 0) < most;
    }

    static bool IsListed(CSDTNotice notice) => notice.ShowType == NOTICESHOWTYPE.NoticeshowDefault && IsDue(notice)
        && HasTexts(notice) && NoticeText.TitleOf(notice).Trim() != "";

    static bool IsDue(CSDTNotice notice) =>
        notice.NoticeType == NOTICETYPE.Open && !notice.PicUrl.Contains("video", StringComparison.Ordinal)
        && (notice.EndTime == 0 || notice.EndTime >= Util.GetSvrUtcTime())
        && (notice.ContentType != NOTICECONTENTTYPE.NoticecontentWeb || NoticeText.PageOf(notice) != "");

    /// <summary>Keys may have no text in the player's language.</summary>
    static bool HasTexts(CSDTNotice notice) => notice.Flag == 0 || NoticeText.TitleOf(notice) != ""
        && (notice.ContentType != NOTICECONTENTTYPE.NoticecontentText || NoticeText.ContentOf(notice).Trim() != "");
}
