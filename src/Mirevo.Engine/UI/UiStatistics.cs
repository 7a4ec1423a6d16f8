namespace Mirevo.Engine;

/// <summary>What the interface has cost since the last look; the debug overlay shows it.</summary>
public static class UiStatistics
{
    public static int CanvasesRebuilt { get; internal set; }
    public static int MeshesBuilt { get; internal set; }
    public static int LayoutsSolved { get; internal set; }
    public static int Batches { get; internal set; }

    public static void Reset() => CanvasesRebuilt = MeshesBuilt = LayoutsSolved = Batches = 0;
}
