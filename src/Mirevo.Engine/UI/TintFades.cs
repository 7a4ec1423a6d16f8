namespace Mirevo.Engine;

/// <summary>Leads tints of controls from one state to the next, in real time. Controls at rest cost nothing.</summary>
static class TintFades
{
    readonly record struct Fade(Graphic Graphic, Color From, Color To, double Start, float Duration);

    static readonly List<Fade> _fades = [];

    static TintFades() => Frame.On(FrameStep.Tweens, Advance);

    public static void Start(Graphic graphic, Color tint, float duration)
    {
        for (var i = _fades.Count - 1; i >= 0; i--)
            if (ReferenceEquals(_fades[i].Graphic, graphic))
                _fades.RemoveAt(i);
        if (duration <= 0 || !graphic.IsActive)
            graphic.Tint = tint;
        else if (graphic.Tint != tint)
            _fades.Add(new Fade(graphic, graphic.Tint, tint, Time.UnscaledNow, duration));
    }

    static void Advance()
    {
        for (var i = _fades.Count - 1; i >= 0; i--)
        {
            var fade = _fades[i];
            var share = (float)(Time.UnscaledNow - fade.Start) / fade.Duration;
            fade.Graphic.Tint = share >= 1 ? fade.To : Color.Lerp(fade.From, fade.To, share);
            if (share >= 1 || fade.Graphic.IsDestroyed)
                _fades.RemoveAt(i);
        }
    }
}
