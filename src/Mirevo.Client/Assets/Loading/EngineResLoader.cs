namespace Mirevo.Client.Assets;

/// <summary>
/// Loads assets by resource key. "folder/name" is an asset in its own bundle, "folder:name" one in the bundle of a
/// folder, ":name" one built into the program. Assets are unloaded a few seconds after their last use.
/// </summary>
public partial class EngineResLoader : ComponentSingleton<EngineResLoader>
{
    /// <summary>Seconds.</summary>
    const float ResAutoUnloadDelay = 3;
    const float ScanInterval = 1.5f;

    static readonly Dictionary<string, EngineResHandle> _resHandleDict = [];
    static readonly Dictionary<string, EngineResABPath> _aBPathDict = [];
    static readonly EngineResHandle _errorResHandle = new();
    static readonly List<string> _toUnloadResList = [];
    static float _waitTime;

    /// <summary>Returns the handle of a key in use, or null. Never loads anything.</summary>
    public static EngineResHandle? GetResHandle(string? resName) =>
        string.IsNullOrEmpty(resName) ? _errorResHandle : _resHandleDict.GetValueOrDefault(resName);

    /// <param name="sync">Finishes loading before returning.</param>
    public static EngineResHandle GetOrLoadResHandle(string? resName, bool sync)
    {
        if (string.IsNullOrEmpty(resName))
            return _errorResHandle;
        if (_resHandleDict.TryGetValue(resName, out var handle))
        {
            if (sync)
                handle.LoadSync();
            return handle;
        }
        if (DebugConfig.IsDebugMode)
            Log.Warning("load asset:" + resName);
        return _resHandleDict[resName] = (IsBuiltIn(resName), sync) switch
        {
            (true, true) => new EngineResHandle(resName, LoadBuiltIn(resName)),
            (true, false) => new EngineResHandle(resName, new AssetRead(() => LoadBuiltIn(resName))),
            (false, true) => new EngineResHandle(resName, LoadFromBundle(resName)),
            (false, false) => Start(resName),
        };
    }

    /// <summary>Null when there is none of that kind.</summary>
    public static T? LoadAsset<T>(string? resName) where T : class => GetOrLoadResHandle(resName, sync: true).Asset as T;

    /// <summary>A template.</summary>
    public static Node? LoadAsset(string? resName) => LoadAsset<Node>(resName);

    /// <summary>A copy of a template.</summary>
    public static Node? LoadAsset(string? rolePath, Node? parent)
    {
        if (LoadAsset(rolePath) is { } template)
            return template.Copy(parent);
        Log.Error(" is  Err  " + rolePath);
        return null;
    }

    public static EngineResHandle LoadAssetAsync<T>(string? resName) where T : class => GetOrLoadResHandle(resName, sync: false);

    /// <summary>Unloads the asset and releases its bundle once, even if it is still in use.</summary>
    public static void UnloadAsset(string? resName)
    {
        if (string.IsNullOrEmpty(resName))
            return;
        if (_resHandleDict.Remove(resName, out var handle))
            handle.Clear();
        if (!IsBuiltIn(resName) && ABLoader.HasInstance)
            ABLoader.Instance.UnloadAsset(PathOf(resName).ABName);
    }

    public static void IncRef(string? resName) => GetResHandle(resName)?.IncRef();

    public static void DecRef(string? resName) => GetResHandle(resName)?.DecRef();

    /// <summary>Unloads everything and releases one bundle reference for each key ever used.</summary>
    public static void UnloadAllAsset()
    {
        foreach (var handle in _resHandleDict.Values)
            handle.Clear();
        if (ABLoader.HasInstance)
            foreach (var resName in _aBPathDict.Keys)
                ABLoader.Instance.UnloadAsset(GetResABPathByResName(resName).ABName);
        _resHandleDict.Clear();
    }

    /// <summary>Unloads everything, but keeps the references to bundles.</summary>
    public static void UnloadAll()
    {
        foreach (var handle in _resHandleDict.Values)
            handle.Clear();
        _resHandleDict.Clear();
        _aBPathDict.Clear();
    }

    /// <summary>
    /// Whether the package lists a key. Doesn't read the file: if loading fails anyway, the file
    /// is damaged, which has been logged.
    /// </summary>
    internal static bool IsPackaged(string? resName)
    {
        if (string.IsNullOrEmpty(resName) || IsBuiltIn(resName))
            return resName?.Length > 1 && LoadBuiltIn(resName) != null;
        var path = PathOf(resName);
        return ABLoaderVersion.Instance?.Entries.GetValueOrDefault(ABLoaderRequest.NormalName(path.ABName)) is { } entry
            && entry.CacheAsset?.Has(path.AssetName) != false;
    }

    public static EngineResABPath GetResABPathByResName(string resName)
    {
        var parts = resName.Split(':');
        var bundle = $"ArtResources/{parts[0]}.ab";
        var asset = AfterLast('/', parts.Length == 2 ? parts[1] : parts[0]);
        ABHelper2.Map(ref resName, ref bundle, ref asset);
        return new EngineResABPath { ResName = resName, ABName = bundle, AssetName = asset };
    }

    /// <summary>Unloads all unused assets now instead of after the usual delay.</summary>
    public void ForceUnloadUnused()
    {
        var now = (float)Time.Real;
        foreach (var (key, handle) in _resHandleDict)
            if (handle is { AutoUnload: true, HasRef: false } && now - handle.Unreftime > ResAutoUnloadDelay)
                _toUnloadResList.Add(key);
        foreach (var key in _toUnloadResList)
            UnloadAsset(key);
        _toUnloadResList.Clear();
    }

    public void PrintAllResRefCount()
    {
        foreach (var handle in _resHandleDict.Values.OrderByDescending(handle => handle.CreateTime))
            Log.Error($"res refcnt: {handle.ResKey} {handle.RefCount}");
    }

    protected override void HookLateUpdate()
    {
        _waitTime += Time.UnscaledDelta;
        if (_waitTime < ScanInterval)
            return;
        _waitTime = 0;
        ForceUnloadUnused();
    }

    static bool IsBuiltIn(string resName) => resName.StartsWith(':');

    static EngineObject? LoadBuiltIn(string resName) => BuiltInContent.Load<EngineObject>(resName[1..]);

    static EngineObject? LoadFromBundle(string resName)
    {
        var path = PathOf(resName);
        return ABLoader.Instance?.LoadAssetSync(path.ABName, path.AssetName).Asset;
    }

    static EngineResHandle Start(string resName)
    {
        if (!ABLoader.HasInstance)
            return new EngineResHandle(resName, (EngineObject?)null);
        var path = PathOf(resName);
        var request = ABLoader.Instance.CreateLoadAssetRequest(path.ABName, path.AssetName, false, null, null);
        var handle = new EngineResHandle(resName, request);
        ABLoader.Instance.StartRequest(request);
        return handle;
    }

    static EngineResABPath PathOf(string resName)
    {
        if (!_aBPathDict.TryGetValue(resName, out var path))
            _aBPathDict[resName] = path = GetResABPathByResName(resName);
        return path;
    }

    static string AfterLast(char mark, string text) => text[(text.LastIndexOf(mark) + 1)..];
}
