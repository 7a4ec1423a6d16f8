namespace Mirevo.Engine;

/// <summary>What the interface has had to do since the last <see cref="Reset"/>, and who caused it last.</summary>
public static class UiStatistics
{
    /// <summary>Canvases that collected their controls anew because the tree below them changed.</summary>
    public static int CanvasesRebuilt { get; private set; }

    public static int MeshesBuilt { get; private set; }
    public static int LayoutsSolved { get; private set; }

    /// <summary>Draw calls of canvases.</summary>
    public static int Batches { get; internal set; }

    public static Node? LastCanvas { get; private set; }
    public static Node? LastMesh { get; private set; }
    public static Node? LastLayout { get; private set; }

    /// <summary>The window that opened last, and the seconds from its first hook to its first picture.</summary>
    public static (string Name, double Seconds) LastOpened { get; internal set; }

    public static void Reset() => CanvasesRebuilt = MeshesBuilt = LayoutsSolved = Batches = 0;

    internal static void CountCanvas(Node node) => (CanvasesRebuilt, LastCanvas) = (CanvasesRebuilt + 1, node);

    internal static void CountMesh(Node node) => (MeshesBuilt, LastMesh) = (MeshesBuilt + 1, node);

    internal static void CountLayout(Node node) => (LayoutsSolved, LastLayout) = (LayoutsSolved + 1, node);
}
