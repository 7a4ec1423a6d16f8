namespace Mirevo.Client.Render;

/// <summary>Sets when its renderer is drawn.</summary>
public class MaterialModifier : Component
{
    /// <summary>Changes the material for all who use it.</summary>
    public bool Shared = true;

    /// <summary>-1 changes nothing.</summary>
    public int RenderQueue;

    Material? Target => Get<Renderer>() is { } renderer ? Shared ? renderer.SharedMaterial : renderer.Material : null;

    public void Apply() => Set(RenderQueue);

    /// <summary>Back to the order of the shader.</summary>
    public void Recover() => Set(-1);

    protected override void HookDestroy()
    {
        if (!Shared)
            Recover();
    }

    void Set(int queue)
    {
        if (RenderQueue != -1 && Target is { } material)
            material.Queue = queue;
    }
}
