namespace Mirevo.Client.Render;

/// <summary>Post effects for the camera on the same node. Everything except blur and bloom is done in a single pass.</summary>
public partial class CustomPostProcess : Component, IImageEffect
{
    const int CombinePass = 0;

    static readonly PropertyId _saturation = "_Saturation", _ev = "_EV", _depththreshold = "depthThreshold", _depthTexture = "_DepthTex",
        _bloomSourceTex = "_SourceTex", _frameSize = "_rcpFrame";

    /// <summary>Blurs the picture, and turns off bloom.</summary>
    public bool UseBlur;

    /// <summary>Number of blur passes, 1 to 10.</summary>
    public int BlurIterations = 1;

    /// <summary>Divisor for the resolution of the blurred picture, 1 to 10.</summary>
    public int DownSample = 6;

    public float BlurSize = 1;

    /// <summary>Opacity of the blurred picture.</summary>
    public float Alpha = 1;

    /// <summary>Smooths edges.</summary>
    public bool UseFXAA;

    public bool UseSaturation;

    /// <summary>0 for black and white, 1 for full colour.</summary>
    public float Saturation;

    /// <summary>Makes bright parts glow.</summary>
    public bool UseBloom;

    public float intensity = .6f;

    /// <summary>Size of the glow, 1 to 16.</summary>
    public int iterations = 2;

    /// <summary>Minimum brightness that glows.</summary>
    public float Threshold = 1.1f;

    /// <summary>Softness of the threshold, 0 to 1.</summary>
    public float SoftThreshold = .3f;

    /// <summary>Darkens the corners.</summary>
    public bool UseVignette;

    public bool UseExposure;

    /// <summary>Applies exposure only beyond <see cref="depthThreshold"/>.</summary>
    public bool UseDepth;

    /// <summary>Exposure. Each step of 1 doubles the brightness.</summary>
    public float EV = -1;

    public float depthThreshold;
    public bool UseToneMapping, UseGammaCorrection, UseInverseGammaCorrection;

    Material? _mat_Com;

    public void Render(Target source, Target? destination)
    {
        if (InitComMat() is not { } material)
        {
            Blit.Copy(source, destination);
            return;
        }
        material.Set(_bloomSourceTex, source);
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
        if (_mat_Com == null && ShaderLab.Find("PostProcessing/Combine") is { } shader)
            _mat_Com = new Material(shader);
        return _mat_Com;
    }

    protected void Combine(Target source, Target? destination) => Blit.Draw(source, destination, _mat_Com!, CombinePass);

    protected override void HookFreed() => _mat_Com.DestroyNow();

    void SetSwitches(Material material, Target source)
    {
        material.SetKeyword("_USEBLOOM", UseBloom && !UseBlur);
        material.SetKeyword("_USESATURATE", UseSaturation);
        material.Set(_saturation, Saturation);
        material.SetKeyword("_USEVIGNETTE", UseVignette);
        material.SetKeyword("_TONEMAPPING", UseToneMapping);
        material.SetKeyword("_GAMMACORRECTION", UseGammaCorrection);
        material.SetKeyword("_INVERSEGAMMACORRECTION", UseInverseGammaCorrection);
        material.SetKeyword("_USEEXPOSURE", UseExposure);
        material.SetKeyword("_USEDEPTH", UseDepth);
        material.Set(_ev, EV);
        material.Set(_depththreshold, depthThreshold);
        material.Set(_depthTexture, source.Depth);
        material.SetKeyword("_USEFXAA", UseFXAA && !UseBlur);
        material.Set(_frameSize, new Vector4(1f / source.Width, 1f / source.Height, 0, 0));
    }
}
