namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MenuTests : IDisposable
{
    const float Spacing = 10, Padding = 8;

    readonly Stage stage = new();
    readonly UICommonMenu menu;
    readonly RectNode row, bar;
    readonly List<uint> told = [];

    public MenuTests()
    {
        var node = Stage.Add("menu", stage.Root, width: 300, height: 60);
        node.SetActive(false);
        var view = Stage.Add("ScrollView", node, width: 300, height: 60);
        row = Stage.Add("row", view);
        (view.Add<ScrollView>().Content, view.Get<ScrollView>()!.Vertical) = (row, false);
        var layout = row.Add<RowLayout>();
        (layout.Spacing, layout.Padding, layout.ControlSize) = (Spacing, new Padding(Padding, 0, Padding, 0), Axes.None);
        bar = Stage.Add("img_select_flag", row);
        bar.Add<LayoutElement>().Ignore = true;
        var entry = Stage.AddTarget("prefab_menu_item", row);
        var (name, point) = (Stage.Add("txt_name", entry), Stage.Add("red_point", entry));
        name.Add<Text>();
        entry.Add<LinkedRow>().Fill(name, point);
        node.Add<LinkedRow>().Fill(view, bar, entry);
        menu = node.Add<UICommonMenu>();
        node.SetActive(true);
    }

    public void Dispose() => stage.Dispose();

    string Seen => string.Concat(menu.menuItemCpns.Where(item => item.IsActive).Select(item => item.toggleMenu!.isChoose ? 'x' : '.'));

    [Fact]
    public void RowIsAsWideAsItsEntries()
    {
        menu.CreateMenu(Entries("one", "another", "third"), 2, Tell);
        Assert.Equal(menu.menuItemCpns.Sum(item => item.PreferredWidth) + 2 * Spacing + 2 * Padding, row.Rect.Width, .01);
        Assert.Equal(menu.menuItemCpns[0].Node.Find("txt_name")!.Get<Text>()!.PreferredWidth + 60,
            menu.menuItemCpns[0].PreferredWidth, .01);
        Assert.Equal(("..x", menu.menuItemCpns[2].Node.Position), (Seen, bar.Position));
        Assert.Equal([2u], told);

        menu.CreateMenu(Entries("one", "another"), 77, Tell);
        Assert.Equal(("x.", 3), (Seen, menu.menuItemCpns.Count));
        menu.Node.SetActive(false);
        menu.CreateMenu(Entries("one"), 0, Tell);
        menu.Node.SetActive(true);
        Assert.Equal("x.", Seen);
    }

    [Fact]
    public void ClicksChooseUnlessTheWindowDecides()
    {
        menu.CreateMenu(Entries("one", "two", "three"), 0, Tell);
        menu.menuItemCpns[1].OnPointerClick(null!);
        menu.menuItemCpns[1].OnPointerClick(null!);
        Assert.Equal([0u, 1], told);

        menu.CreateMenu(Entries("one", "two", "three"), 0, Tell, asked => told.Add(100 + asked.id));
        menu.menuItemCpns[2].OnPointerClick(null!);
        Assert.Equal(("x..", 102u), (Seen, told[^1]));
        menu.ShowMenuItem(menu.menuItemCpns[2].toggleMenu, showTween: true);
        Assert.Equal(("..x", 2u), (Seen, told[^1]));
        stage.Game.Run(20);
        Assert.Equal(menu.menuItemCpns[2].Node.Position.X, bar.Position.X, .01);
    }

    /// <summary>The bar must not stay where the entry was.</summary>
    [Fact]
    public void ChosenEntryStaysChosenInAnotherOrder()
    {
        var entries = Entries("one", "two", "three");
        menu.CreateMenu(entries, 0, Tell);
        menu.CreateMenu([entries[1], null, entries[0]], 0, Tell);
        Assert.Equal((".x", menu.menuItemCpns[1].Node.Position), (Seen, bar.Position));
        Assert.Equal([0u], told);
    }

    [Fact]
    public void RedPointsAreAskedFor()
    {
        var hasNews = true;
        menu.CreateMenu([Contex.Creat(0, "mail", () => hasNews), Contex.Creat(1, "shop", true)], 0, Tell);
        hasNews = false;
        Assert.Equal([true, true], Points());
        menu.RefreshPointShow();
        Assert.Equal([false, true], Points());

        IEnumerable<bool> Points() => menu.menuItemCpns.Select(item => item.Node.Find("red_point")!.ActiveSelf);
    }

    [Theory]
    [InlineData(eCommonMenuStretch.containerSize, eCommonMenuAlign.center, 300, 0)]
    [InlineData(eCommonMenuStretch.assignMaxSize, eCommonMenuAlign.right, 100, 200)]
    [InlineData(eCommonMenuStretch.assignMaxSize, eCommonMenuAlign.left, 100, 0)]
    public void MenuLiesInItsPlace(eCommonMenuStretch stretch, eCommonMenuAlign align, float width, float x)
    {
        menu.ConfigStretch(stretch, 100);
        menu.ConfigAlign(align);
        menu.CreateMenu(Entries("a long entry", "and another"), 0, Tell);
        var view = (RectNode)menu.Node.Find("ScrollView")!;
        Assert.Equal((width, x, 60f), (view.Rect.Width, view.AnchoredPosition.X, view.Rect.Height));
    }

    static Contex[] Entries(params string[] names) => [.. names.Select((name, i) => Contex.Creat((uint)i, name))];

    void Tell(Contex entry) => told.Add(entry.id);
}
