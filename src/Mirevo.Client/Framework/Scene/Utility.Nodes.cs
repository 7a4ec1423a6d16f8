namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>At the next quiet moment of the frame.</summary>
    public static void SafeDestroy(EngineObject? obj) => obj.Destroy();

    public static void DestroyImmediate(EngineObject? obj) => obj.DestroyNow();

    /// <summary>Of the node and all below it, inactive ones too.</summary>
    public static void SetLayer(this Node? go, string name) => go.SetLayer(Layers.Named(name));

    /// <inheritdoc cref="SetLayer(Node, string)"/>
    public static void SetLayer(this Node? node, int layer)
    {
        if (node != null)
            node.SetLayer(layer, withDescendants: true);
    }

    /// <summary>The same, unless the node itself has the layer already.</summary>
    public static void SetLayerSimple(this Node? node, int layer)
    {
        if (node != null && node.Layer != layer)
            node.SetLayer(layer, withDescendants: true);
    }

    /// <summary>Takes over the parent's layer.</summary>
    public static void AdjustToParentLayer(this Node? node)
    {
        if (node != null && node.Parent != null)
            node.SetLayerSimple(node.Parent.Layer);
    }

    /// <summary>Puts the node under a parent, unmoved, unturned and unscaled.</summary>
    public static void ResetTransfrom(this Node node, Node? parent)
    {
        node.SetParent(parent);
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }

    /// <summary>Whether the parent is the node itself or above it.</summary>
    public static bool CheckIsSameBranch(Node? node, Node? parent) => node != null && parent != null && node.IsSelfOrBelow(parent);

    /// <summary>The same, but everything is below nothing.</summary>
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

    /// <summary>Hides the control by its scale: it stays active and keeps its place in the layout.</summary>
    public static void SetActive(RectNode trans, bool isActive) => trans.LocalScale = isActive ? Vector3.One : Vector3.Zero;

    /// <summary>Gets everything ready that would otherwise load when the object is first seen.</summary>
    public static void Warmup(this Node? go)
    {
        if (go != null)
            foreach (var part in go.GetAllBelow<IWarmuppable>(includeInactive: true))
                part.Warmup();
    }
}
