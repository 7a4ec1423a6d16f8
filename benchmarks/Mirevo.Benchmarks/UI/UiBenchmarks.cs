/*
 * Measures the processor's part of the interface on two subjects, one after the other. The first
 * is a FullScreen that is drawn unchanged, with changes, and with one row switched. The second is
 * a window that is copied, drawn and destroyed in each timed call. The scenes are cleared between
 * them, so that the large screen is gone before the window is timed.
 */
using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>Work of the processor for the interface, without what the drawing itself costs.</summary>
sealed class UiBenchmarks : IBenchmarkGroup
{
    public string Name => "ui";

    public void Run(Report report)
    {
        var screen = new FullScreen();
        // A thousand rows of three controls each. Change touches 30 of them: ten texts, ten
        // colours and ten places.
        report.Limit("3000 controls, nothing changes", 1000 * Measure.Seconds(Draw), "ms", .5);
        report.Limit("3000 controls, 30 change", 1000 * Measure.Seconds(ChangeAndDraw), "ms", 2);
        report.Limit("the same, allocated in 100 frames", Measure.Allocated(ChangeAndDraw, 100), "bytes", 0);
        report.Note("3000 controls, one is switched on or off", 1000 * Measure.Seconds(SwitchAndDraw), "ms");
        Scenes.Clear();

        // The window is built once, outside the measurement, and serves as the pattern for the
        // copies.
        var window = MakeWindow(200);
        report.Limit("a window of 200 nodes opens, is drawn and closes", 1000 * Measure.Seconds(() =>
        {
            var copy = window.Copy();
            Frame.Run();
            copy.Get<Canvas>()!.Content.Refresh();
            // Destroyed within the timed call, so that closing counts and copies don't pile up
            // from call to call.
            copy.DestroyNow();
        }), "ms", 8);
        Scenes.Clear();

        void Draw()
        {
            Frame.Run();
            screen.Canvas.Content.Refresh();
        }

        void ChangeAndDraw()
        {
            screen.Change();
            Draw();
        }

        void SwitchAndDraw()
        {
            var row = screen.Canvas.Node.Child(500);
            // Calls alternate between off and on, so the figure covers both. The row takes its
            // icon and text with it.
            row.SetActive(!row.ActiveSelf);
            Draw();
        }
    }

    /// <summary>A list of rows, each with an icon, two texts and a button.</summary>
    static RectNode MakeWindow(int nodes)
    {
        var window = new RectNode("window");
        window.SetActive(false);
        window.Add<Canvas>();
        window.Add<CanvasRaycaster>();
        window.Add<ColumnLayout>();
        // A row has five nodes: itself, icon, name, number and button. 200 nodes make 40 rows,
        // with the window's own node on top; a remainder is dropped, so 204 would give 40 too.
        for (var i = 0; i < nodes / 5; i++)
        {
            var row = new RectNode("row", window);
            row.Add<Image>();
            row.Add<RowLayout>();
            row.Add<LayoutElement>().PreferredHeight = 60;
            new RectNode("icon", row).Add<Image>();
            new RectNode("name", row).Add<Text>().Content = "Name of a player";
            var number = new RectNode("number", row).Add<Text>();
            (number.Content, number.FontStyle) = ("1234", FontStyle.Bold);
            number.Node.Add<Outline>();
            new RectNode("button", row).Add<Image>().Node.Add<Button>();
        }
        window.SetActive(true);
        return window;
    }
}
