namespace Mirevo.Client.Framework;

/// <summary>A polygon that pictures and buttons below it take as their shape.</summary>
public class MeshMask : Component
{
    /// <summary>In turn, in the space of this node.</summary>
    public List<Vector2> vertices = [];

    /// <summary>Three numbers of vertices for each triangle.</summary>
    public List<int> triangles = [];

    /// <summary>The polygon in the space of another node.</summary>
    public void GetShape(Node space, List<Vector2> shape)
    {
        shape.Clear();
        foreach (var vertex in vertices)
            shape.Add(space.PointToLocal(Node.PointToWorld(new Vector3(vertex, 0))).AsVector2());
    }

    protected override void HookWake()
    {
        foreach (var masked in Node.GetAllBelow<IMasked>())
            if (((Component)masked).Node != Node)
                masked.Mask = this;
    }
}
