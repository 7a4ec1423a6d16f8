namespace Mirevo.Engine;

/// <summary>Drawing written down once and repeated whenever it is needed.</summary>
public sealed class DrawCommands
{
    readonly List<Action> steps = [];
    readonly DrawView view = new();
    Camera? camera;

    public void Clear() => steps.Clear();

    /// <summary>From here on everything is drawn into this one; null is the window.</summary>
    public void SetTarget(Target? target) => steps.Add(() => Target.Use(target));

    public void ClearTarget(Color color) => steps.Add(() => Target.Clear(color));

    /// <summary>With another material than its own. Left out while the renderer is switched off.</summary>
    public void Draw(Renderer renderer, Material material) => steps.Add(() =>
    {
        if (renderer is not { IsDestroyed: false, IsActive: true } || material is not { IsDestroyed: false }) return;
        view.Replacement = material;
        renderer.Draw(view);
    });

    /// <param name="from">Whose eyes it is seen through.</param>
    public void Run(Camera from)
    {
        if (!Gpu.IsOpen) return;
        camera = from;
        view.Begin(camera, Screen.Width, Screen.Height, camera.Matrix, RenderSettings.Lighting);
        foreach (var step in steps) step();
    }
}
