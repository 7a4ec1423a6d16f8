namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>Destroys the object at a safe point in the frame.</summary>
    public static void SafeDestroy(EngineObject? obj) => obj.Destroy();

    public static void DestroyImmediate(EngineObject? obj) => obj.DestroyNow();

    /// <summary>Sets the layer of a node and everything below it, including inactive nodes.</summary>
    public static void SetLayer(this Node? go, string name) => go.SetLayer(Layers.Named(name));

    /// <inheritdoc cref="SetLayer(Node, string)"/>
    public static void SetLayer(this Node? node, int layer)
    {
        if (node != null)
            node.SetLayer(layer, withDescendants: true);
    }

    /// <summary>Like <see cref="SetLayer(Node, int)"/>, but does nothing if the node itself already has this layer.</summary>
    public static void SetLayerSimple(this Node? node, int layer)
    {
        if (node != null && node.Layer != layer)
            node.SetLayer(layer, withDescendants: true);
    }

    /// <summary>Uses the parent's layer.</summary>
    public static void AdjustToParentLayer(this Node? node)
    {
        if (node != null && node.Parent != null)
            node.SetLayerSimple(node.Parent.Layer);
    }

    /// <summary>Attaches a node to a parent and resets its position, rotation and scale.</summary>
    public static void ResetTransfrom(this Node node, Node? parent)
    {
        node.SetParent(parent);
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }

    /// <summary>Whether the parent is the node itself or above it.</summary>
    public static bool CheckIsSameBranch(Node? node, Node? parent) => node != null && parent != null && node.IsSelfOrBelow(parent);

    /// <summary>Like <see cref="CheckIsSameBranch"/>, but true for a null parent.</summary>
    public static bool IsChildOf(Node? child, Node? parent) => parent == null || CheckIsSameBranch(child, parent);

    public static T? FindParent<T>(this Node node, bool includeSelf = true) where T : class => node.GetAbove<T>(includeSelf);

    public static T RequireComponent<T>(this Node go) where T : Component, new() => go.GetOrAdd<T>();

    /// <summary>Finds an active node by name or path. After a "?" only the first name must be that of an active one.</summary>
    public static Node? FindGoByPath(string? path)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (path[0] != '?')
            return Scenes.Find(path);
        var names = path[1..].Split('/', 2);
        var root = Scenes.Find(names[0]);
        return names.Length == 1 ? root : root?.Find(names[1]);
    }

    /// <param name="exc">Children of this name stay.</param>
    public static void RemoveAllChild(this Node? tra, string? exc = null)
    {
        if (tra == null)
            return;
        for (var i = tra.ChildCount - 1; i >= 0; i--)
            if (tra.Child(i).Name != exc)
                tra.Child(i).DestroyNow();
    }

    /// <summary>Hides a control by setting its scale to 0, so that it stays active and keeps its place in the layout.</summary>
    public static void SetActive(RectNode trans, bool isActive) => trans.LocalScale = isActive ? Vector3.One : Vector3.Zero;

    /// <summary>Prepares everything that would otherwise load when the object first appears.</summary>
    public static void Warmup(this Node? go)
    {
        if (go != null)
            foreach (var part in go.GetAllBelow<IWarmuppable>(includeInactive: true))
                part.Warmup();
    }
}
