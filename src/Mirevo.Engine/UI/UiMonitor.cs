using System.Text;

namespace Mirevo.Engine;

/// <summary>A small board over everything that tells developers what a frame costs and who caused it.</summary>
public sealed class UiMonitor : Component
{
    const float Interval = .5f;
    const int Height = 32000;

    static UiMonitor? shown;

    readonly StringBuilder lines = new();
    Text text = null!;
    int frames;
    float since, longest;

    public static bool IsShown
    {
        get => shown != null;
        set
        {
            if (value == IsShown)
                return;
            if (value)
                Show();
            else
                shown!.Node.Destroy();
            if (!value)
                shown = null;
        }
    }

    protected override void HookUpdate()
    {
        frames++;
        longest = Math.Max(longest, Time.UnscaledDelta);
        if (Time.UnscaledNow - since < Interval)
            return;
        Write(Time.UnscaledNow - since);
        (frames, longest, since) = (0, 0, Time.UnscaledNow);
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
        shown = node.Add<UiMonitor>();
        shown.text = label.Add<Text>();
        (shown.text.FontSize, shown.text.RichText, shown.text.Wrap) = (14, false, false);
    }

    void Write(float seconds)
    {
        lines.Clear();
        lines.Append(
            $"{frames / seconds:0} frames a second, longest {1000 * longest:0.0} ms; {Gpu.DrawCalls} draw calls, {Gpu.Triangles} triangles\n");
        lines.Append($"canvas calls a frame: {UiStatistics.Batches / (float)Math.Max(1, frames):0.0}\n");
        Add("meshes", UiStatistics.MeshesBuilt, UiStatistics.LastMesh);
        Add("canvases", UiStatistics.CanvasesRebuilt, UiStatistics.LastCanvas);
        Add("layouts", UiStatistics.LayoutsSolved, UiStatistics.LastLayout);
        lines.Append($"{UiStatistics.LastOpened.Name} opened in {1000 * UiStatistics.LastOpened.Seconds:0.0} ms");
        text.Content = lines.ToString();

        void Add(string what, int count, Node? cause) =>
            lines.Append($"{what} a second: {count / seconds:0}{(count > 0 ? $", last {cause?.Path}" : "")}\n");
    }
}
