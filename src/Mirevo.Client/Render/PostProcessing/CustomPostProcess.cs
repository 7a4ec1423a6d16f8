namespace Mirevo.Client.Render;

/// <summary>Changes the whole picture of the camera on its node. All but blur and bloom happen in one step.</summary>
public partial class CustomPostProcess : Component, IImageEffect
{
    const int CombinePass = 0;

    static readonly PropertyId p_Saturation = "_Saturation", p_ev = "_EV", p_depththreshold = "depthThreshold", depthTexture = "_DepthTex",
        p_bloomSourceTex = "_SourceTex", frameSize = "_rcpFrame";

    /// <summary>The picture is blurred, and nothing is bloomed.</summary>
    public bool UseBlur;

    /// <summary>Rounds across and upwards, 1 to 10.</summary>
    public int BlurIterations = 1;

    /// <summary>Divides width and height of the blurred picture, 1 to 10.</summary>
    public int DownSample = 6;

    public float BlurSize = 1;

    /// <summary>Of the blurred picture.</summary>
    public float Alpha = 1;

    /// <summary>Softens edges.</summary>
    public bool UseFXAA;

    public bool UseSaturation;

    /// <summary>From 0, black and white, to 1.</summary>
    public float Saturation;

    /// <summary>Bright parts shine beyond their edges.</summary>
    public bool UseBloom;

    public float intensity = .6f;

    /// <summary>Sizes of the shine, 1 to 16.</summary>
    public int iterations = 2;

    /// <summary>Brightness from which it shines.</summary>
    public float Threshold = 1.1f;

    /// <summary>Share of the threshold over which that begins.</summary>
    public float SoftThreshold = .3f;

    /// <summary>Darker corners.</summary>
    public bool UseVignette;

    public bool UseExposure;

    /// <summary>Exposure changes only what lies farther than <see cref="depthThreshold"/>.</summary>
    public bool UseDepth;

    /// <summary>Each step doubles the brightness.</summary>
    public float EV = -1;

    public float depthThreshold;
    public bool UseToneMapping, UseGammaCorrection, UseInverseGammaCorrection;

    Material? mat_Com;

    public void Render(Target source, Target? destination)
    {
        if (InitComMat() is not { } material)
        {
            Blit.Copy(source, destination);
            return;
        }
        material.Set(p_bloomSourceTex, source);
        SetSwitches(material, source);
        if (UseBlur)
        {
            var combined = Target.Rent(source.Width, source.Height);
            Combine(source, combined);
            Blur(combined, destination);
            Target.Return(combined);
            return;
        }
        if (!UseBloom)
        {
            Combine(source, destination);
            return;
        }
        var shine = Target.Rent(source.Width, source.Height);
        Bloom(source, shine);
        Combine(shine, destination);
        Target.Return(shine);
    }

    protected Material? InitComMat()
    {
        if (mat_Com == null && ShaderLab.Find("PostProcessing/Combine") is { } shader)
            mat_Com = new Material(shader);
        return mat_Com;
    }

    protected void Combine(Target source, Target? destination) => Blit.Draw(source, destination, mat_Com!, CombinePass);

    protected override void HookFreed() => mat_Com.DestroyNow();

    void SetSwitches(Material material, Target source)
    {
        material.SetKeyword("_USEBLOOM", UseBloom && !UseBlur);
        material.SetKeyword("_USESATURATE", UseSaturation);
        material.Set(p_Saturation, Saturation);
        material.SetKeyword("_USEVIGNETTE", UseVignette);
        material.SetKeyword("_TONEMAPPING", UseToneMapping);
        material.SetKeyword("_GAMMACORRECTION", UseGammaCorrection);
        material.SetKeyword("_INVERSEGAMMACORRECTION", UseInverseGammaCorrection);
        material.SetKeyword("_USEEXPOSURE", UseExposure);
        material.SetKeyword("_USEDEPTH", UseDepth);
        material.Set(p_ev, EV);
        material.Set(p_depththreshold, depthThreshold);
        material.Set(depthTexture, source.Depth);
        material.SetKeyword("_USEFXAA", UseFXAA && !UseBlur);
        material.Set(frameSize, new Vector4(1f / Screen.Width, 1f / Screen.Height, 0, 0));
    }
}
