namespace Mirevo.Client.Render;

/// <summary>
/// A soft line around everything below this node, for all cameras that have an <see cref="OutLineCameraComponent"/> by then.
/// </summary>
public class OutLineTargetComponent : Component
{
    static readonly PropertyId _outLineColor = "_OutLineColor";

    public Color color = new(1, .921568632f, .0156862754f);

    /// <summary>Draws its silhouette. The cameras make it and destroy it.</summary>
    public Material? material { get; internal set; }

    protected override void HookEnable()
    {
        foreach (var camera in Camera.All)
        {
            if (camera.Get<OutLineCameraComponent>() is not { } outlines)
                continue;
            outlines.AddTarget(this);
            AtEnd(() => outlines.RemoveTarget(this));
        }
    }

    protected override void HookUpdate() => material?.Set(_outLineColor, color);
}
