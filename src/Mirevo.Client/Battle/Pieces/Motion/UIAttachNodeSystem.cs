/*
 * Puts each control with a UIAttachNode where its target appears on the screen, seen through
 * s_UICamera or else Camera.Main, anew in every update.
 */
namespace Mirevo.Client.Battle;

[RunIn(typeof(PresentationGroup))]
public sealed class UIAttachNodeSystem : EntitySystem
{
    /// <summary>Sees the nodes; the main camera by default.</summary>
    public static Camera? s_UICamera;

    Query _attached = null!;

    protected override void OnCreate() => _attached = Find().With<UIAttachNode>().Build();

    protected override void OnUpdate()
    {
        if ((s_UICamera ?? Camera.Main) is not { } camera)
            return;
        foreach (var chunk in _attached)
            foreach (var attached in chunk.Objects<UIAttachNode>())
            {
                // A control that is destroyed, sits on no RectNode or has no living target is
                // skipped and stays where it was.
                if (attached is not { IsDestroyed: false, rtNode: { } node, attachNode: { IsDestroyed: false } target })
                    continue;
                var place = camera.WorldToScreen(target.Position + attached.offset);
                node.Position = new Vector3(place.X, place.Y, 0);
            }
    }

    /// <summary>
    /// The field is static and would otherwise keep the camera after this system has ended.
    /// </summary>
    protected override void OnDestroy() => s_UICamera = null;
}
