namespace Mirevo.Client.Render;

/// <summary>Cuts off what sticks out of a rectangle of this node, such as effects in a list that scrolls.</summary>
public class MaterialRectComputer : Component
{
    static readonly PropertyBlock _block = new();

    /// <summary>Gets left, lower, right and upper edge.</summary>
    public string PropertyName = "_ClipArea";

    /// <summary>Lower left and upper right corner, in the node's own space.</summary>
    public Vector2 Min, Max;

    /// <summary>Whether renderers are told in world space, as the game's own programs expect, or in their own.</summary>
    public bool World;

    public Renderer[] BindRenderers = [];

    /// <summary>They get the rectangle as it is written here.</summary>
    public Material[] BindMaterials = [];

    /// <summary>Cuts off everything that is drawn in the same material, not only the bound renderers.</summary>
    public bool Shared;

    public void Refresh()
    {
        PropertyId property = PropertyName;
        var own = new Vector4(Min.X, Min.Y, Max.X, Max.Y);
        foreach (var material in BindMaterials)
            if (material != null && material.Has(property))
                material.Set(property, own);
        foreach (var renderer in BindRenderers)
        {
            if (renderer?.SharedMaterial is not { IsDestroyed: false } material || !material.Has(property))
                continue;
            var area = World ? Turned(null) : ReferenceEquals(renderer.Node, Node) ? own : Turned(renderer.Node);
            if (Shared)
            {
                material.Set(property, area);
                continue;
            }
            renderer.GetBlock(_block);
            _block.Set(property, area);
            renderer.SetBlock(_block);
        }
    }

    /// <summary>After everything has moved.</summary>
    protected override void HookLateUpdate() => Refresh();

    /// <param name="into">Null for the world.</param>
    Vector4 Turned(Node? into)
    {
        var (one, other) = (Node.PointToWorld(new Vector3(Min, 0)), Node.PointToWorld(new Vector3(Max, 0)));
        if (into != null)
            (one, other) = (into.PointToLocal(one), into.PointToLocal(other));
        var (low, high) = (Vector3.Min(one, other), Vector3.Max(one, other));
        return new Vector4(low.X, low.Y, high.X, high.Y);
    }
}
