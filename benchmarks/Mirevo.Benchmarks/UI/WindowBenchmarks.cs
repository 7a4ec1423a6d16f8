using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.UI;

/// <summary>What players feel of windows: long lists under the finger, and the time until a dialog is there.</summary>
sealed class WindowBenchmarks : IBenchmarkGroup
{
    public string Name => "windows";

    public void Run(Report report)
    {
        Screen.Resize(1334, 750);
        var list = new LongList();
        report.Limit("1000 rows, one frame of scrolling", 1000 * Measure.Seconds(list.Scroll), "ms", 1);
        report.Limit("the same, allocated in 1000 frames", Measure.Allocated(list.Scroll, 1000), "bytes", 0);
        report.Limit("rows that exist, more than can be seen", list.RowsAlive - list.RowsInSight, "rows", 1);
        Scenes.Clear();

        GamePackage.Open();
        var start = ThreadClock.Milliseconds;
        OpenDialog(); // its template is in memory from now on
        report.Limit("a dialog opens for the first time since the start", ThreadClock.Milliseconds - start, "ms", 1000);
        report.Limit("the dialog opens and is ready to be drawn", 1000 * Measure.Seconds(OpenDialog), "ms", 5);
        Scenes.Clear();
    }

    static void OpenDialog()
    {
        UIPopupDialog.Open2("Notice", "Quit the game?", null, null, null);
        Frame.Run();
        UIPopupDialog.Instance.CanvasList[0]!.Content.Refresh();
        UIPopupDialog.DestroyInstance();
    }
}
