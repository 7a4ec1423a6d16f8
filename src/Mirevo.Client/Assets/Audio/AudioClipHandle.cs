namespace Mirevo.Client.Assets;

/// <summary>A sound that is loaded, loading or missing.</summary>
public class AudioClipHandle(Sound? clip, EngineResHandle? resHandle = null)
{
    /// <summary>The current loading operation.</summary>
    EngineResHandle? _resHandle = resHandle;

    public Sound? Clip { get; private set; } = clip;

    /// <summary>False while loading. Afterwards this handle keeps the sound, and the loader's copy is released.</summary>
    public bool CheckLoaded()
    {
        if (_resHandle is { IsLoading: true })
            return false;
        Take(_resHandle?.Asset);
        return true;
    }

    /// <summary>Waits until the sound is loaded.</summary>
    public Sound? Complete()
    {
        Take(_resHandle?.SyncAsset);
        return Clip;
    }

    void Take(object? asset)
    {
        if (_resHandle == null)
            return;
        Clip = asset as Sound;
        EngineResLoader.UnloadAsset(_resHandle.ResKey);
        _resHandle = null;
    }
}
