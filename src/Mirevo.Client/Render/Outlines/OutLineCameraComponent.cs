namespace Mirevo.Client.Render;

/// <summary>Draws soft lines around all <see cref="OutLineTargetComponent"/>, also where something hides them. Switches itself off while there are none.</summary>
public class OutLineCameraComponent : Component, IImageEffect
{
    const int BlurPass = 0, OutlinePass = 1, CombinePass = 2;

    static readonly PropertyId offsets = "_offsets", blurTexture = "_BlurTex", strength = "_OutlineStrength";

    /// <summary>Height of the picture for which <see cref="samplerArea"/> holds.</summary>
    const float UsualHeight = 750;

    /// <summary>Reach of one step of the blur, in pixels of a usual window.</summary>
    public float samplerArea = 1.5f;

    /// <summary>Further rounds of blur: more make the line wider and softer.</summary>
    public int iteration = 1;

    /// <summary>0 to 10.</summary>
    public float outLineStrength = 2;

    [NotAuthored] public readonly List<OutLineTargetComponent> targetObjects = [];

    readonly DrawCommands _commandBuffer = new();
    Material? _material;

    /// <summary>Null as long as its shader is missing.</summary>
    public Material? mMaterial => _material ??= ShaderLab.Find("OutLine/OutLineEffect") is { } shader ? new Material(shader) : null;

    public void AddTarget(OutLineTargetComponent target)
    {
        if (target.material == null && ShaderLab.Find("OutLine/OutLinePrePass") is { } shader) target.material = new Material(shader);
        targetObjects.Add(target);
        RefreshCommandBuff();
    }

    public void RemoveTarget(OutLineTargetComponent target)
    {
        if (!targetObjects.Remove(target)) return;
        target.material.DestroyNow();
        target.material = null;
        RefreshCommandBuff();
    }

    /// <summary>To be called when a target has other parts than before.</summary>
    public void RefreshCommandBuff()
    {
        Enabled = targetObjects.Count > 0;
        _commandBuffer.Clear();
        foreach (var target in targetObjects)
            foreach (var renderer in target.Node.GetAllBelow<Renderer>())
                if (target.material is { } material) _commandBuffer.Draw(renderer, material);
    }

    public void Render(Target source, Target? destination)
    {
        if (mMaterial is not { } material)
        {
            Blit.Copy(source, destination);
            return;
        }
        var (silhouettes, blurred, other) = (Target.Rent(source.Width, source.Height), Target.Rent(source.Width, source.Height), Target.Rent(source.Width, source.Height));
        Target.Use(silhouettes);
        Target.Clear(Color.Black);
        _commandBuffer.Run(Get<Camera>()!);
        Blur(silhouettes, blurred, other, material);
        for (var i = 0; i < iteration; i++) Blur(blurred, blurred, other, material);
        material.Set(blurTexture, blurred);
        Blit.Draw(silhouettes, other, material, OutlinePass);
        material.Set(blurTexture, other);
        material.Set(strength, outLineStrength);
        Blit.Draw(source, destination, material, CombinePass);
        Target.Return(silhouettes);
        Target.Return(blurred);
        Target.Return(other);
    }

    protected override void HookWake() => RefreshCommandBuff();

    protected override void HookFreed() => _material.DestroyNow();

    void Blur(Target source, Target destination, Target between, Material material)
    {
        var reach = samplerArea * source.Height / UsualHeight;
        material.Set(offsets, new Vector4(0, reach, 0, 0));
        Blit.Draw(source, between, material, BlurPass);
        material.Set(offsets, new Vector4(reach, 0, 0, 0));
        Blit.Draw(between, destination, material, BlurPass);
    }
}
