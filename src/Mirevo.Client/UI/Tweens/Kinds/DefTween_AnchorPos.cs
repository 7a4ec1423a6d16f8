/*
 * Tweens the anchored position, and can leave one axis alone so that something else may move it
 * meanwhile.
 */
namespace Mirevo.Client.UI;

/// <summary>Moves controls within their parent.</summary>
public class DefTween_AnchorPos : DefTween<RectNode, Vector2>
{
    public DefTweenVector2Params posParams = new();
    public bool ignoreX, ignoreY, isRelative;

    protected override RectNode? PartOf(Node item) => item as RectNode;

    protected override Vector2 Read(RectNode part) => part.AnchoredPosition;

    protected override void Write(RectNode part, Vector2 value) => part.AnchoredPosition = value;

    protected override Tween CreateTween(RectNode part) => CreateTween(part, posParams, Adjust, (rect, end, duration) =>
        ignoreX ? Tween.MoveAnchoredY(rect, end.Y, duration) :
        ignoreY ? Tween.MoveAnchoredX(rect, end.X, duration) : Tween.MoveAnchored(rect, end, duration));

    /// <summary>
    /// Used for the start as well as the end, both based on the position before the tween. With
    /// isRelative and ignoreX, (10, 20) and a value of (5, 5) give (10, 25).
    /// </summary>
    Vector2 Adjust(Vector2 now, Vector2 value)
    {
        if (isRelative)
            value += now;
        return new Vector2(ignoreX ? now.X : value.X, ignoreY ? now.Y : value.Y);
    }
}
