/*
 * Builds the row of menu entries and keeps the highlight on the current page. InitUI calls
 * ShowPage with the page found by PageOnScreen, while a click goes through OnMenuItemClick; both
 * end in FreshMenuButtons, which fills the reused items, starts their fades and sizes _uiToggle to
 * fit. RefreshMenu is the lighter path for changed names and red points. _uiHallName remembers the
 * highlighted page, so that showing the same page again doesn't restart the fades.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The menu of pages, with the current one highlighted.</summary>
public partial class UIToolBar
{
    const float MenuMargin = 20, MenuHeight = 96;

    /// <summary>Pages to check for the current one. Not all of them have a menu entry.</summary>
    static readonly (string Name, Func<bool> IsOpen)[] _pages =
    [
        (nameof(UIHallInventory), static () => UIHallInventory.IsVisable),
        (nameof(UIHallActivity), static () => UIHallActivity.IsVisable),
        (nameof(UIHallMain), static () => UIHallMain.IsVisable),
        (nameof(UIHallTournament), static () => UIHallTournament.IsVisable),
        (nameof(UIHallMall), static () => UIHallMall.IsVisable),
        (nameof(UIHallWorkshop), static () => UIHallWorkshop.IsVisable),
    ];

    /// <summary>In display order. Unused items are hidden for later.</summary>
    readonly List<UIToolBarMenuItem> _menuItemComponents = [];

    [Authored] Node _uiToolBarMenuItem;

    /// <summary>The highlighted page.</summary>
    string _uiHallName = "";

    /// <summary>
    /// The first open page in the order of _pages wins; none open gives an empty string.
    /// </summary>
    static string PageOnScreen()
    {
        foreach (var (name, isOpen) in _pages)
            if (isOpen())
                return name;
        return "";
    }

    static List<DropContex> Entries()
    {
        List<DropContex> entries =
        [
            new() { icon = "ui_home_icon", uiName = nameof(UIHallMain) },
            new() { icon = "ui_inventory_icon", uiName = nameof(UIHallInventory) },
        ];
        if (UIHallMall.IsOpen)
            entries.Add(new() { icon = "ui_store_icon", uiName = nameof(UIHallMall) });
        if (UIHallActivity.HasPages)
            entries.Add(new() { icon = "ui_event_icon", uiName = nameof(UIHallActivity) });
        if (TournamentMgr.IsOpen)
            entries.Add(new() { icon = "icon_trophy", uiName = nameof(UIHallTournament) });
        entries.Add(new() { icon = "ui_season_icon", uiName = nameof(UIHallSeason) });
        return entries;
    }

    void ShowPage(string page)
    {
        // An empty page is never skipped: it clears the remembered name, so the next real page
        // refreshes the menu even if it was highlighted before.
        if (page != "" && page == _uiHallName)
            return;
        _uiHallName = page;
        FreshMenuButtons(page);
    }

    /// <summary>Highlights the entry of a page. Does nothing if no page is open.</summary>
    void FreshMenuButtons(string uiName)
    {
        if (uiName == "")
            return;
        var entries = Entries();
        // Margin plus item widths: 204 for a chosen entry and 92 for each of two others make 408.
        var width = MenuMargin;
        for (var i = 0; i < entries.Count; i++)
        {
            var item = ItemAt(i);
            item.Node.SetActive(true);
            // menuItemData still holds the previous pass here; InitUI below replaces it, so this
            // check must come first.
            if (item.menuItemData is { isChoose: true })
                item.FadeOut();
            else
                item.ResetTween();
            entries[i].isChoose = entries[i].uiName == uiName;
            if (entries[i].isChoose)
                item.FadeIn();
            item.Node.Name = entries[i].icon;
            width += item.InitUI(entries[i], OnMenuItemClick);
        }
        for (var i = entries.Count; i < _menuItemComponents.Count; i++)
            _menuItemComponents[i].Node.SetActive(false);
        UIPopupPunishment.DestroyInstance();
        Utility.RebuildLayout(_uiToolBarMenuItem.Parent);
        _uiToggle.SetSize(new Vector2(width, MenuHeight));
    }

    /// <summary>
    /// Must be called with indexes rising from 0, because only the index right after the last item
    /// creates one.
    /// </summary>
    UIToolBarMenuItem ItemAt(int index)
    {
        if (index == _menuItemComponents.Count)
            _menuItemComponents.Add(_uiToolBarMenuItem.Copy(_uiToolBarMenuItem.Parent).GetOrAdd<UIToolBarMenuItem>());
        return _menuItemComponents[index];
    }

    void RefreshMenu()
    {
        var width = MenuMargin;
        foreach (var item in _menuItemComponents)
            width += item.Refresh();
        _uiToggle.SetSize(new Vector2(width, MenuHeight));
    }

    /// <summary>If the page can't be opened, the menu doesn't change.</summary>
    void OnMenuItemClick(DropContex entry)
    {
        if (_menuItemComponents.Exists(static item => item.isPlay))
            return;
        var screen = HallState.Instance.Fsm.TopStateName;
        FunctionSkip.OpenUIByDropContex(entry);
        // An unchanged top state means the page didn't open. UIHallSeason isn't in _pages, so this
        // click path is what highlights its entry.
        if (HallState.Instance.Fsm.TopStateName == screen)
            return;
        _uiHallName = entry.uiName;
        FreshMenuButtons(_uiHallName);
    }
}
