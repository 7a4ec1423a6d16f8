namespace Mirevo.Client.Framework;

/// <summary>A sound that is loaded, on its way, or missing.</summary>
public class AudioClipHandle(Sound? clip, EngineResHandle? resHandle = null)
{
    /// <summary>The load in progress.</summary>
    EngineResHandle? ResHandle = resHandle;

    public Sound? Clip { get; private set; } = clip;

    /// <summary>False while it is on its way. The sound stays here; the loader forgets it.</summary>
    public bool CheckLoaded()
    {
        if (ResHandle is { IsLoading: true })
            return false;
        Take(ResHandle?.Asset);
        return true;
    }

    /// <summary>Waits for the load.</summary>
    public Sound? Complete()
    {
        Take(ResHandle?.SyncAsset);
        return Clip;
    }

    void Take(object? asset)
    {
        if (ResHandle == null)
            return;
        Clip = asset as Sound;
        EngineResLoader.UnloadAsset(ResHandle.ResKey);
        ResHandle = null;
    }
}
