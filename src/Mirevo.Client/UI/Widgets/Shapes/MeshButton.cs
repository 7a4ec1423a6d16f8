namespace Mirevo.Client.UI;

/// <summary>Limits presses on a control to the shape of a <see cref="MeshMask"/>.</summary>
public class MeshButton : Component, IHitFilter, IMasked
{
    [Optional] public MeshMask? mask;

    static readonly List<Vector2> _shape = [];

    MeshMask? IMasked.Mask { set => mask = value; }

    /// <summary>Accepts all points if there is no image or shape.</summary>
    public bool Accepts(Vector2 point, Camera? camera)
    {
        if (mask == null || Get<Image>() is not { ActiveSprite: not null, Canvas: { } canvas })
            return true;
        mask.GetShape(Node, _shape);
        return ImageUtil.Contains(Node.PointToLocal(canvas.ScreenToWorld(point)).AsVector2(), _shape);
    }
}
