/*
 * Compares the size of the managed heap in each frame with the last one and shows the result in an
 * ImGui window. Growth of warnsize or more starts a routine that saves a picture of the screen.
 * The buttons take memory or collect it, so that the watcher can be tried. The component removes
 * itself when debug mode ends.
 */
using System.Globalization;
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Watches the managed heap. Whatever makes it grow much from one frame to the next is photographed.</summary>
public class HeapWatcher : Component
{
    /// <summary>
    /// Bytes: about 198 MB here and exactly 10 MB below, counted in units of 1 &lt;&lt; 20.
    /// </summary>
    public int arrayszie = 207_667_200;
    public int arraysize_frame = 10_485_760;

    const long m = 1 << 20;
    const long warnsize = 10;

    long _lastHeap;
    string _report = "", _lastGrowth = "";

    /// <summary>What the runtime has taken from the system.</summary>
    static long HeapSize => GC.GetGCMemoryInfo().TotalCommittedBytes;

    public void PrintMemory()
    {
        var (used, heap) = (GC.GetTotalMemory(false), HeapSize);
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"使用内存={used / (float)m:0.0}M 剩余内存={(heap - used) / (float)m:0.0}M 托管堆内存={heap / (float)m:0.0}M"));
    }

    public void packmem200() => Allocate(arrayszie);

    public void packmem10() => Allocate(arraysize_frame);

    public void Clear()
    {
        // Passing true already collects and waits for finalizers; the second call then collects
        // what they released.
        GC.GetTotalMemory(forceFullCollection: true);
        GC.Collect();
    }

    protected override void HookWake()
    {
        DebugGUI.ExtFunc.Add(Draw);
        // The list of drawing functions outlives this component, so the entry has to be taken out.
        AtEnd(() => DebugGUI.ExtFunc.Remove(Draw));
        When(DebugConfig.Changed, LeaveWithDebugMode);
    }

    protected override void HookUpdate()
    {
        // GetGCMemoryInfo describes the last collection, so growth becomes visible only after one
        // has run.
        var heap = HeapSize / m;
        var growth = heap - _lastHeap;
        if (growth == 0)
            return;
        var used = GC.GetTotalMemory(false) / m;
        _report = $"Heap {heap} MB, used {used} MB, free {heap - used} MB, last change {growth} MB";
        // _lastHeap is 0 in the first frame, when the whole heap would count as growth.
        if (growth >= warnsize && _lastHeap > 0)
            Photograph(growth);
        _lastHeap = heap;
    }

    void LeaveWithDebugMode()
    {
        if (!DebugConfig.IsDebugMode)
            this.Destroy();
    }

    void Allocate(int size)
    {
        // Nothing refers to the array afterwards, but it counts as used until a collection.
        GC.KeepAlive(new byte[size]);
        PrintMemory();
    }

    void Photograph(long growth)
    {
        // The name holds only the date, so pictures from the same day share one file.
        var file = $"{Utility.PersistentDataPath}/{Util.GetSvrDateTime():yyyy-MM-dd}.png";
        _lastGrowth = $"It grew by {growth} MB: see {file}";
        StartRoutine(Save());

        IEnumerator<object> Save()
        {
            // The frame has to be drawn completely before the screen can be captured.
            yield return Wait.EndOfFrame;
            Utility.SafeWriteAllBytes(file, Screen.Capture().ToPng());
        }
    }

    void Draw()
    {
        ImGui.Begin("Managed heap", ImGuiWindowFlags.AlwaysAutoResize);
        ImGui.Text(_report);
        if (_lastGrowth != "")
            ImGui.Text(_lastGrowth);
        if (ImGui.Button("Take 200 MB"))
            packmem200();
        ImGui.SameLine();
        if (ImGui.Button("Take 10 MB"))
            packmem10();
        ImGui.SameLine();
        if (ImGui.Button("Collect"))
            Clear();
        ImGui.End();
    }
}
