/*
 * Copies the camera's rotation in the late update, and looks for a camera again when the old one
 * is destroyed or the node changes layer.
 */
namespace Mirevo.Client.Render;

/// <summary>Faces the first camera that sees it.</summary>
public class FaceToCamera : Component
{
    Camera? _cam;
    int _cacheLayer;

    public void RefreshCamera()
    {
        _cacheLayer = Node.Layer;
        // Layer 3 tests bit 8; the result is null if no camera's mask has it.
        _cam = Camera.All.FirstOrDefault(camera => (camera.LayerMask & 1 << _cacheLayer) != 0);
    }

    protected override void HookWake() => RefreshCamera();

    protected override void HookLateUpdate()
    {
        if (_cam is not { IsDestroyed: false } || Node.Layer != _cacheLayer)
            RefreshCamera();
        if (_cam != null)
            Node.Rotation = _cam.Node.Rotation;
    }
}
