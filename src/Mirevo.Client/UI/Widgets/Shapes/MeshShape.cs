namespace Mirevo.Client.UI;

/// <summary>Cuts a picture to the shape of a <see cref="MeshMask"/>.</summary>
public abstract class MeshShape : MeshModifier, IMasked
{
    /// <summary>Nothing is visible without a mask.</summary>
    [Optional] public MeshMask? mask;

    /// <summary>Clips the shape at the image's own rectangle. This fills concave parts of the shape.</summary>
    public bool isRebuildMeshMask;

    static readonly List<Vector2> _shape = [];

    Vector3 _lastPos, _lastScale = Vector3.One;
    Quaternion _lastRot = Quaternion.Identity;

    MeshMask? IMasked.Mask { set => mask = value; }

    /// <summary>Left, bottom, right and top of the image in its texture, 0 to 1.</summary>
    protected abstract Vector4 PictureUv { get; }

    public override void Modify(VertexList mesh)
    {
        if (!Enabled || Graphic is not { } graphic)
            return;
        mesh.Clear();
        if (mask == null)
            return;
        mask.GetShape(Node, _shape);
        var (points, triangles) = (_shape, (IReadOnlyList<int>)mask.triangles);
        if (isRebuildMeshMask && ImageUtil.PolygonClip(_shape, Corners(), out var inside))
        {
            if (inside[0] == inside[^1])
                inside.RemoveAt(inside.Count - 1);
            (points, triangles) = (inside, new Triangulator([.. inside]).Triangulate());
        }
        foreach (var point in points)
            mesh.Add(new Vector3(point, 0), graphic.Color, UvAt(point));
        for (var i = 0; i + 2 < triangles.Count; i += 3)
            mesh.AddTriangle(triangles[i], triangles[i + 1], triangles[i + 2]);
    }

    /// <summary>Updates the shape if the image moves, because the mask stays in place.</summary>
    protected override void HookUpdate()
    {
        if (Node.LocalPosition == _lastPos && Node.LocalRotation == _lastRot && Node.LocalScale == _lastScale)
            return;
        (_lastPos, _lastRot, _lastScale) = (Node.LocalPosition, Node.LocalRotation, Node.LocalScale);
        MarkVertices();
    }

    List<Vector2> Corners()
    {
        var rect = RectNode.Rect;
        return [rect.Min, new(rect.X, rect.Top), rect.Max, new(rect.Right, rect.Y)];
    }

    Vector2 UvAt(Vector2 point)
    {
        var (rect, uv) = (RectNode.Rect, PictureUv);
        var share = (point - rect.Min) / rect.Size;
        return new Vector2(uv.X + (uv.Z - uv.X) * share.X, uv.Y + (uv.W - uv.Y) * share.Y);
    }
}
