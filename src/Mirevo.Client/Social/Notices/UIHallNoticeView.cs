namespace Mirevo.Client.Social;

/// <summary>The notices of a tab.</summary>
[ResourceConfig(resKey)]
public class UIHallNoticeView : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Notice/UIHallNoticeView";

    public ScrollViewFiller ScrollViewList;
    public Node ViewItem;

    public override uint param => AttachTab.UIHallNoticeView;

    public static UIHallNoticeView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallNoticeView;

    /// <param name="arg">The tab.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not NOTICETAP tab)
            return;
        (ScrollViewList.Template, ScrollViewList.ItemsParams) = (ViewItem, NoticeManager.Instance.GetAllNotices(tab, true));
        ScrollViewList.RefreshItems();
    }
}
