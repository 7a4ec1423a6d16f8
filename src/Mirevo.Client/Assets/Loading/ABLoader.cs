using System.Text;

namespace Mirevo.Client.Assets;

/// <summary>
/// Loads assets from bundles, including the bundles' dependencies. Every load adds a reference to each of these bundles, whether the
/// asset is found or not, and must be matched by one <see cref="UnloadAsset"/>. Memory is only freed by clean-ups.
/// </summary>
public partial class ABLoader : Singleton<ABLoader>
{
    /// <summary>Requested bundles that aren't in the package; each is reported once.</summary>
    readonly HashSet<string> _missing = [];

    int _isLoadingRefCount;

    public bool IsUnloadingUnusedAssets => _sweeps > 0;

    static ABLoaderVersion Version => ABLoaderVersion.Instance;

    public override void Initialize()
    {
        ABPlatform.CreateInstance();
        ABRoutineManager.CreateInstance();
        ABLoaderVersion.CreateInstance();
        _isLoadingRefCount = 0;
    }

    /// <summary>Reads the list of bundles again. Destroys everything loaded from them.</summary>
    public void Reload()
    {
        if (ABPlatform.Instance.IsDevelopeMode())
            return;
        Mark(1);
        if (ReadManifest() is not { } bundles)
            return;
        var entries = ReadEntryList(ABPlatform.Instance.GetAssetbundleManifestJsonFile());
        Mark(6);
        Version.GenerateVersion(bundles, entries);
        _missing.Clear();
        Mark(7);
    }

    public void IncLoadingRef() => _isLoadingRefCount++;

    public void DecLoadingRef() => _isLoadingRefCount--;

    public void UnloadAsset(string resName)
    {
        if (ABPlatform.Instance.IsDevelopeMode())
            return;
        var name = ABLoaderRequest.NormalName(resName);
        if (Version.TryGetValue(name, out _))
            CalcRefCount(name, -1);
        else
            ReportMissing(name);
    }

    /// <summary>Changes the reference count of a bundle in use and of its dependencies.</summary>
    public void CalcRefCount(string bundleName, int delta)
    {
        if (!Version.TryGetValue(bundleName, out var entry) || entry.RefCount < 1)
            return;
        foreach (var needed in GetABEntryAllDependencies(entry))
            needed.RefCount = MathUtility.Max(needed.RefCount + delta, 0);
    }

    /// <summary>Releases all references. The next clean-up unloads the bundles.</summary>
    public void UnloadAllAssets()
    {
        foreach (var entry in Version.Entries.Values)
            entry.RefCount = 0;
    }

    /// <summary>The dependencies of a bundle, followed by the bundle itself.</summary>
    public List<ABLoadEntry> GetABEntryAllDependencies(ABLoadEntry entry)
    {
        var all = new List<ABLoadEntry>(entry.ABDependNames.Length + 1);
        foreach (var name in entry.ABDependNames)
            if (Version.TryGetValue(name, out var needed))
                all.Add(needed);
        all.Add(entry);
        return all;
    }

    public void DistinctAddEntry(List<ABLoadEntry> list, ABLoadEntry entry)
    {
        if (!list.Contains(entry))
            list.Add(entry);
    }

    public void PrintAllAbRefCount()
    {
        foreach (var entry in Version.Entries.Values.OrderByDescending(entry => entry.RefCount))
            if (entry.CacheAsset != null)
                Log.Error($"abres refcnt: {entry.ABName} {entry.RefCount}");
    }

    public void LogError(string text) => Log.Warning(text);

    public void LogErrorFormat(string format, params object?[] args) => Log.Warning(string.Format(format, args));

    /// <returns>Null when there is none, which is logged.</returns>
    internal static BundleEntry[]? ReadManifest()
    {
        var path = ABPlatform.Instance.GetAssetbundleManifestFile();
        Mark(2);
        var bundle = File.Exists(path) ? Bundle.Open(path) : null;
        Mark(3);
        var manifest = bundle?.Load<TextAsset>(BundleEntry.ManifestAsset);
        if (manifest == null)
            Log.Warning("Cannot find manifest url: " + path);
        var bundles = manifest == null ? null : BundleEntry.Read(manifest.Bytes);
        bundle?.Unload(true);
        return bundles;
    }

    static AllAbEntryInfo? ReadEntryList(string path)
    {
        try
        {
            if (Utility.SafeReadAllBytesEx(path) is not { Length: > 0 } bytes)
                return null;
            Mark(4);
            var text = Encoding.UTF8.GetString(Utility.SelfXorCrypt(bytes, Utility.ScramblerStep)!);
            var entries = (AllAbEntryInfo?)RecordJson.Read(text, typeof(AllAbEntryInfo));
            Mark(5);
            if (entries == null)
                Log.Error($"{path} is damaged, so no asset can be found. Install the game again.");
            return entries;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, path);
            return null;
        }
    }

    void ReportMissing(string bundleName)
    {
        if (_missing.Add(bundleName))
            LogError("Can not find assetbundle: -- " + bundleName);
    }

    static void Mark(int step) => DebugLogger.LogError($"------ABLoader----Reload-----{step}--{Time.Real}");
}
