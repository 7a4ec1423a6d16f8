/*
 * Moves any node, choosing between world, anchored and local position by isLocal and the node's
 * type. Read, Write and CreateTween have to make the same choice, or start, end and restored
 * values would belong to different spaces.
 */
namespace Mirevo.Client.UI;

/// <summary>Moves items in world space, within their parent or relative to their anchors.</summary>
public class DefTween_Move : DefTween<Node, Vector3>
{
    public DefTweenVector3Params moveParams = new();
    public bool isLocal = true, isRelative;

    protected override Node PartOf(Node item) => item;

    protected override Vector3 Read(Node part) =>
        !isLocal ? part.Position : part is RectNode rect ? new Vector3(rect.AnchoredPosition, 0) : part.LocalPosition;

    /// <summary>
    /// Anchored positions have no depth, so z is dropped here and read as 0.
    /// </summary>
    protected override void Write(Node part, Vector3 value)
    {
        if (!isLocal)
            part.Position = value;
        else if (part is RectNode rect)
            rect.AnchoredPosition = value.AsVector2();
        else
            part.LocalPosition = value;
    }

    protected override Tween CreateTween(Node part) => CreateTween(part, moveParams, (now, value) => isRelative ? now + value : value,
        (node, end, duration) => !isLocal ? Tween.Move(node, end, duration)
            : node is RectNode rect ? Tween.MoveAnchored(rect, end.AsVector2(), duration) : Tween.MoveLocal(node, end, duration));
}
