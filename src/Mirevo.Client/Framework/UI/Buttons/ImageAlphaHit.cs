namespace Mirevo.Client.Framework;

/// <summary>Presses go through the clear parts of an image.</summary>
public class ImageAlphaHit : Component
{
    /// <summary>None means the one on this node.</summary>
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
