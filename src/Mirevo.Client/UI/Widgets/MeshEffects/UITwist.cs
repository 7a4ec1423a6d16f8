namespace Mirevo.Client.UI;

/// <summary>Distorts a picture by moving its corners.</summary>
public class UITwist : MeshModifier
{
    /// <summary>Uses the corners of the parent, so several images can be distorted together.</summary>
    public bool UseParentRect;

    /// <summary>How far each corner is moved.</summary>
    public Vector2 LeftBottom, LeftTop, RightBottom, RightTop;

    public override void Modify(VertexList mesh)
    {
        if (!IsActive)
            return;
        var rect = Area;
        foreach (ref var vertex in mesh.Vertices)
        {
            var share = Vector2.Clamp((vertex.Position.AsVector2() - rect.Min) / rect.Size, Vector2.Zero, Vector2.One);
            var pull = Vector2.Lerp(Vector2.Lerp(LeftBottom, RightBottom, share.X), Vector2.Lerp(LeftTop, RightTop, share.X), share.Y);
            vertex.Position = new Vector3(rect.Min + share * rect.Size + pull, 0);
        }
    }

    Rect Area => UseParentRect && Node.Parent is RectNode parent
        ? Rect.Around(parent.Rect.Center - Node.LocalPosition.AsVector2(), parent.Rect.Size)
        : RectNode.Rect;
}
