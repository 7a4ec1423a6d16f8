namespace Mirevo.Client.Render;

/// <summary>Changes the picture of the camera on its node.</summary>
[Pending]
public class CustomPostProcess : Component
{
    public bool UseBlur;
    public int BlurIterations = 1;

    /// <summary>Divides width and height of the blurred picture.</summary>
    public int DownSample = 6;

    public float BlurSize = 1;

    /// <summary>Of the blurred picture.</summary>
    public float Alpha = 1;

    public bool UseFXAA;
    public bool UseSaturation;

    /// <summary>From 0, black and white, to 1.</summary>
    public float Saturation;

    public bool UseBloom;
    public float intensity = .6f;
    public int iterations = 2;
    public float Threshold = 1.1f;
    public float SoftThreshold = .3f;
    public bool UseVignette;
}
