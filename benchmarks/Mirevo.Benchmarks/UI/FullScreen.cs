using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>More controls than any screen of the game has: a thousand rows of a frame, an icon and a text.</summary>
sealed class FullScreen
{
    const int Rows = 1000, Columns = 20;

    readonly RectNode root = new("screen");
    readonly Text[] texts = new Text[Rows];
    readonly Image[] icons = new Image[Rows];
    readonly string[] numbers = [.. Enumerable.Range(0, 100).Select(i => $"{i * 37}")];
    int frame;

    public FullScreen()
    {
        Canvas = root.Add<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
        root.Add<CanvasRaycaster>();
        for (var i = 0; i < Rows; i++)
        {
            var row = Add(root, i % Columns * 66 - 630, i / Columns * 14 - 350, 64, 13);
            row.Add<Image>().Color = new ByteColor(27, 74, 102);
            icons[i] = Add(row, -25, 0, 12, 12).Add<Image>();
            texts[i] = Add(row, 8, 0, 46, 13).Add<Text>();
            (texts[i].FontSize, texts[i].Content) = (10, "Name " + i % 10);
        }
    }

    public Canvas Canvas { get; }

    /// <summary>Ten texts, ten colours and ten places become others.</summary>
    public void Change()
    {
        frame++;
        for (var i = 0; i < 10; i++)
        {
            texts[(frame * 7 + i * 97) % Rows].Content = numbers[(frame + i) % numbers.Length];
            icons[(frame * 11 + i * 89) % Rows].Color = new Color(1, i / 10f, frame % 10 / 10f);
            icons[(frame * 13 + i * 83) % Rows].RectNode.AnchoredPosition = new Vector2(-25 + frame % 3, 0);
        }
    }

    public void Scroll() => root.Child(0).Parent!.LocalPosition += new Vector3(frame++ % 2 == 0 ? 1 : -1, 0, 0);

    static RectNode Add(Node parent, float x, float y, float width, float height)
        => new("control", parent) { SizeDelta = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };
}
