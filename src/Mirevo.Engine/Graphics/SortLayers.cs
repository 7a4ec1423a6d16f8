namespace Mirevo.Engine;

/// <summary>Ranks in which a camera draws renderers and canvases, back to front. Within a rank the sort order decides.</summary>
public static class SortLayers
{
    public const string Default = "Default";

    static readonly string[] _names = ["Ground", "BatchBack", Default, "BatchFront", "UI"];

    public static IReadOnlyList<string> Names => _names;

    /// <summary>Unknown names rank like "Default".</summary>
    public static int RankOf(string name) => Array.IndexOf(_names, name) is var rank and >= 0 ? rank : Array.IndexOf(_names, Default);
}
