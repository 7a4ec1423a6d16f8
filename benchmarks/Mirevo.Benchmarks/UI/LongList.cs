using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>A list of a thousand players, each with a picture, a name and a number, that is scrolled up and down.</summary>
sealed class LongList
{
    const int Rows = 1000, Height = 600, RowHeight = 60;

    readonly RectNode root = new("window");
    readonly ScrollViewFiller filler;
    readonly RectNode content;
    float place, step = 23;

    public LongList()
    {
        root.Add<Canvas>().Mode = CanvasMode.Overlay;
        var node = new RectNode("list", root) { SizeDelta = new Vector2(500, Height) };
        node.SetActive(false);
        node.Add<RectClip>();
        content = new RectNode("content", node) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = new Vector2(.5f, 1) };
        var view = node.Add<ScrollView>();
        (view.Content, view.Horizontal, view.Movement) = (content, false, ScrollMovement.Free);
        filler = node.Add<ScrollViewFiller>();
        (filler.ScrollView, filler.CellSize, filler.Template) = (view, RowHeight, MakeRow(root));
        filler.ItemsParams = Enumerable.Range(0, Rows).Select(i => new Player($"Player {i}", $"{i * 37}")).ToList();
        node.SetActive(true);
        filler.RefreshItems();
    }

    public int RowsAlive => content.ChildCount;

    public int RowsInSight => Height / RowHeight + 1;

    public void Scroll()
    {
        place += step;
        if (place is < 0 or > Rows * RowHeight - Height)
            step = -step;
        content.AnchoredPosition = new Vector2(0, Math.Max(0, place));
        Frame.Run();
        root.Get<Canvas>()!.Content.Refresh();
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
            if (p is not Player player)
                return;
            (PlayerName!.Content, Number!.Content) = (player.Name, player.Number);
        }
    }
}
