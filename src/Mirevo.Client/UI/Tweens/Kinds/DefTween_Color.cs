/*
 * Tints the graphic of each item with the template's colours as they are; an item without a
 * graphic logs an error and gets no tween.
 */
namespace Mirevo.Client.UI;

public class DefTween_Color : DefTween<Graphic, Color>
{
    public DefTweenColorParams colorParams = new();

    protected override Graphic? PartOf(Node item) => item.Get<Graphic>();

    protected override Color Read(Graphic part) => part.Color;

    protected override void Write(Graphic part, Color value) => part.Color = value;

    protected override Tween CreateTween(Graphic part) => CreateTween(part, colorParams, static (_, value) => value, Tween.Tint);
}
