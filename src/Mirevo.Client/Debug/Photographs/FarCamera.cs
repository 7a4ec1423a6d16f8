namespace Mirevo.Client.Debug;

/// <summary>Sees another place as a camera sees its own.</summary>
sealed class FarCamera : IDisposable
{
    readonly Node _node = new("far camera");

    public FarCamera(Camera camera, Vector3 distance)
    {
        var eye = _node.Add<Camera>();
        eye.CopyFrom(camera);
        eye.Order = camera.Order + .5f; // over its picture, and below the windows
        (_node.Position, _node.Rotation) = (camera.Node.Position + distance, camera.Node.Rotation);
    }

    public void Dispose() => _node.DestroyNow();
}
