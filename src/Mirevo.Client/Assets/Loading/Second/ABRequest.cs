namespace Mirevo.Client.Assets;

/// <summary>Progress and result of a load by <see cref="ABLoader2"/>.</summary>
public readonly struct ABRequest(ABLoader2.TaskNode? node)
{
    public float progress => node?.currentProgress ?? 1;

    public bool isDone => node?.CheckComplete ?? true;

    /// <param name="isForceSync">Finishes loading immediately.</param>
    public EngineObject? GetLoadAsset(bool isForceSync) => node?.GetAsset(isForceSync);
}
