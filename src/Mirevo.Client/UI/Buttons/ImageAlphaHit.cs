namespace Mirevo.Client.UI;

/// <summary>Lets presses pass through the transparent parts of an image.</summary>
public class ImageAlphaHit : Component
{
    /// <summary>Defaults to the one on this node.</summary>
    [Optional] public Image? Img;

    public float ThresholdValue = .1f;

    protected override void HookWake()
    {
        if (Img == null)
            Img = Get<Image>();
        if (Img != null)
            Img.AlphaHitMinimum = ThresholdValue;
    }
}
