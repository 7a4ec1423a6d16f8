namespace Mirevo.Client.Social;

/// <summary>A notice to read, and the way to the next.</summary>
[ResourceConfig(resKey)]
public class UIHallNoticeDetails : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Notice/UIHallNoticeDetails";

    public ScrollView Scroll;
    public UINoticePic Picture;
    public UINoticePart Part;
    public Node Content, Previous, Next;
    public Text Heading, tab;

    readonly List<UINoticePart> _parts = [];
    List<CSDTNotice> _notices = [];
    int _index;

    public override uint param => AttachTab.UIHallNoticeDetails;

    public static UIHallNoticeDetails? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallNoticeDetails;

    /// <param name="arg">The tab.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not NOTICETAP type)
            return;
        _notices = NoticeManager.Instance.GetAllNotices(type, true).FindAll(static notice => !NoticeText.IsLink(notice));
        _index = Math.Max(0, _notices.FindIndex(static notice => notice.Id == UIHallActNotice.Instance.CurrentData?.Id));
        Turn(0);
    }

    /// <param name="step">1 for the next notice, −1 for the one before.</param>
    public void Turn(int step)
    {
        _index = Math.Clamp(_index + step, 0, Math.Max(0, _notices.Count - 1));
        if (_index >= _notices.Count)
            return;
        var notice = _notices[_index];
        Picture.InitUI(notice);
        _parts.ShowFor(NoticeText.PartsOf(notice), Part, Content, static (row, part) => row.InitUI(part.Part, part.Value));
        Heading.Content =
            string.Join(" · ", ((string[])[notice.Kind, NoticeText.SubtitleOf(notice), notice.Age]).Where(static text => text != ""));
        tab.Content = $"{_index + 1}/{_notices.Count}";
        Previous.SetActive(_index > 0);
        Next.SetActive(_index < _notices.Count - 1);
        Scroll.NormalizedPosition = Vector2.UnitY;
        NoticeManager.Instance.MarkRead(notice);
    }

    public void Back() => UIHallActNotice.Instance.ShowList();
}
