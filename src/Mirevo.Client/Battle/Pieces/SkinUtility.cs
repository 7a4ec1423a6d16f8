namespace Mirevo.Client.Battle;

public static class SkinUtility
{
    [Pending]
    public static void Clear() { }

    /// <summary>Takes a model with a skin from the pool and attaches it to a parent.</summary>
    [Pending]
    public static Node? AllocTemplate(string? resPath, uint skinId, Node parent) => null;

    /// <summary>Returns the resource key for a skin. Skin 0 is the default look.</summary>
    [Pending]
    public static string GetSkinnedResPath(string resPath, uint skinId) => resPath;
}
