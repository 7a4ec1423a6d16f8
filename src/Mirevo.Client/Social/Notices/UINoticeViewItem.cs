namespace Mirevo.Client.Social;

/// <summary>A notice in the list.</summary>
public class UINoticeViewItem : UILink, IScrollViewFillItem
{
    const int MostCoverWidth = 246, MostCoverHeight = 130;

    public UINetRawImage BGTexture;
    public Image ContentType;
    public Node NoticeType, RedPoint;
    public Text Label, Title, Age, Summary;
    public GrayGraphics NoticeItem;

    CSDTNotice? _notice;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not CSDTNotice notice)
            return;
        _notice = notice;
        NoticeItem.SetGray(notice.EndTime != 0 && Util.GetSvrUtcTime() >= notice.EndTime);
        (Title.Content, Summary.Content, Age.Content, Label.Content) =
            (NoticeText.TitleOf(notice), NoticeText.SummaryOf(notice), notice.Age, notice.Kind);
        NoticeType.SetActive(Label.Content != "");
        ContentType.SetSpriteDynamic(NoticeText.IsLink(notice) ? "icon_link" : "icon_news");
        ShowRedPoint(notice);
        ContentType.Node.SetActive(true);
        BGTexture.Node.SetActive(false); // until it has loaded
        if (notice.CoverPicUrl == "")
            return;
        BGTexture.SetMaxWidthHeight(MostCoverWidth, MostCoverHeight, bLoad: false);
        BGTexture.SetCDNRes(Util.ProcessLagUrl(notice.CoverPicUrl), notice.CoverPicUrl,
            () => ContentType.Node.SetActive(false), bSupLoc: true);
    }

    public void Open()
    {
        if (_notice == null)
            return;
        UIHallActNotice.Instance._ShowNotice(_notice);
        ShowRedPoint(_notice); // the list stays while a link opens in the browser
    }

    void ShowRedPoint(CSDTNotice notice) => RedPoint.SetActive(!NoticeManager.IsRead(notice));
}
