namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class LayoutTests : IDisposable
{
    readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    // Children as min/preferred/flexible in a row that is 20 wider than its room and spaces them by 10. Expected: left edge and width of
    // each.
    [Theory]
    [InlineData(300, "0/50/0 0/100/0", Align.Left, "5+50 65+100")]
    [InlineData(300, "0/50/0 0/100/0", Align.Right, "125+50 185+100")]
    [InlineData(300, "0/50/0 0/100/1", Align.Left, "5+50 65+220")]
    [InlineData(300, "0/50/1 0/100/3", Align.Left, "5+80 95+190")]
    [InlineData(130, "0/50/0 0/150/0", Align.Left, "5+25 40+75")] // half of what they want
    [InlineData(130, "40/50/0 20/150/0", Align.Left, "5+42.857 57.857+57.143")]
    [InlineData(60, "40/50/0 20/150/0", Align.Left, "5+40 55+20")] // never below min
    [InlineData(300, "0/50/0 0/100/0/ignored 0/60/0", Align.Left, "5+50 0+100 65+60")]
    public void RowSharesItsRoom(float width, string children, Align align, string expected)
    {
        var row = Node("row", null, width);
        var layout = row.Add<RowLayout>();
        (layout.Padding, layout.Spacing, layout.ChildAlign) = (new Padding(5, 0, 15, 0), 10, align);
        foreach (var child in children.Split(' '))
        {
            var sizes = child.Split('/');
            var element = Node("child", row, 100).Add<LayoutElement>();
            (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) =
                (float.Parse(sizes[0]), float.Parse(sizes[1]), float.Parse(sizes[2]));
            element.Ignore = sizes.Length > 3;
        }
        _game.Run();
        Assert.Equal(expected, string.Join(' ', row.Children.Select(child => Told((RectNode)child, row))));

        static string Told(RectNode child, RectNode row)
            => child.Get<LayoutElement>()!.Ignore
                ? "0+100" : FormattableString.Invariant($"{child.LocalPosition.X + child.Rect.X - row.Rect.X:0.###}+{child.Size.X:0.###}");
    }

    sealed class Broken : Component, ILayoutSource
    {
        public int LayoutPriority => 0;
        public float LayoutSize(Axis axis, LayoutMeasure measure) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void AControlThatCannotBeMeasuredSpoilsNoOtherLayout()
    {
        var broken = Node("broken", null, 100);
        broken.Add<RowLayout>();
        Node("child", broken, 10).Add<Broken>();
        var row = Node("row", null, 100);
        row.Add<RowLayout>();
        var element = Node("child", row, 10).Add<LayoutElement>();
        foreach (var width in (float[])[20, 30])
        {
            element.PreferredWidth = width;
            _game.Run();
            Assert.Equal(width, element.RectNode.Size.X);
        }
    }

    [Fact]
    public void AColumnGrowsWithItsTexts()
    {
        var column = Node("column", null, 200);
        column.Add<ColumnLayout>().Expand = Axes.Horizontal;
        column.Add<SizeFitter>().Height = Fit.Preferred;
        var text = Node("text", column, 10).Add<Text>();
        text.Content = "word";
        var line = Height();
        text.Content = string.Concat(Enumerable.Repeat("word ", 20));
        Assert.True(Height() > 2 * line, $"{Height()} is not more than two lines of {line}");
        Assert.Equal(200, text.RectNode.Size.X);
        text.Node.SetActive(false);
        Assert.Equal(0, Height());
        text.Node.SetActive(true);
        Assert.True(Height() > 2 * line, "shown again, it needs its room again");

        float Height()
        {
            _game.Run();
            return column.Size.Y;
        }
    }

    [Fact]
    public void AGroupSwitchedOffFirstFinishesItsWork()
    {
        var row = Node("row", null, 400);
        var layout = row.Add<RowLayout>();
        layout.ControlSize = Axes.None;
        _game.Run();
        var (first, second) = (Node("first", row, 100), Node("second", row, 100));
        layout.Enabled = false;
        Assert.Equal(100, second.Position.X - first.Position.X, .01f);
        first.AnchoredPosition += new Vector2(50, 0);
        _game.Run();
        Assert.Equal(50, second.Position.X - first.Position.X, .01f);
    }

    [Fact]
    public void AFittedGroupKeepsItsSizeWhenItIsSwitchedOff()
    {
        var column = Node("column", null, 400);
        var layout = column.Add<ColumnLayout>();
        (column.Add<SizeFitter>().Width, column.Get<SizeFitter>()!.Height) = (Fit.Preferred, Fit.Preferred);
        for (var i = 0; i < 2; i++)
            (Node("row", column, 10).Add<LayoutElement>().PreferredWidth,
                ((RectNode)column.Child(i)).Get<LayoutElement>()!.PreferredHeight) = (100, 30);
        layout.Spacing = 10;
        layout.Enabled = false;
        _game.Run();
        Assert.Equal((new Vector2(100, 70), new Vector2(100, 30)), (column.Size, ((RectNode)column.Child(1)).Size));
    }

    [Theory]
    [InlineData(GridConstraint.Flexible, 0, Corner.TopLeft, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(GridConstraint.Columns, 2, Corner.TopLeft, "0,0 1,0 0,1 1,1 0,2")]
    [InlineData(GridConstraint.Rows, 2, Corner.TopLeft, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(GridConstraint.Columns, 2, Corner.BottomRight, "1,2 0,2 1,1 0,1 1,0")]
    public void GridPlacesCells(GridConstraint constraint, int count, Corner corner, string expected)
    {
        var grid = Node("grid", null, 320);
        var layout = grid.Add<GridLayout>();
        (layout.CellSize, layout.Spacing, layout.Constraint, layout.ConstraintCount, layout.StartCorner) =
            (new Vector2(80, 40), new Vector2(20, 60), constraint, Math.Max(1, count), corner);
        for (var i = 0; i < 5; i++)
            Node("cell", grid, 10);
        Layout.Now(grid);
        Assert.Equal(expected,
            string.Join(' ',
                grid.Children.Select(cell => $"{(cell.LocalPosition.X + 120) / 100:0.##},{(140 - cell.LocalPosition.Y) / 100:0.##}")));
    }

    static RectNode Node(string name, Node? parent, float size) =>
        new(name, parent) { SizeDelta = new Vector2(size, parent == null && name == "grid" ? 320 : size) };
}
