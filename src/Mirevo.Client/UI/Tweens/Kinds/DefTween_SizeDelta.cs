/*
 * Tweens the size delta of controls, with each side either following the template or keeping its
 * value.
 */
namespace Mirevo.Client.UI;

public class DefTween_SizeDelta : DefTween<RectNode, Vector2>
{
    public DefTweenVector2Params sizeParams = new();
    public bool ignoreWidth, ignoreHeight, isRelative;

    protected override RectNode? PartOf(Node item) => item as RectNode;

    protected override Vector2 Read(RectNode part) => part.SizeDelta;

    protected override void Write(RectNode part, Vector2 value) => part.SizeDelta = value;

    protected override Tween CreateTween(RectNode part) => CreateTween(part, sizeParams, Adjust, Tween.SizeDelta);

    /// <summary>
    /// An ignored side is still part of the tween but ends where it began: with ignoreHeight, (100,
    /// 40) and a value of (200, 80) give (200, 40).
    /// </summary>
    Vector2 Adjust(Vector2 now, Vector2 value)
    {
        if (isRelative)
            value += now;
        return new Vector2(ignoreWidth ? now.X : value.X, ignoreHeight ? now.Y : value.Y);
    }
}
