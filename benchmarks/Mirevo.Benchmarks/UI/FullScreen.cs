/*
 * Builds a canvas of a thousand rows in a grid and changes a small part of it on request. The
 * constructor keeps the icons and texts in arrays, so that Change reaches them by index without a
 * search. UiBenchmarks calls Change and refreshes the canvas itself; nothing is drawn here.
 */
using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>More controls than any screen of the game has: a thousand rows of a frame, an icon and a text.</summary>
sealed class FullScreen
{
    const int Rows = 1000, Columns = 20;

    readonly RectNode _root = new("screen");
    readonly Text[] _texts = new Text[Rows];
    readonly Image[] _icons = new Image[Rows];
    /// <summary>
    /// Made beforehand, so that Change creates no strings, which would count as allocated bytes in
    /// the measured frames.
    /// </summary>
    readonly string[] _numbers = [.. Enumerable.Range(0, 100).Select(i => $"{i * 37}")];
    int _frame;

    public FullScreen()
    {
        Canvas = _root.Add<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
        _root.Add<CanvasRaycaster>();
        for (var i = 0; i < Rows; i++)
        {
            var row = Add(_root, i % Columns * 66 - 630, i / Columns * 14 - 350, 64, 13);
            row.Add<Image>().Color = new ByteColor(27, 74, 102);
            _icons[i] = Add(row, -25, 0, 12, 12).Add<Image>();
            _texts[i] = Add(row, 8, 0, 46, 13).Add<Text>();
            (_texts[i].FontSize, _texts[i].Content) = (10, "Name " + i % 10);
        }
    }

    public Canvas Canvas { get; }

    /// <summary>Ten texts, ten colours and ten places become others.</summary>
    public void Change()
    {
        _frame++;
        for (var i = 0; i < 10; i++)
        {
            // Steps of 97, 89 and 83 stay below 1000 for ten rounds, so each call reaches ten
            // different rows per kind. In frame 1 the texts are those of rows 7, 104, 201 and so
            // on to 880.
            _texts[(_frame * 7 + i * 97) % Rows].Content = _numbers[(_frame + i) % _numbers.Length];
            _icons[(_frame * 11 + i * 89) % Rows].Color = new Color(1, i / 10f, _frame % 10 / 10f);
            _icons[(_frame * 13 + i * 83) % Rows].RectNode.AnchoredPosition = new Vector2(-25 + _frame % 3, 0);
        }
    }

    public void Scroll() => _root.Child(0).Parent!.LocalPosition += new Vector3(_frame++ % 2 == 0 ? 1 : -1, 0, 0);

    static RectNode Add(Node parent, float x, float y, float width, float height)
        => new("control", parent) { SizeDelta = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };
}
