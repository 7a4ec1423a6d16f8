namespace Mirevo.Client.Framework;

/// <summary>The sounds that were asked for, by the names by which they were asked for. Missing ones are remembered, too.</summary>
sealed class AudioClips
{
    const int MostLimits = 64;
    const int StartsInSpan = 3;
    const float Span = .2f;

    /// <summary>Folders whose sounds lie in one bundle. All others have a bundle each.</summary>
    static readonly string[] _fixFolderAB = ["sound/role", "sound/ui"];

    readonly Dictionary<string, AudioClipHandle> _audioClipDict = [];

    /// <summary>The one used longest ago comes first.</summary>
    readonly List<AudioMaxLimit> _audioMaxLimits = [];

    /// <summary>Takes a sound that was not loaded.</summary>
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

    /// <param name="checkLimit">Refuses a sound that has just begun several times.</param>
    public AudioClipHandle? Begin(string? clipName, bool checkLimit)
    {
        if (string.IsNullOrEmpty(clipName) || checkLimit && !MayStart(clipName))
            return null;
        if (!_audioClipDict.TryGetValue(clipName, out var handle))
            _audioClipDict[clipName] = handle = new AudioClipHandle(null, EngineResLoader.LoadAssetAsync<Sound>(ResourceName(clipName)));
        return handle;
    }

    /// <summary>"Sound/UI/click" and "Sound/UI:click" are the same: the colon stands between a bundle and what is in it.</summary>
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
