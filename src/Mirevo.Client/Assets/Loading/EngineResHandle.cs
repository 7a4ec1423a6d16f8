namespace Mirevo.Client.Assets;

/// <summary>One resource, shared by all who asked for its name.</summary>
public class EngineResHandle(string resKey, object? asset)
{
    public string ResKey => resKey;

    [Pending]
    public bool IsLoading => false;

    /// <summary>Null while it loads and when it can't be loaded.</summary>
    public object? Asset => asset;

    /// <summary>Completes the load at once when it is still running.</summary>
    public object? SyncAsset => asset;

    /// <summary>Whoever uses the asset holds a reference: without any it is unloaded.</summary>
    [Pending]
    public void IncRef() { }

    [Pending]
    public void DecRef() { }
}
