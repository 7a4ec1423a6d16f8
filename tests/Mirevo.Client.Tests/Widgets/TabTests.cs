/*
 * Checks tab buttons, the rows that group them and the highlight that slides beside them. MakeRow
 * builds a row of any kind while its node is inactive, and the row picks up its tabs from the
 * children when it is activated. A click is only reported by the group; the chosen tab changes
 * when CurIndex is set or when the current tab is hidden. Chosen writes a row's state as text,
 * with x for an active tab.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class TabTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void TabWearsTheLookOfItsState()
    {
        var node = Stage.Add("tab", _stage.Root);
        node.SetActive(false);
        var tab = node.Add<TabButton>();
        tab.Image = Stage.Add("image", node).Add<Image>();
        tab.Text = Stage.Add("text", node).Add<Text>();
        var rim = tab.Text.Node.Add<Outline>();
        // The null node here and the entry without a Graphic below stand for slots left empty,
        // which the tab has to pass over.
        tab.ActiveNodes = [Stage.Add("on", node), null];
        tab.DeactiveNodes = [Stage.Add("off", node)];
        tab.ActiveTxtOutlineColor = Color.Red;
        tab.Gcs = [new() { Graphic = Stage.Add("other", node).Add<Image>(), ColActive = Color.Blue }, new()];
        tab.ActiveSprite = new Sprite(new Texture(new Picture(40, 20)));
        tab.TagNative = true;
        node.SetActive(true);
        // A tab starts out inactive, with a transparent image and gray text and rim.
        Assert.Equal((0f, Color.Gray, Color.Gray, false, true), Look());

        var changes = 0;
        tab.StateChgDlg.Add(() => changes++);
        tab.Active = true;
        // Setting the state it already has must not raise the event again, hence one change and
        // not two.
        tab.Active = true;
        Assert.Equal((1f, Color.White, Color.Red, true, false), Look());
        // With TagNative set, the image takes the size of the active sprite, 40x20.
        Assert.Equal((1, new Vector2(40, 20), Color.Blue), (changes, tab.Image.RectNode.Size, tab.Gcs[0].Graphic!.Color));
        tab.Active = false;
        Assert.Equal((0f, Color.Gray, Color.Gray, false, true), Look());
        Assert.Equal((2, Color.Gray), (changes, tab.Gcs[0].Graphic!.Color));

        (float, Color, Color, bool, bool) Look() =>
            (tab.Image.Color.A, tab.Text.Color, rim.EffectColor, tab.ActiveNodes[0]!.ActiveSelf, tab.DeactiveNodes[0]!.ActiveSelf);
    }

    [Fact]
    public void ClickIsToldAndTheWindowChooses()
    {
        var group = MakeRow<TabButtonGroup, TabButton>(3);
        var clicks = new List<int>();
        group.TabClickEvent.Add(clicks.Add);
        Assert.Equal("...", Chosen(group));
        // The press reports index 2 but chooses nothing; the listener decides whether to set
        // CurIndex.
        group.Btns[2].Button.Press();
        Assert.Equal([2], clicks);
        Assert.Equal("...", Chosen(group));

        group.CurIndex = 2;
        // Hiding the chosen tab passes the choice to a neighbour, from the last tab back to 1.
        group.Hide(2);
        Assert.Equal((1, ".x."), (group.CurIndex, Chosen(group)));
        group.Hide(1);
        Assert.Equal(2, group.CurIndex); // although it is hidden itself
        // An index beyond the row is ignored.
        group.Hide(7);
        group.Show(1);
        Assert.True(group.GetTabButton(1)!.Node.ActiveSelf);

        var only = MakeRow<TabButtonGroup, TabButton>(1, defaultIndex: 0);
        // With no other tab to go to, the hidden one stays chosen.
        only.Hide(0);
        Assert.Equal("x", Chosen(only));
    }

    [Fact]
    public void SecondRowIsSeenWithItsTab()
    {
        var tab = Stage.Add("tab", _stage.Root).Add<TabButton>();
        // The tab and parent are filled in before the row is activated, since it takes its
        // visibility from that tab.
        var group = MakeRow<TabButtonChildGroup, TabButtonChildItem>(2, defaultIndex: 1, row => (row.Tab, row.Parent) = (tab, _stage.Root));
        // MakeRow has just activated the node, yet the row hides itself because its tab is not
        // active.
        Assert.False(group.Node.ActiveSelf);
        tab.Active = true;
        Assert.True(group.Node.ActiveSelf);
        Assert.Equal([false, true], group.Btns.Select(item => item.Active));
        tab.Active = false;
        Assert.False(group.Node.ActiveSelf);
        // A destroyed row must no longer listen to the tab, or the next change would reach it and
        // leave a complaint on the stage.
        group.Node.DestroyNow();
        tab.Active = true;
        Assert.Empty(_stage.Complaints);
    }

    [Fact]
    public void HighlightSlidesBackFromTheTarget()
    {
        var node = Stage.Add("bar", _stage.Root);
        node.SetActive(false);
        var slide = node.Add<TabMoveAnim>();
        (slide.OriginPoint, slide.TargetPoint, slide.MoveSpeed) =
            (Stage.Add("from", _stage.Root, -100, 5), Stage.Add("to", _stage.Root, 100), .2f);
        node.SetActive(true);
        _stage.Game.Run(2);
        // Activation starts the slide by itself, and after two frames it is still under way.
        Assert.InRange(node.LocalPosition.X, -99, 99);
        // Sliding back breaks off the first slide and starts exactly at the target, even though
        // the highlight had not got there yet.
        slide.Show(false);
        Assert.Equal(new Vector3(100, 0, 0), node.LocalPosition);
        _stage.Game.Run(20);
        Assert.Equal(-100, node.LocalPosition.X);
    }

    /// <summary>
    /// A defaultIndex of -1 leaves the row with no tab chosen. The fill action runs before the tabs
    /// are added and the node is activated, so it can set whatever the row needs at its start.
    /// </summary>
    TRow MakeRow<TRow, TTab>(int count, int defaultIndex = -1, Action<TRow>? fill = null) where TRow : TabRow<TTab>, new()
        where TTab : Component, ITab, new()
    {
        var node = Stage.Add("row", _stage.Root);
        node.SetActive(false);
        var row = node.Add<TRow>();
        row.DefaultIndex = defaultIndex;
        fill?.Invoke(row);
        for (var i = 0; i < count; i++)
            Stage.AddTarget($"{i}", node).Add<TTab>();
        node.SetActive(true);
        return row;
    }

    static string Chosen(TabButtonGroup group) => string.Concat(group.Btns.Select(tab => tab.Active ? 'x' : '.'));
}
