/*
 * Shows four menus of different kinds and widths, filled from the same list of names. Each is
 * created with a first choice and reports to Tell, which writes the chosen name on the page. The
 * steps move the choice, rebuild a menu, clear the news or take the grey off two nodes.
 */
namespace Mirevo.Desktop;

sealed class MenusPage : GalleryPage
{
    static readonly string[] _names =
        ["Heroes", "Items", "Synergies", "A title that is far too long for its place", "الأبطال", "Rules", "Films", "Music", "Records"];

    static readonly string[] _pictures = ["glyph_team", "glyph_search", "glyph_sound", "glyph_info", "glyph_share"];

    /// <summary>
    /// Read by the callbacks made in Entries when they are called, so a change shows once the menu
    /// refreshes its points.
    /// </summary>
    bool _hasNews = true;

    protected override void Fill()
    {
        var wide = Link.Get("Wide")!.Get<UICommonMenu>()!;
        var narrow = Link.Get("Narrow")!.Get<UICommonMenu>()!;
        wide.CreateMenu(Entries(5), 0, Tell);
        narrow.CreateMenu(Entries(_names.Length), 6, Tell);
        Link.Get("Plain")!.Get<UICommonMenu2>()!.CreateMenu(Entries(3), 1, Tell);
        var icons = Link.Get("Icons")!.Get<UICommonMeneHaveIcon>()!;
        // The index picks the name too, so there must be at least as many names as pictures.
        icons.CreateMenu([.. _pictures.Select((icon, i) => Contex.Creat((uint)i, _names[i], icon))], 2, Tell);
        Grey(true);

        // FindIndex gives the chosen entry, and the remainder wraps over the five entries of this
        // menu: 4 leads to 0. With none chosen, -1 + 1 also gives 0.
        Step("Next",
            () => wide.ShowMenuItem(wide.menuItemCpns[(wide.menuItemCpns.FindIndex(item => item.toggleMenu!.isChoose) + 1) % 5].toggleMenu,
                showTween: true));
        Step("Long title", () => wide.ShowMenuItem(wide.menuItemCpns[3].toggleMenu, showTween: true));
        Step("Next icon", () => icons.ShowMenuItem(icons.menuItemCpns[0].toggleMenu, showTween: true));
        // Creates the menu again with its last entry chosen, which is index 8 for nine names.
        Step("Last", () => narrow.CreateMenu(Entries(_names.Length), (uint)_names.Length - 1, Tell));
        Step("News read", () =>
        {
            _hasNews = false;
            wide.RefreshPointShow();
        });
        Step("Colours", () => Grey(false));
    }

    /// <summary>
    /// Only index 1, "Items", can report news. The condition is a callback, so it follows _hasNews
    /// without new entries.
    /// </summary>
    Contex[] Entries(int count) => [.. _names.Take(count).Select((name, i) => Contex.Creat((uint)i, name, () => _hasNews && i == 1))];

    void Tell(Contex entry) => Link.Get<Text>("Chosen").Content = entry.menusName;

    void Grey(bool isGrey)
    {
        foreach (var name in (string[])["BtnGrey", "Hero"])
            Link.Get(name)!.GetOrAdd<GrayGraphics>().SetGray(isGrey);
    }
}
