namespace Mirevo.Client.Assets;

/// <summary>A request waiting for a pool's template.</summary>
public class PoolSceneObjectRequest
{
    public PoolSceneObjectRequest? Next;
    public SceneObjectPool? Pool;
    public bool Cancelled;
    public Action? ReadyCallback;

    public void Cancel()
    {
        Cancelled = true;
        ReadyCallback = null;
    }

    public void NotifyReady()
    {
        if (ReadyCallback is not { } callback)
        {
            Cancel();
            return;
        }
        ReadyCallback = null;
        callback();
    }
}
