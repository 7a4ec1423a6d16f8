/*
 * Opens the picture book in the lobby and turns its pages. OpenUI settles which page is wanted and
 * enters HallPicBookState, whose call of ShowUI brings up the window. InitUI then builds the menu,
 * and the menu's callback, ShowPicUI, turns the page and fills it if it is new. Line-ups take the
 * same way, but are handed to the current page at the end.
 */
namespace Mirevo.Client.Battle;

/// <summary>The picture book of the lobby.</summary>
[Until(Stay.Page), ResourceConfig("UI/Templates/Hall/PicBook/UIHallPicBook")]
public class UIHallPicBook : UIMenu<UIHallPicBook>, IScreen<UIHallPicBook>
{
    const float MenuGap = 60;

    static readonly (uint Tab, string Title)[] _titles =
    [
        (AttachTab.UIPicBookHero, "picBookTitle_Hero"), (AttachTab.UIPicBookEquip, "picBookTitle_Equip"),
        (AttachTab.UIPicChessLineUp, "picBookTitle_ChessSquad"), (AttachTab.UIPicGameManual, "picBookTitle_GameManual"),
        (AttachTab.UIPicOperation, "picBookTitle_Operation"), (AttachTab.UIPicTeachingVideo, "picBookTitle_Films"),
    ];

    public UICommonMenu UICommonMenu;
    public Node Panle;

    AttachPages _pages;

    /// <param name="arg">
    /// Number of a page or of a list of line-ups, or a line-up that somebody has sent, as JSON. Without any, the heroes; for whoever opens
    /// the book for the first time, the manual.
    /// </param>
    public static void OpenUI(object? arg = null)
    {
        // Has to come before the number check, because a string is IConvertible as well.
        if (arg is string json)
        {
            OpenUIByChat(RecommendBaseItem.Read(json));
            return;
        }
        // Asked even if a page is given, because the call itself records the first opening. A
        // later call without a page then leads to the heroes.
        var isFirst = IsFirstTime();
        // Boxed int and enum values become uint here, the only number type that ShowUI recognises.
        // A negative number throws an OverflowException.
        var tab = arg is IConvertible number ? Convert.ToUInt32(number, null) : 0;
        if (tab == 0)
            tab = isFirst ? AttachTab.UIPicGameManual : AttachTab.UIPicBookHero;
        HallPicBookState.Enter(tab);
        ActivityManager.Instance.SkipInterface(nameof(UIHallPicBook), 0);
    }

    public static void OpenUIByChat(RecommendBaseItem? recommendBase)
    {
        if (recommendBase is null || !OnlineState.InLobby)
            return;
        // An open book takes the line-up directly, without entering its state again.
        if (IsVisable)
            ShowUI(recommendBase);
        else
            HallPicBookState.Enter(recommendBase);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    /// <param name="arg">Number of a page or of a list of line-ups, or a line-up.</param>
    public static void ShowUI(object? arg = null)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        var isLineUp = arg is RecommendBaseItem || arg is uint list && LineUpTabs.Of(AttachTab.UIPicChessLineUp).IsList(list);
        // Without a usable argument the book stays on its current page; 0 is passed if there is
        // none yet.
        Instance.InitUI(isLineUp ? AttachTab.UIPicChessLineUp : arg as uint? ?? Instance._pages.Current?.param ?? 0);
        // Needs the menu to have turned to the line-ups already, since whichever page is current
        // receives the argument.
        if (isLineUp)
            Instance._pages.Current?.InitUI(arg);
    }

    public void InitUI(uint tab)
    {
        // The page of films is offered only if there is at least one teaching video.
        var pages =
            _titles.Where(static page => page.Tab != AttachTab.UIPicTeachingVideo || VideoDataMgr.Instance.GetTeachingVideos().Count > 0);
        UICommonMenu.CreateMenu(
            [.. pages.Select(static page => Contex.Creat(page.Tab, Localization.GetText(page.Title), HasNews(page.Tab)))], tab,
            entry => ShowPicUI(entry.id), null, MenuGap);
    }

    public void ShowPicUI(uint tab)
    {
        HallPicBookState.Remember(tab);
        // Pages that exist already are not filled again and keep what they show.
        if (_pages.Turn(tab, out var isNew) is { } page && isNew)
            page.InitUI();
    }

    public void OnBtnClose()
    {
        HallPicBookState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Panle);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnBtnClose);

    protected override void OnInvisable() => UIBubbleTips.DestroyInstance();

    static bool HasNews(uint tab) => tab == AttachTab.UIPicBookHero && ChessCardResManager.Instance.CheckAllChessLockedByClick();

    static bool IsFirstTime()
    {
        // The key contains the user's id, so the first opening is counted for each player
        // separately.
        var key = "NewPlayer" + SelfPlayerInfo.UserId;
        if (AccountProfile.GetProfileInt(key, 0) > 0)
            return false;
        AccountProfile.SetProfileInt(key, 1);
        return true;
    }
}

public class HallPicBookState : ScreenState<HallPicBookState, UIHallPicBook>;
