namespace Mirevo.Client.UI;

/// <summary>A polygon that gives its shape to images and buttons below it.</summary>
public class MeshMask : Component
{
    /// <summary>The outline, in the space of this node.</summary>
    public List<Vector2> vertices = [];

    /// <summary>Three vertex indices per triangle.</summary>
    public List<int> triangles = [];

    /// <summary>Converts the polygon to the space of another node.</summary>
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
