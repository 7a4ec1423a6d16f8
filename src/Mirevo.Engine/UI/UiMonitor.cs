using System.Text;

namespace Mirevo.Engine;

/// <summary>A small board over everything that tells developers what a frame costs and who caused it.</summary>
public sealed class UiMonitor : Component
{
    const float Interval = .5f;
    const int Height = 32000;

    static UiMonitor? _shown;

    readonly StringBuilder _lines = new();
    Text _text = null!;
    int _frames;
    double _since;
    float _longest;

    public static bool IsShown
    {
        get => _shown != null;
        set
        {
            if (value == IsShown)
                return;
            if (value)
                Show();
            else
                _shown!.Node.Destroy();
            if (!value)
                _shown = null;
        }
    }

    protected override void HookUpdate()
    {
        _frames++;
        _longest = Math.Max(_longest, Time.UnscaledDelta);
        if (Time.UnscaledNow - _since < Interval)
            return;
        Write(Time.UnscaledNow - _since);
        (_frames, _longest, _since) = (0, 0, Time.UnscaledNow);
        UiStatistics.Reset();
    }

    static void Show()
    {
        var node = new RectNode("monitor") { Layer = Layers.UI };
        var canvas = node.Add<Canvas>();
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Height);
        canvas.OpenUncounted();
        var board = new RectNode("board", node) { Layer = Layers.UI, AnchorMin = new(0, 1), AnchorMax = new(0, 1), Pivot = new(0, 1),
            SizeDelta = new(520, 118), AnchoredPosition = new(8, -8) };
        board.Add<Image>().Color = new Color(0, 0, 0, .7f);
        var label = new RectNode("text", board) { Layer = Layers.UI };
        label.Fill(8, 4, 8, 4);
        _shown = node.Add<UiMonitor>();
        _shown._text = label.Add<Text>();
        (_shown._text.FontSize, _shown._text.RichText, _shown._text.Wrap) = (14, false, false);
    }

    void Write(double seconds)
    {
        _lines.Clear();
        _lines.Append(
            $"{_frames / seconds:0} frames a second, longest {1000 * _longest:0.0} ms; {Gpu.DrawCalls} draw calls, {Gpu.Triangles} triangles\n");
        _lines.Append($"canvas calls a frame: {UiStatistics.Batches / (float)Math.Max(1, _frames):0.0}\n");
        Add("meshes", UiStatistics.MeshesBuilt, UiStatistics.LastMesh);
        Add("canvases", UiStatistics.CanvasesRebuilt, UiStatistics.LastCanvas);
        Add("layouts", UiStatistics.LayoutsSolved, UiStatistics.LastLayout);
        _lines.Append($"{UiStatistics.LastOpened.Name} opened in {1000 * UiStatistics.LastOpened.Seconds:0.0} ms");
        _text.Content = _lines.ToString();

        void Add(string what, int count, Node? cause) =>
            _lines.Append($"{what} a second: {count / seconds:0}{(count > 0 ? $", last {cause?.Path}" : "")}\n");
    }
}
