namespace Mirevo.Engine;

/// <summary>Drawing written down once and repeated whenever it is needed.</summary>
public sealed class DrawCommands
{
    readonly List<Action> steps = [];
    readonly DrawView view = new();

    public void Clear() => steps.Clear();

    /// <summary>With another material than its own. Left out while the renderer is switched off.</summary>
    public void Draw(Renderer renderer, Material material) => steps.Add(() =>
    {
        if (renderer is not { IsDestroyed: false, IsActive: true } || material is not { IsDestroyed: false }) return;
        view.Replacement = material;
        renderer.Draw(view);
    });

    /// <summary>Draws into the target in use.</summary>
    /// <param name="camera">Whose eyes it is seen through.</param>
    public void Run(Camera camera)
    {
        if (!Gpu.IsOpen) return;
        view.Begin(camera, Screen.Width, Screen.Height, camera.Matrix, RenderSettings.Lighting);
        foreach (var step in steps) step();
    }
}
