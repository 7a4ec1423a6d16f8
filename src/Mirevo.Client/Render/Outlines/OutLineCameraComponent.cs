namespace Mirevo.Client.Render;

/// <summary>
/// Draws soft lines around all <see cref="OutLineTargetComponent"/>, also where something hides them. Switches itself off while there are
/// none.
/// </summary>
public class OutLineCameraComponent : Component, IImageEffect
{
    const int BlurPass = 0, OutlinePass = 1, CombinePass = 2;

    /// <summary>How many times its reach a step of the blur looks aside.</summary>
    const int WidestStep = 2;

    static readonly PropertyId _offsets = "_offsets", _blurTexture = "_BlurTex", _strength = "_OutlineStrength";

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
        if (target.material == null && ShaderLab.Find("OutLine/OutLinePrePass") is { } shader)
            target.material = new Material(shader);
        targetObjects.Add(target);
        RefreshCommandBuff();
    }

    public void RemoveTarget(OutLineTargetComponent target)
    {
        if (!targetObjects.Remove(target))
            return;
        target.material.DestroyNow();
        target.material = null;
        RefreshCommandBuff();
    }

    public void Render(Target source, Target? destination)
    {
        Blit.Copy(source, destination);
        var (camera, size) = (Get<Camera>()!, new Vector2(source.Width, source.Height));
        if (mMaterial is not { } material || _commandBuffer.PlaceIn(camera) is not { Width: > 0 } place)
            return;
        var step = WidestStep * samplerArea * source.Height / UsualHeight;
        var glow = Grown(new Rect(place.Min * size, place.Size * size), step * (iteration + 1));
        Blit.Limit(Grown(glow, step)); // the rest of the picture would cost the most
        var (silhouettes, blurred, other) = (Empty(source), Empty(source), Empty(source));
        Blit.Limit(glow);
        Target.Use(silhouettes);
        _commandBuffer.Run(camera);
        Blur(silhouettes, blurred, other, material);
        for (var i = 0; i < iteration; i++)
            Blur(blurred, blurred, other, material);
        material.Set(_blurTexture, blurred);
        Blit.Draw(silhouettes, other, material, OutlinePass);
        material.Set(_blurTexture, other);
        material.Set(_strength, outLineStrength);
        Blit.Draw(source, destination, material, CombinePass);
        Blit.Limit(null);
        Target.Return(silhouettes);
        Target.Return(blurred);
        Target.Return(other);
    }

    protected override void HookWake() => RefreshCommandBuff();

    protected override void HookFreed() => _material.DestroyNow();

    static Rect Grown(Rect area, float by) => new(area.Min - new Vector2(by), area.Size + new Vector2(2 * by));

    /// <summary>For a moment, and as large as another one.</summary>
    static Target Empty(Target like)
    {
        var target = Target.Rent(like.Width, like.Height);
        Target.Use(target);
        Target.Clear(Color.Black);
        return target;
    }

    void RefreshCommandBuff()
    {
        Enabled = targetObjects.Count > 0;
        _commandBuffer.Clear();
        foreach (var target in targetObjects)
            if (target.material is { } material)
                _commandBuffer.Draw(target.Node, material);
    }

    void Blur(Target source, Target destination, Target between, Material material)
    {
        var reach = samplerArea * source.Height / UsualHeight;
        material.Set(_offsets, new Vector4(0, reach, 0, 0));
        Blit.Draw(source, between, material, BlurPass);
        material.Set(_offsets, new Vector4(reach, 0, 0, 0));
        Blit.Draw(between, destination, material, BlurPass);
    }
}
