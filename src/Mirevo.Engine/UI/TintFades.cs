namespace Mirevo.Engine;

/// <summary>Leads tints of controls from one state to the next, in real time. Controls at rest cost nothing.</summary>
static class TintFades
{
    readonly record struct Fade(Graphic Graphic, Color From, Color To, float Start, float Duration);

    static readonly List<Fade> fades = [];

    static TintFades() => Frame.On(FrameStep.Tweens, Advance);

    public static void Start(Graphic graphic, Color tint, float duration)
    {
        for (var i = fades.Count - 1; i >= 0; i--)
            if (ReferenceEquals(fades[i].Graphic, graphic))
                fades.RemoveAt(i);
        if (duration <= 0 || !graphic.IsActive)
            graphic.Tint = tint;
        else if (graphic.Tint != tint)
            fades.Add(new Fade(graphic, graphic.Tint, tint, Time.UnscaledNow, duration));
    }

    static void Advance()
    {
        for (var i = fades.Count - 1; i >= 0; i--)
        {
            var fade = fades[i];
            var share = (Time.UnscaledNow - fade.Start) / fade.Duration;
            fade.Graphic.Tint = share >= 1 ? fade.To : Color.Lerp(fade.From, fade.To, share);
            if (share >= 1 || fade.Graphic.IsDestroyed)
                fades.RemoveAt(i);
        }
    }
}
