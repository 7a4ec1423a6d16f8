/*
 * Starts tweens of the properties of UI objects. Each method passes its object, a getter and a
 * setter to Lead, which starts a pooled ValueRun; that reads the start value at its first step,
 * after any delay, unless From has set one. The object is also the tween's target, so KillAll
 * finds the tween by it, and the tween ends when the object is destroyed.
 */
namespace Mirevo.Engine;

public readonly partial record struct Tween
{
    public static Tween MoveAnchored(RectNode rect, Vector2 end, float duration)
        => Lead(rect, static o => ((RectNode)o).AnchoredPosition,
            static (o, value) => ((RectNode)o).AnchoredPosition = value, end, duration);

    /// <summary>
    /// The setter reads the position afresh and replaces X alone, so a tween of Y can run beside it
    /// with its own duration and ease.
    /// </summary>
    public static Tween MoveAnchoredX(RectNode rect, float end, float duration) => Lead(rect, static o => ((RectNode)o).AnchoredPosition.X,
        static (o, value) => ((RectNode)o).AnchoredPosition = ((RectNode)o).AnchoredPosition with { X = value }, end, duration);

    public static Tween MoveAnchoredY(RectNode rect, float end, float duration) => Lead(rect, static o => ((RectNode)o).AnchoredPosition.Y,
        static (o, value) => ((RectNode)o).AnchoredPosition = ((RectNode)o).AnchoredPosition with { Y = value }, end, duration);

    public static Tween SizeDelta(RectNode rect, Vector2 end, float duration)
        => Lead(rect, static o => ((RectNode)o).SizeDelta, static (o, value) => ((RectNode)o).SizeDelta = value, end, duration);

    /// <summary>
    /// Writes the alpha too. Beside a Fade of the same graphic, the tween that was started later
    /// steps last and decides the alpha.
    /// </summary>
    public static Tween Tint(Graphic graphic, Color end, float duration)
        => Lead(graphic, static o => ((Graphic)o).Color, static (o, value) => ((Graphic)o).Color = value, end, duration);

    /// <summary>Only the alpha of its colour.</summary>
    public static Tween Fade(Graphic graphic, float end, float duration) => Lead(graphic, static o => ((Graphic)o).Color.A,
        static (o, value) => ((Graphic)o).Color = ((Graphic)o).Color with { A = value }, end, duration);

    public static Tween Fade(CanvasGroup group, float end, float duration)
        => Lead(group, static o => ((CanvasGroup)o).Alpha, static (o, value) => ((CanvasGroup)o).Alpha = value, end, duration);

    /// <summary>
    /// Nothing here limits the value: from 0 to 1, an ease that reaches 1.1 writes 1.1.
    /// </summary>
    public static Tween Fill(Image image, float end, float duration)
        => Lead(image, static o => ((Image)o).FillAmount, static (o, value) => ((Image)o).FillAmount = value, end, duration);

    /// <summary>To a normalized position.</summary>
    public static Tween Scroll(ScrollView view, Vector2 end, float duration)
        => Lead(view, static o => ((ScrollView)o).NormalizedPosition,
            static (o, value) => ((ScrollView)o).NormalizedPosition = value, end, duration);

    /// <summary>
    /// Leads one axis through a property of its own, so it can run beside ScrollVertically; Scroll
    /// writes both axes at each step.
    /// </summary>
    public static Tween ScrollHorizontally(ScrollView view, float end, float duration)
        => Lead(view, static o => ((ScrollView)o).HorizontalPosition,
            static (o, value) => ((ScrollView)o).HorizontalPosition = value, end, duration);

    public static Tween ScrollVertically(ScrollView view, float end, float duration)
        => Lead(view, static o => ((ScrollView)o).VerticalPosition,
            static (o, value) => ((ScrollView)o).VerticalPosition = value, end, duration);

    public static Tween MinWidth(LayoutElement element, float end, float duration)
        => Lead(element, static o => ((LayoutElement)o).MinWidth, static (o, value) => ((LayoutElement)o).MinWidth = value, end, duration);
}
