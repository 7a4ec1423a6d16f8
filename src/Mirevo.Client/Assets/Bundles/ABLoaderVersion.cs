namespace Mirevo.Client.Assets;

/// <summary>All known bundles and their contents.</summary>
public class ABLoaderVersion : Singleton<ABLoaderVersion>
{
    const string SharedTextures = "artresources/ui/textures";
    const string DownloadMark = "updatetag.bin";

    public readonly Dictionary<string, ABLoadEntry> Entries = [];
    public readonly Dictionary<string, AbEntryInfo> EntryInfos = [];

    /// <summary>If null, all bundles are in one folder.</summary>
    public IABPathSwichMap? loaderCallbackMap;

    bool _isExtenalReadEnable;

    /// <summary>All bundles have been downloaded. Stays true once it is.</summary>
    public bool IsExtenalReadEnbale => _isExtenalReadEnable |=
        Utility.SafeReadAllText(ResUtility.LocalizedDataPath + DownloadMark)?.Split('#') is [var flag, ..]
        && int.TryParse(flag, out var value) && value == 1;

    /// <summary>Also destroys everything that was loaded.</summary>
    public void ClearAbEntry()
    {
        foreach (var entry in Entries.Values)
            entry.Unload(true);
        Entries.Clear();
        EntryInfos.Clear();
    }

    /// <summary>Rebuilds everything from a list of all bundles.</summary>
    public void GenerateVersion(IReadOnlyList<BundleEntry> manifest, AllAbEntryInfo? allAbEntryInfo)
    {
        ClearAbEntry();
        foreach (var info in allAbEntryInfo?.Abs ?? [])
            EntryInfos[info.Name] = info;

        DebugLogger.LogError($"----ABLoaderVersion---GenerateVersion-------4----{Time.Real}");
        foreach (var bundle in manifest)
            AddEntry(ABLoaderSpace.Streaming, bundle.Name, bundle.Dependencies);
        DebugLogger.LogError($"----ABLoaderVersion---GenerateVersion-------5----{Time.Real}");

        foreach (var entry in Entries.Values)
        {
            if (entry.ABName.StartsWith(SharedTextures, StringComparison.Ordinal))
                entry.DependedCount += 2;
            entry.dependEntries = Array.ConvertAll(entry.ABDependNames, Entries.GetValueOrDefault);
            foreach (var needed in entry.dependEntries)
                if (needed != null)
                    needed.DependedCount++;
        }
    }

    public void AddEntry(ABLoaderSpace space, string name, string[] dependencies)
    {
        if (CreateEntry(space, name, dependencies) is { } entry)
            Entries.Add(name, entry);
    }

    /// <returns>Null for a bundle that the package does not list.</returns>
    public ABLoadEntry? CreateEntry(ABLoaderSpace space, string name, string[] dependencies)
    {
        string? folder = "";
        if (loaderCallbackMap != null && !loaderCallbackMap.TryGetFolderPath(name, out folder, out _))
            return null;
        return new ABLoadEntry { ABName = name, ABFolder = folder, ABDependNames = dependencies };
    }

    /// <summary>Call after an update, when the file may have moved. Loaded assets aren't affected.</summary>
    public void UpdateEntry(string name, string[] dependencies)
    {
        if (!TryGetValue(name, out var entry))
        {
            AddEntry(ABLoaderSpace.Streaming, name, dependencies);
            return;
        }
        string? folder = "";
        loaderCallbackMap?.TryGetFolderPath(name, out folder, out _);
        entry.ABFolder = folder;
        entry.ABPath = null;
        entry.ABDependNames = [.. dependencies];
    }

    public bool TryGetValue(string name, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ABLoadEntry? entry) =>
        Entries.TryGetValue(name, out entry);

    /// <param name="resKey">"bundle" or "bundle:asset", without root folder and extension.</param>
    public bool HasAsset(string? resKey)
    {
        if (string.IsNullOrEmpty(resKey))
            return false;
        var parts = resKey.Split(':');
        return HasAsset(parts[0], parts.Length > 1 ? parts[1] : null);
    }

    public bool HasAsset(string? abName, string? assetName) =>
        !string.IsNullOrEmpty(abName) && EntryInfos.TryGetValue(abName, out var info)
        && (string.IsNullOrEmpty(assetName) || info.Assets.Contains(assetName, StringComparer.OrdinalIgnoreCase));

    /// <summary>Path of a bundle: the downloaded copy if copies are enabled, otherwise the packaged file.</summary>
    public static string GetABPath(string name, string? folder) =>
        GetAbPath(ABPlatform.Instance.IsMD5BundleMode() ? ABPlatform.GetAbMd5Name(name) : name, folder);

    /// <param name="name">The actual file name.</param>
    public static string GetAbPath(string name, string? folder) =>
        ABPlatform.CopyOrPackaged($"{ABPlatform.Instance.GetBaseRelativePath()}{(folder == "" ? "" : folder + "/")}{name}");

    public string GetABPath_With_Space(ABLoaderSpace space, string name) => space == ABLoaderSpace.Persistent
        ? ABPlatform.Instance.GetPersistentFile_CurPlatform(name)
        : ABPlatform.Instance.GetStreamingFile_CurPlatform(name);
}
