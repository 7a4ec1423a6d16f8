namespace Mirevo.Client.Social;

/// <summary>The picture of a notice, and how long it is still true. A click leads to what it is about.</summary>
public class UINoticePic : UILink
{
    const int PicMaxWidth = 900, PicMaxHeight = 316, TimeParts = 2;

    public Text TimeTxt;
    public UINetRawImage noticeImg;
    public Node More;

    /// <summary>Stands behind the notice's own picture, which may never arrive.</summary>
    public Image Packaged;

    CSDTNotice? _notice;

    public void InitUI(CSDTNotice notice)
    {
        _notice = notice;
        Node.SetActive(notice.PicUrl != "");
        More.SetActive(notice.LeadsOn);
        var rest = notice.EndTime - Util.GetSvrUtcTime();
        TimeTxt.Node.SetActive(rest > 0 && notice.EndTime < uint.MaxValue);
        if (TimeTxt.Node.ActiveSelf)
            TimeTxt.Content = Localization.GetText("Tournament_EndsIn", Util.TimeToString((uint)rest, TimeParts, bSimple: true));
        if (notice.PicUrl == "")
            return;
        Packaged.SetSpriteDynamic(SeasonTheme.Picture(SelfPlayerInfo.PlayerInfo.season.CurRankSeason));
        noticeImg.SetMaxWidthHeight(PicMaxWidth, PicMaxHeight, bLoad: false);
        noticeImg.SetCDNRes(Util.ProcessLagUrl(notice.PicUrl), notice.PicUrl, null, bSupLoc: true);
    }

    public void OnClickPicNotice() => _notice?.Follow();
}
