namespace Mirevo.Client.Assets;

/// <summary>Caches sounds by name, including missing ones.</summary>
sealed class AudioClips
{
    const int MostLimits = 64;
    const int StartsInSpan = 3;
    const float Span = .2f;

    /// <summary>Folders whose sounds share a bundle. All other sounds have their own.</summary>
    static readonly string[] _fixFolderAB = ["sound/role", "sound/ui"];

    readonly Dictionary<string, AudioClipHandle> _audioClipDict = [];

    /// <summary>Sorted by last use, oldest first.</summary>
    readonly List<AudioMaxLimit> _audioMaxLimits = [];

    /// <summary>Adds a sound that didn't come from the loader.</summary>
    public void Add(string clipName, Sound? clip) => _audioClipDict[clipName] = new AudioClipHandle(clip);

    public void Clear() => _audioClipDict.Clear();

    public Sound? Load(string? clipName)
    {
        if (string.IsNullOrEmpty(clipName))
            return null;
        if (!_audioClipDict.TryGetValue(clipName, out var handle))
            _audioClipDict[clipName] = handle = new AudioClipHandle(EngineResLoader.LoadAsset<Sound>(ResourceName(clipName)));
        return handle.Complete();
    }

    /// <param name="checkLimit">Refuses a sound that was just started several times.</param>
    public AudioClipHandle? Begin(string? clipName, bool checkLimit)
    {
        if (string.IsNullOrEmpty(clipName) || checkLimit && !MayStart(clipName))
            return null;
        if (!_audioClipDict.TryGetValue(clipName, out var handle))
            _audioClipDict[clipName] = handle = new AudioClipHandle(null, EngineResLoader.LoadAssetAsync<Sound>(ResourceName(clipName)));
        return handle;
    }

    /// <summary>Converts "Sound/UI/click" to "Sound/UI:click", where the colon separates bundle and asset.</summary>
    internal static string ResourceName(string clipName)
    {
        var path = clipName.Replace(':', '/');
        var slash = path.LastIndexOf('/');
        return Array.Exists(_fixFolderAB, folder => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase))
            ? $"{path[..slash]}:{path[(slash + 1)..]}"
            : path;
    }

    bool MayStart(string clipName)
    {
        var index = _audioMaxLimits.FindIndex(known => known.ClipName == clipName);
        AudioMaxLimit limit;
        if (index < 0 && _audioMaxLimits.Count < MostLimits)
        {
            limit = new AudioMaxLimit(StartsInSpan, Span);
        }
        else
        {
            limit = _audioMaxLimits[Math.Max(0, index)];
            _audioMaxLimits.RemoveAt(Math.Max(0, index));
        }
        if (index < 0)
            limit.Use(clipName);
        _audioMaxLimits.Add(limit);
        return limit.TryStart(Time.Real);
    }
}
