namespace Mirevo.Client.Render;

/// <summary>Changes the whole picture of a camera. So far it only blurs pictures for others.</summary>
public class CustomPostProcess : Component
{
    const int BloomDownSamplePass = 2, BlurHonrizontalPass = 4, BlurVerticalPass = 5;

    static readonly PropertyId p_BlurSize = "_BlurSize", p_Alpha = "_Alpha";

    /// <summary>Rounds across and upwards, 1 to 10.</summary>
    public int BlurIterations = 1;

    /// <summary>How much smaller the blurred picture is, 1 to 10.</summary>
    public int DownSample = 6;

    public float BlurSize = 1;

    /// <summary>Of the blurred picture, 0 to 1.</summary>
    public float Alpha = 1;

    [Pending]
    public bool UseBlur, UseFXAA, UseSaturation, UseBloom, UseVignette;

    /// <summary>From 0, black and white, to 1.</summary>
    public float Saturation;

    public float intensity = .6f;
    public int iterations = 2;
    public float Threshold = 1.1f;
    public float SoftThreshold = .3f;

    Material? mat_Com;

    protected Material? InitComMat()
    {
        if (mat_Com == null && ShaderLab.Find("PostProcessing/Combine") is { } shader)
            mat_Com = new Material(shader);
        return mat_Com;
    }

    /// <param name="destination">May be the source.</param>
    protected void Blur(Target source, Target? destination)
    {
        if (InitComMat() is not { } material)
            return;
        material.Set(p_BlurSize, BlurSize);
        material.Set(p_Alpha, Alpha);
        var (width, height) = (Math.Max(1, source.Width / DownSample), Math.Max(1, source.Height / DownSample));
        var (shown, other) = (Target.Rent(width, height), Target.Rent(width, height));
        Blit.Draw(source, shown, material, BloomDownSamplePass);
        for (var i = 0; i < BlurIterations; i++)
        {
            Blit.Draw(shown, other, material, BlurHonrizontalPass);
            Blit.Draw(other, shown, material, BlurVerticalPass);
        }
        Blit.Copy(shown, destination);
        Target.Return(shown);
        Target.Return(other);
    }

    protected override void HookFreed() => mat_Com.DestroyNow();
}
