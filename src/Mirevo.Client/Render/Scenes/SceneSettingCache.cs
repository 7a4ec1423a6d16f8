namespace Mirevo.Client.Render;

/// <summary>Gives back its light to a backdrop when the one shown over it has gone.</summary>
public static class SceneSettingCache
{
    static readonly List<SceneSettingRecorder> _cache = [];

    /// <summary>Only backdrops that force their light get it, while a figure is being drawn into a window.</summary>
    public static bool ForceFlag { get; set; }

    public static void AddSettingCache(SceneSettingRecorder recorder) => _cache.Add(recorder);

    public static void RemoveSettingCache(SceneSettingRecorder recorder)
    {
        if (_cache.Remove(recorder))
            ReApplySetting();
    }

    internal static void ReApplySetting() => _cache.FindLast(recorder => recorder.IsForce || !ForceFlag)?.Apply(0);
}
