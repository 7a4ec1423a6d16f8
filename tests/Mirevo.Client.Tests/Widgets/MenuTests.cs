/*
 * Checks the row of menu entries: its width, the choice, the bar that marks it, the red points and
 * the place of the view. The constructor builds a menu with one template entry, and CreateMenu
 * makes the items from it. Tell writes the id of a chosen entry into _told, so the tests can
 * compare what is seen with what the owner was told.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MenuTests : IDisposable
{
    const float Spacing = 10, Padding = 8;

    readonly Stage _stage = new();
    readonly UICommonMenu _menu;
    readonly RectNode _row, _bar;
    readonly List<uint> _told = [];

    public MenuTests()
    {
        var node = Stage.Add("menu", _stage.Root, width: 300, height: 60);
        // The node stays inactive until the view, the bar and the template are linked, so the menu
        // first becomes active with its parts in place.
        node.SetActive(false);
        var view = Stage.Add("ScrollView", node, width: 300, height: 60);
        _row = Stage.Add("row", view);
        (view.Add<ScrollView>().Content, view.Get<ScrollView>()!.Vertical) = (_row, false);
        var layout = _row.Add<RowLayout>();
        (layout.Spacing, layout.Padding, layout.ControlSize) = (Spacing, new Padding(Padding, 0, Padding, 0), Axes.None);
        _bar = Stage.Add("img_select_flag", _row);
        _bar.Add<LayoutElement>().Ignore = true;
        var entry = Stage.AddTarget("prefab_menu_item", _row);
        var (name, point) = (Stage.Add("txt_name", entry), Stage.Add("red_point", entry));
        name.Add<Text>();
        entry.Add<LinkedRow>().Fill(name, point);
        node.Add<LinkedRow>().Fill(view, _bar, entry);
        _menu = node.Add<UICommonMenu>();
        node.SetActive(true);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// One character for an active item, x if chosen; items left over from a longer menu are
    /// inactive and skipped.
    /// </summary>
    string Seen => string.Concat(_menu.menuItemCpns.Where(item => item.IsActive).Select(item => item.toggleMenu!.isChoose ? 'x' : '.'));

    [Fact]
    public void RowIsAsWideAsItsEntries()
    {
        _menu.CreateMenu(Entries("one", "another", "third"), 2, Tell);
        // Three entries have two gaps of 10 between them and 8 at either end, so the row is 36
        // wider than its entries.
        Assert.Equal(_menu.menuItemCpns.Sum(item => item.PreferredWidth) + 2 * Spacing + 2 * Padding, _row.Rect.Width, .01);
        Assert.Equal(_menu.menuItemCpns[0].Node.Find("txt_name")!.Get<Text>()!.PreferredWidth + 60,
            _menu.menuItemCpns[0].PreferredWidth, .01);
        Assert.Equal(("..x", _menu.menuItemCpns[2].Node.Position), (Seen, _bar.Position));
        Assert.Equal([2u], _told);

        // No entry has the id 77, so the first is chosen. The third item is kept but inactive,
        // hence a count of 3 beside two characters.
        _menu.CreateMenu(Entries("one", "another"), 77, Tell);
        Assert.Equal(("x.", 3), (Seen, _menu.menuItemCpns.Count));
        // Filling an inactive menu changes nothing: had it worked, one character would be left
        // after activation.
        _menu.Node.SetActive(false);
        _menu.CreateMenu(Entries("one"), 0, Tell);
        _menu.Node.SetActive(true);
        Assert.Equal("x.", Seen);
    }

    [Fact]
    public void ClicksChooseUnlessTheWindowDecides()
    {
        _menu.CreateMenu(Entries("one", "two", "three"), 0, Tell);
        _menu.menuItemCpns[1].OnPointerClick(null!);
        // The second click hits the entry that is already chosen and must not be told again.
        _menu.menuItemCpns[1].OnPointerClick(null!);
        Assert.Equal([0u, 1], _told);

        // With the fourth argument a click merely asks: 102 is noted and the first entry stays
        // chosen until ShowMenuItem is called.
        _menu.CreateMenu(Entries("one", "two", "three"), 0, Tell, asked => _told.Add(100 + asked.id));
        _menu.menuItemCpns[2].OnPointerClick(null!);
        Assert.Equal(("x..", 102u), (Seen, _told[^1]));
        _menu.ShowMenuItem(_menu.menuItemCpns[2].toggleMenu, showTween: true);
        Assert.Equal(("..x", 2u), (Seen, _told[^1]));
        _stage.Game.Run(20);
        Assert.Equal(_menu.menuItemCpns[2].Node.Position.X, _bar.Position.X, .01);
    }

    /// <summary>The bar must not stay where the entry was.</summary>
    [Fact]
    public void ChosenEntryStaysChosenInAnotherOrder()
    {
        var entries = Entries("one", "two", "three");
        _menu.CreateMenu(entries, 0, Tell);
        // Entry 0 now stands second and the null takes no item. Since the choice is the same
        // entry, the callback is not repeated.
        _menu.CreateMenu([entries[1], null, entries[0]], 0, Tell);
        Assert.Equal((".x", _menu.menuItemCpns[1].Node.Position), (Seen, _bar.Position));
        Assert.Equal([0u], _told);
    }

    [Fact]
    public void RedPointsAreAskedFor()
    {
        var hasNews = true;
        _menu.CreateMenu([Contex.Creat(0, "mail", () => hasNews), Contex.Creat(1, "shop", true)], 0, Tell);
        hasNews = false;
        // The changed answer is not seen until RefreshPointShow asks again; the fixed true of the
        // other entry stays.
        Assert.Equal([true, true], Points());
        _menu.RefreshPointShow();
        Assert.Equal([false, true], Points());

        IEnumerable<bool> Points() => _menu.menuItemCpns.Select(item => item.Node.Find("red_point")!.ActiveSelf);
    }

    /// <summary>
    /// An entry is 60 wider than its text, so two need more than 120 and are cut to the 100
    /// allowed. Aligned right in a menu of 300, the view then begins at 200.
    /// </summary>
    [Theory]
    [InlineData(eCommonMenuStretch.containerSize, eCommonMenuAlign.center, 300, 0)]
    [InlineData(eCommonMenuStretch.assignMaxSize, eCommonMenuAlign.right, 100, 200)]
    [InlineData(eCommonMenuStretch.assignMaxSize, eCommonMenuAlign.left, 100, 0)]
    public void MenuLiesInItsPlace(eCommonMenuStretch stretch, eCommonMenuAlign align, float width, float x)
    {
        _menu.ConfigStretch(stretch, 100);
        _menu.ConfigAlign(align);
        _menu.CreateMenu(Entries("a long entry", "and another"), 0, Tell);
        var view = (RectNode)_menu.Node.Find("ScrollView")!;
        Assert.Equal((width, x, 60f), (view.Rect.Width, view.AnchoredPosition.X, view.Rect.Height));
    }

    static Contex[] Entries(params string[] names) => [.. names.Select((name, i) => Contex.Creat((uint)i, name))];

    void Tell(Contex entry) => _told.Add(entry.id);
}
