namespace Mirevo.Client.Render;

/// <summary>
/// Finds what exists once for each skin. Keys have "{0}" in the place of the skin's number; what a skin lacks is taken from the usual
/// look.
/// </summary>
public static class SkinUtility
{
    const string Place = "{0}";

    /// <summary>The key that has been found, or null for none.</summary>
    static readonly Dictionary<SkinResKey, string?> _resPathTable = [];

    public static void Clear() => _resPathTable.Clear();

    public static string GetSkinIdResPath(string resPath, uint skinId) => resPath.Replace(Place, skinId == 0 ? "" : $"{skinId:00}");

    public static bool IsSkinResPath(string? resPath) => resPath?.Contains(Place) == true;

    /// <summary>Returns the resource key for a skin. Skin 0 is the default look.</summary>
    public static string GetSkinnedResPath(string resPath, uint skinId)
    {
        if (!IsSkinResPath(resPath))
            return resPath;
        var key = new SkinResKey(resPath, skinId);
        if (_resPathTable.GetValueOrDefault(key) is { } known)
            return known;
        var path = GetSkinIdResPath(resPath, skinId);
        if (skinId != 0 && EngineResLoader.LoadAsset<object>(path) == null)
            path = ToNormalResPath(resPath);
        _resPathTable[key] = path;
        return path;
    }

    public static T? LoadRes<T>(string? resPath, uint skinId) where T : class => Use(resPath, skinId, EngineResLoader.LoadAsset<T>);

    public static Node? LoadAndInstantiate(string? resPath, uint skinId, Node? parent) => LoadRes<Node>(resPath, skinId)?.Copy(parent);

    /// <summary>Takes a model with a skin from the pool and attaches it to a parent.</summary>
    public static Node? AllocTemplate(string? resPath, uint skinId, Node? parent) =>
        AllocTemplate(resPath, skinId, parent, Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <inheritdoc cref="AllocTemplate(string, uint, Node)"/>
    public static Node? AllocTemplate(string? resPath, uint skinId, Node? parent, Vector3 localPos, Vector3 localScale, Quaternion localRot)
    {
        if (string.IsNullOrEmpty(resPath))
            return null;
        if (!_resPathTable.ContainsKey(new SkinResKey(resPath, skinId)))
            RenderLevelResControllerSystem.Instance.AddAutoControlQualityPool(GetSkinIdResPath(resPath, skinId),
                RenderLevelResControllerSystem.StrategyType.EFFECT);
        var made = Use(resPath, skinId, path => SceneObjectPoolMgr.Alloc(path, parent, localPos, localScale, localRot));
        if (made == null)
            DebugLogger.LogWarning("can not find res: " + resPath);
        return made;
    }

    public static Sound? LoadSound(string? resPath, uint skinId) => Use(resPath, skinId, AudioManager.Instance.GetAudioClip);

    public static uint PlaySound(string? resPath, uint skinId, Node? posNode, bool loop, float volume) =>
        PlaySound(resPath, skinId, posNode, Vector3.Zero, loop, volume, AudioGroupType.Effect);

    public static uint PlaySound(string? resPath, uint skinId, Vector3 pos, bool loop, float volume) =>
        PlaySound(resPath, skinId, null, pos, loop, volume, AudioGroupType.Effect);

    /// <param name="pos">From the node; without one in the scene.</param>
    /// <returns>0 if there is no such sound.</returns>
    public static uint PlaySound(string? resPath, uint skinId, Node? posNode, Vector3 pos, bool loop, float volume,
        AudioGroupType groupType) =>
        LoadSound(resPath, skinId) == null
            ? 0
            : AudioManager.Instance.PlaySound(_resPathTable[new SkinResKey(resPath!, skinId)], posNode, pos, loop, volume, groupType, null);

    /// <summary>"A/B:C" becomes "A/B{0}:C", and "a/b/c" becomes "a/b{0}/c".</summary>
    public static string ToSkinResPath(string resPath)
    {
        var colon = resPath.LastIndexOf(':');
        var end = colon >= 0 && resPath.IndexOf('/', colon) < 0 ? colon : resPath.LastIndexOf('/');
        return end < 0 ? resPath : resPath.Insert(end, Place);
    }

    public static string ToNormalResPath(string resPath) => resPath.Replace(Place, "");

    /// <summary>Looks only once for what isn't there.</summary>
    static T? Use<T>(string? resPath, uint skinId, Func<string, T?> take) where T : class
    {
        if (string.IsNullOrEmpty(resPath))
            return null;
        var key = new SkinResKey(resPath, skinId);
        if (_resPathTable.TryGetValue(key, out var known))
            return string.IsNullOrEmpty(known) ? null : take(known);
        var path = GetSkinIdResPath(resPath, skinId);
        var found = take(path);
        if (found == null && skinId != 0 && path != resPath)
            found = take(path = ToNormalResPath(resPath));
        _resPathTable[key] = found == null ? null : path;
        return found;
    }
}
