/*
 * Loads a template through EngineResLoader and copies it. The overloads that take a position pass
 * their call on to the longest one, which copies under the parent and then overwrites the copy's
 * placement; the others leave it as copied.
 */
namespace Mirevo.Client.Assets;

/// <summary>Loads and copies templates in one call. Returns null if the template is missing.</summary>
public static class ResourceManagerExt
{
    /// <summary>
    /// The template itself is checked for T before copying, so one without the component gives null
    /// and leaves no stray copy behind.
    /// </summary>
    public static T? LoadAndInstantiate<T>(string resKey) where T : Component =>
        EngineResLoader.LoadAsset(resKey) is { } template && template.Get<T>() != null ? template.Copy().Get<T>() : null;

    public static Node? LoadAndInstantiate(string resKey) => EngineResLoader.LoadAsset(resKey)?.Copy();

    /// <summary>Keeps the template's position, relative to the parent.</summary>
    public static Node? LoadAndInstantiate(string resKey, Node? parent) => EngineResLoader.LoadAsset(resKey)?.Copy(parent);

    public static Node? LoadAndInstantiate(string resKey, Vector3 pos, Vector3 scale) =>
        LoadAndInstantiate(resKey, pos, scale, Quaternion.Identity);

    public static Node? LoadAndInstantiate(string resKey, Vector3 pos, Vector3 scale, Quaternion rot) =>
        LoadAndInstantiate(resKey, null, pos, scale, rot);

    public static Node? LoadAndInstantiate(string resKey, Node? parent, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        var node = LoadAndInstantiate(resKey, parent);
        // These are local values, so they count relative to the parent.
        if (node != null)
            (node.LocalPosition, node.LocalScale, node.LocalRotation) = (pos, scale, rot);
        return node;
    }
}
