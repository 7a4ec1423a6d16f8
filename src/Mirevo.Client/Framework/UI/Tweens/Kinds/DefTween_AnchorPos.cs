/*
 * Tweens a control's anchored position, lifted to a Vector3 with z 0 so that the Vector3
 * parameters fit.
 */
namespace Mirevo.Client.Framework;

/// <summary>Moves controls in their parent.</summary>
public class DefTween_AnchorPos : DefTween<RectNode, Vector3>
{
    public DefTweenVector3Params posParams = new();
    public bool ignoreX, ignoreY, isRelative;

    protected override RectNode? PartOf(Node item) => item as RectNode;

    protected override Vector3 Read(RectNode part) => new(part.AnchoredPosition, 0);

    protected override void Write(RectNode part, Vector3 value) => part.AnchoredPosition = value.AsVector2();

    /// <summary>
    /// ignoreX is tested first, so with both flags set a tween on Y is still made.
    /// </summary>
    protected override Tween CreateTween(RectNode part) => CreateTween(part, posParams, Adjust, (rect, end, duration) =>
        ignoreX ? Tween.MoveAnchoredY(rect, end.Y, duration) :
        ignoreY ? Tween.MoveAnchoredX(rect, end.X, duration) : Tween.MoveAnchored(rect, end.AsVector2(), duration));

    Vector3 Adjust(Vector3 now, Vector3 value)
    {
        if (isRelative)
            value += now;
        // An ignored axis keeps its present value: at (10, 20), a relative (5, 5) with ignoreX
        // gives (10, 25).
        return new Vector3(ignoreX ? now.X : value.X, ignoreY ? now.Y : value.Y, 0);
    }
}
