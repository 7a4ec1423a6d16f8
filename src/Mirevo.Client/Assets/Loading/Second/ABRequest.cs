namespace Mirevo.Client.Assets;

/// <summary>How a load of the second loader is getting on.</summary>
public readonly struct ABRequest(ABLoader2.TaskNode? node)
{
    public float progress => node?.currentProgress ?? 1;

    public bool isDone => node?.CheckComplete ?? true;

    /// <param name="isForceSync">Completes the load at once.</param>
    public EngineObject? GetLoadAsset(bool isForceSync) => node?.GetAsset(isForceSync);
}
