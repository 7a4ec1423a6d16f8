/*
 * Tweens the local scale; a relative start and end both multiply the size read before the start is
 * written, so 0 to 1 grows an item from nothing to its current size.
 */
namespace Mirevo.Client.UI;

/// <summary>Relative sizes multiply.</summary>
public class DefTween_Scale : DefTween<Node, Vector3>
{
    public DefTweenVector3Params scaleParams = new();
    public bool isRelative;

    protected override Node PartOf(Node item) => item;

    protected override Vector3 Read(Node part) => part.LocalScale;

    protected override void Write(Node part, Vector3 value) => part.LocalScale = value;

    protected override Tween CreateTween(Node part) =>
        CreateTween(part, scaleParams, (now, value) => isRelative ? now * value : value, Tween.Scale);
}
