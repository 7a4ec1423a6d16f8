namespace Mirevo.Client.Social;

/// <summary>The town's notice board.</summary>
[ResourceConfig("UI/Templates/Hall/Notice/UIHallActNotice")]
[Until(Stay.Screen)]
public class UIHallActNotice : UIMenu<UIHallActNotice>, IScreen<UIHallActNotice>
{
    const float MenuGap = 30;

    static readonly NOTICETAP[] _tabs = [NOTICETAP.New, NOTICETAP.Competition];

    public UICommonMenu UICommonMenu;
    public Node Panel, goEmpty;

    AttachPages _pages;

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }

    public NOTICETAP TypeNotice { get; private set; }

    /// <summary>The notice that was picked last.</summary>
    public CSDTNotice? CurrentData { get; private set; }

    public static void OpenUI(object? arg = null)
    {
        if (!OnlineState.InLobby)
            return;
        LoginShowed = true;
        HallNoticeState.Enter(arg);
        NoticeManager.Instance.InitOrskNotice();
    }

    /// <summary>Opens once after a login, and only if there is something new. Beginners find it by themselves.</summary>
    public static void OpenUI2(object? arg = null)
    {
        if (!LoginShowed && NoticeManager._CheckActByUserTime && NoticeManager.Instance.GetNoticeRedCount > 0)
            OpenUI(arg);
    }

    public static void ShowUI(object? arg) => ShowPopup();

    /// <summary>Opens a notice. One that is only a link, or a page of the web, opens in the browser.</summary>
    public void _ShowNotice(CSDTNotice notice)
    {
        CurrentData = notice;
        var page = notice.ContentType == NOTICECONTENTTYPE.NoticecontentWeb ? NoticeText.PageOf(notice) : "";
        if (NoticeText.IsLink(notice) && NoticeText.PartsOf(notice).Find(static part => part.Part == NoticePart.Link).Value is { } link)
            page = link[..link.IndexOf('|')];
        if (page == "")
        {
            ShowPage(AttachTab.UIHallNoticeDetails);
            return;
        }
        AppUtil.OpenUrl(page, 0);
        NoticeManager.Instance.MarkRead(notice);
    }

    public void ShowList()
    {
        var isEmpty = NoticeManager.Instance.GetAllNotices(TypeNotice, false).Count == 0;
        goEmpty.SetActive(isEmpty);
        if (isEmpty)
            _pages.Current?.Close();
        else
            ShowPage(AttachTab.UIHallNoticeView);
    }

    /// <summary>From a notice back to the list, from there to the lobby.</summary>
    public void OnClose()
    {
        if (_pages.Current is UIHallNoticeDetails { IsShow: true })
            ShowList();
        else
            HallNoticeState.GoBack();
    }

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Panel);
        UICommonMenu.CreateMenu([.. _tabs.Select(static tab => Contex.CreatByText((uint)tab, $"ACTNotice_Tap_{(int)tab}"))], (uint)_tabs[0],
            entry =>
            {
                TypeNotice = (NOTICETAP)entry.id;
                ShowList();
            }, null, MenuGap);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClose);

    void ShowPage(uint tab) => _pages.Turn(tab, out _)?.InitUI(TypeNotice);
}

public class HallNoticeState : BriefScreenState<HallNoticeState, UIHallActNotice>;
