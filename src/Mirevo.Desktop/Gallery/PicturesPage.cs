/*
 * Shows a divided image, a text revealed by a fill, and effects over the whole screen. The first
 * steps change graphics on the page itself. The others add something temporary, a component on the
 * camera or a copied window, which is destroyed after SecondsOfEffect.
 */
namespace Mirevo.Desktop;

sealed class PicturesPage : GalleryPage
{
    const float SecondsOfEffect = 2;

    protected override void Fill()
    {
        var half = Link.Get("Half")!.Get<DividedImage>()!;
        var reveal = Link.Get("Reveal")!.Get<GraphicFill>()!;
        Step("Turn the half", () => half.FlipX = !half.FlipX);
        Step("Upper half", () => half.DivideType = ImageDivideType.VerticalSymmetric);
        // Runs from the present ratio to 1 in .6 s. The vertices are marked at each change so that
        // the graphic is rebuilt with the new ratio.
        Step("All letters", () => Tween.To(() => reveal.Ratio, ratio =>
        {
            reveal.Ratio = ratio;
            reveal.Graphic!.MarkVertices();
        }, 1, .6f));
        Step("Blur", Blur);
        Step("Old photograph", () => Change(effect => (effect.UseSaturation, effect.UseVignette) = (true, true)));
        Step("Shine", () => Change(effect => (effect.UseBloom, effect.Threshold, effect.iterations) = (true, .8f, 4)));
    }

    /// <summary>Applies a post effect to the whole screen for a moment.</summary>
    static void Change(Action<CustomPostProcess> fill)
    {
        var effect = UISystem.Instance.Camera_.Node.Add<CustomPostProcess>();
        fill(effect);
        // Removes only the component added by this call, so the camera itself stays as it was.
        effect.Destroy(SecondsOfEffect);
    }

    /// <summary>Opens a window, because only the content behind one is blurred.</summary>
    void Blur()
    {
        // Works on a copy, because it is destroyed below and the page's own cover is needed for
        // the next press.
        var cover = Link.Get("Cover")!.Copy();
        cover.Get<Canvas>()!.Camera = UISystem.Instance.Camera_;
        cover.SetActive(true);
        cover.GetBelow<UIBlur>()!.BlurScreenCapture();
        cover.Destroy(SecondsOfEffect);
    }
}
