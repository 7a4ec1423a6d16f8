namespace Mirevo.Client.Battle;

public static class SkinUtility
{
    [Pending]
    public static void Clear() { }

    /// <summary>A pooled model in one of its skins, under a parent.</summary>
    [Pending]
    public static Node? AllocTemplate(string? resPath, uint skinId, Node parent) => null;

    /// <summary>The key of the same thing in a skin; 0 for the usual look.</summary>
    [Pending]
    public static string GetSkinnedResPath(string resPath, uint skinId) => resPath;
}
