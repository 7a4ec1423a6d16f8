/*
 * Builds a scroll view over a thousand players whose rows are made from one template by a
 * ScrollViewFiller. Each call of Scroll moves the content by one step, runs a frame and refreshes
 * the canvas, so one call is the whole cost of a frame. WindowBenchmarks also compares RowsAlive
 * with RowsInSight to see that rows aren't made for all players.
 */
using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>A list of a thousand players, each with a picture, a name and a number, that is scrolled up and down.</summary>
sealed class LongList
{
    const int Rows = 1000, Height = 600, RowHeight = 60;

    readonly RectNode _root = new("window");
    readonly ScrollViewFiller _filler;
    readonly RectNode _content;
    float _place, _step = 23;

    public LongList()
    {
        _root.Add<Canvas>().Mode = CanvasMode.Overlay;
        var node = new RectNode("list", _root) { SizeDelta = new Vector2(500, Height) };
        // The list stays switched off until the filler has its view, cell size, template and
        // items.
        node.SetActive(false);
        node.Add<RectClip>();
        _content = new RectNode("content", node) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = new Vector2(.5f, 1) };
        var view = node.Add<ScrollView>();
        (view.Content, view.Horizontal, view.Movement) = (_content, false, ScrollMovement.Free);
        // The template hangs on the window, not on the content, so RowsAlive doesn't count it.
        _filler = node.Add<ScrollViewFiller>();
        (_filler.ScrollView, _filler.CellSize, _filler.Template) = (view, RowHeight, MakeRow(_root));
        _filler.ItemsParams = Enumerable.Range(0, Rows).Select(i => new Player($"Player {i}", $"{i * 37}")).ToList();
        node.SetActive(true);
        _filler.RefreshItems();
    }

    public int RowsAlive => _content.ChildCount;

    /// <summary>
    /// 600 / 60 gives ten whole rows; the one more is for places between two rows, where the first
    /// and the last are cut.
    /// </summary>
    public int RowsInSight => Height / RowHeight + 1;

    public void Scroll()
    {
        _place += _step;
        // Turns round after passing an end, which is 0 or 60000 - 600 = 59400. The overshoot is
        // less than or equal to one step, so the next call is within the range again and doesn't
        // turn a second time.
        if (_place is < 0 or > Rows * RowHeight - Height)
            _step = -_step;
        // One step above the top, at -23, the content stays at 0.
        _content.AnchoredPosition = new Vector2(0, Math.Max(0, _place));
        Frame.Run();
        _root.Get<Canvas>()!.Content.Refresh();
    }

    static Node MakeRow(Node parent)
    {
        var row = new RectNode("row", parent);
        row.SetActive(false);
        row.Add<Image>();
        new RectNode("picture", row).Add<Image>();
        var filled = row.Add<Row>();
        filled.PlayerName = new RectNode("name", row).Add<Text>();
        filled.Number = new RectNode("number", row) { AnchoredPosition = new Vector2(150, 0) }.Add<Text>();
        return row;
    }

    sealed record Player(string Name, string Number);

    sealed class Row : Component, IScrollViewFillItem
    {
        [Authored] public Text? PlayerName, Number;

        public void SetFillParam(object? p, int idx)
        {
            // Anything but a player leaves the row with its former texts.
            if (p is not Player player)
                return;
            (PlayerName!.Content, Number!.Content) = (player.Name, player.Number);
        }
    }
}
