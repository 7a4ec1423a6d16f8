/*
 * Checks ScrollViewFiller, which keeps rows for the items in sight and reuses those that leave.
 * Make builds a view 500 long over 20 items, each equal to its own index, so the value a row shows
 * also tells its place. Tests set the content's position or ask the filler to move, then read
 * ActiveItems. Rows are 100 long with gaps of 10 and a border of 5, so row i starts at 5 + 110 *
 * i.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class ListTests : IDisposable
{
    const int Length = 500;

    readonly Stage _stage = new();
    readonly ScrollViewFiller _filler;

    public ListTests() => _filler = Make(isHorizontal: false);

    public void Dispose() => _stage.Dispose();

    RectNode Content => _filler.ScrollView!.Content!;

    string Seen => string.Join(' ', _filler.ActiveItems.Select(item => $"{((Row)item).Shown}"));

    /// <summary>
    /// Scrolled by 230, the view covers 230 to 730: row 1 ends at 215 and row 7 starts at 775, so 2
    /// to 6 remain. Far beyond the end the last row is kept; far before the start there is none.
    /// </summary>
    [Theory]
    [InlineData(0, "0 1 2 3 4")]
    [InlineData(230, "2 3 4 5 6")]
    [InlineData(1705, "15 16 17 18 19")]
    [InlineData(9000, "19")]
    [InlineData(-600, "")]
    public void OnlyRowsInSightAreThere(float scrolled, string rows)
    {
        Content.AnchoredPosition = new Vector2(0, scrolled);
        _filler.RefreshItems();
        Assert.Equal(rows, Seen);
        // Two borders, 20 rows and 19 gaps: 2 * 5 + 20 * 100 + 19 * 10 = 2200.
        Assert.Equal(2200, Content.Rect.Height);
        foreach (var row in _filler.ActiveItems.Cast<Row>())
            Assert.Equal(($"item_{row.Shown}", -5f - 110 * (int)row.Shown!), (row.Name, row.RectNode.AnchoredPosition.Y));
    }

    [Fact]
    public void RowsThatLeaveComeBackAsOthers()
    {
        _filler.RefreshItems();
        for (var scrolled = 0f; scrolled < 1700; scrolled += 37)
        {
            Content.AnchoredPosition = new Vector2(0, scrolled);
            _stage.Game.Run(); // the view tells of the change
        }
        Assert.Equal(6, Content.ChildCount); // what the screen shows and a part of one more
        _filler.ItemsParams = new List<int>();
        // Without items the rows are put by, not destroyed: switched off and filled with null.
        // ClearFreeItem is what empties the content.
        _filler.RefreshItems();
        Assert.Equal("", Seen);
        Assert.All(Content.Children, row => Assert.Equal((false, null), (row.ActiveSelf, row.Get<Row>()!.Shown)));
        _filler.ClearFreeItem();
        Assert.Equal(0, Content.ChildCount);
    }

    /// <summary>
    /// Row 10 starts at 1105, and 775 leaves the three rows before it in sight (1105 - 3 * 110).
    /// Row 2 has fewer before it, so the list stays at 0. Row 19 would give 1765, but the list
    /// stops at 1705.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(10, 775)]
    [InlineData(19, 1705)]
    public void ListJumpsToARow(int index, float place)
    {
        _filler.SkipToIndex(index);
        Assert.Equal(place, Content.AnchoredPosition.Y);
        Assert.Equal(index == 19, _filler.IsMoveToEnd(-1));
        Assert.False(_filler.IsMoveToEnd(5));
    }

    [Fact]
    public void HorizontalListRunsToTheRight()
    {
        var across = Make(isHorizontal: true);
        across.RefreshItems();
        across.WidthMoveToIndex2(5, .1f);
        _stage.Game.Run(10);
        // Five items of 110 make 550, negative because the content moves left.
        Assert.Equal(-550, across.ScrollView!.Content!.AnchoredPosition.X);
        // Item 4 ends at 545, before the view starts at 550, but the gap behind it reaches 555 and
        // it is still there.
        Assert.Equal([4, 5, 6, 7, 8, 9], across.ActiveItems.Select(item => (int)((Row)item).Shown!));
        Assert.Equal((5 + 110 * 4f, 0f),
            (((Row)across.ActiveItems[0]).RectNode.AnchoredPosition.X, ((Row)across.ActiveItems[0]).RectNode.AnchoredPosition.Y));
        Assert.Equal((0, 5), (across.CurShowItemCount, _filler.CurShowItemCount));
    }

    ScrollViewFiller Make(bool isHorizontal)
    {
        var node = Stage.Add("list", _stage.Root, width: Length, height: Length);
        // Switched off until view, template and items are set, so that the filler does not start
        // without them.
        node.SetActive(false);
        var view = node.Add<ScrollView>();
        (view.Horizontal, view.Vertical, view.Movement) = (isHorizontal, !isHorizontal, ScrollMovement.Free);
        view.Content = Stage.Add("content", node);
        (view.Content.AnchorMin, view.Content.AnchorMax, view.Content.Pivot) = (Vector2.UnitY, Vector2.One, new Vector2(.5f, 1));
        var template = Stage.Add("template", _stage.Root);
        template.SetActive(false);
        template.Add<Row>();
        var made = node.Add<ScrollViewFiller>();
        (made.ScrollView, made.CellSpace, made.BorderSpace, made.Template, made.ItemsParams) =
            (view, 10, 5, template, Enumerable.Range(0, 20).ToList());
        node.SetActive(true);
        return made;
    }

    public class Row : Component, IScrollViewFillItem
    {
        public object? Shown { get; private set; }

        public void SetFillParam(object? p, int idx)
        {
            // Holds for rows put by as well: they get null together with -1.
            Assert.Equal(p ?? -1, idx);
            Shown = p;
        }
    }
}
