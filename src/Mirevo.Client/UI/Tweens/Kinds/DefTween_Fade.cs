/*
 * Tweens the alpha of a CanvasGroup, which PartOf adds to items that lack one, so no item is
 * rejected and the group stays on it afterwards.
 */
namespace Mirevo.Client.UI;

/// <summary>Fades items and everything on them.</summary>
public class DefTween_Fade : DefTween<CanvasGroup, float>
{
    public DefTweenFloatParams fadeParams = new();

    protected override CanvasGroup PartOf(Node item) => item.GetOrAdd<CanvasGroup>();

    protected override float Read(CanvasGroup part) => part.Alpha;

    protected override void Write(CanvasGroup part, float value) => part.Alpha = value;

    protected override Tween CreateTween(CanvasGroup part) => CreateTween(part, fadeParams, static (_, value) => value, Tween.Fade);
}
