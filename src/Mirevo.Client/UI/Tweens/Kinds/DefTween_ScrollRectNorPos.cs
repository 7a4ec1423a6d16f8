/*
 * Tweens the scroll position along one axis, chosen by isHor for reading, writing and tweening
 * alike. Don't change isHor between Play and Reset: the recorded value would be written back to
 * the other axis.
 */
namespace Mirevo.Client.UI;

/// <summary>Scrolls lists. 0 is the left or bottom end, 1 the other.</summary>
public class DefTween_ScrollRectNorPos : DefTween<ScrollView, float>
{
    public DefTweenFloatParams moveParams = new();
    public bool isHor = true;

    protected override ScrollView? PartOf(Node item) => item.Get<ScrollView>();

    protected override float Read(ScrollView part) => isHor ? part.HorizontalPosition : part.VerticalPosition;

    protected override void Write(ScrollView part, float value)
    {
        if (isHor)
            part.HorizontalPosition = value;
        else
            part.VerticalPosition = value;
    }

    protected override Tween CreateTween(ScrollView part) =>
        CreateTween(part, moveParams, static (_, value) => value, isHor ? Tween.ScrollHorizontally : Tween.ScrollVertically);
}
