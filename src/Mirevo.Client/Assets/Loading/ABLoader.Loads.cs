/*
 * Loads a bundle with those it depends on, then takes an asset, a set of assets or a scene out of
 * it, at once or over several frames. Both ways begin in Take, which finds the bundles and counts
 * a reference on each; then LoadEntry and LoadContent do the synchronous work, and the coroutine
 * LoadAsync the other through ReadEntry and ReadContent. They share the entries, where CacheAsset
 * holds an opened bundle and Request a read in progress, so one load can use what another began.
 */
using System.Collections;

namespace Mirevo.Client.Assets;

public partial class ABLoader
{
    /// <returns>The finished request. No callback is called.</returns>
    public ABLoaderRequest LoadAssetSync(string resName, string? assetName, bool loadAll = false, Type? assetType = null) =>
        LoadAssetSync(CreateLoadAssetRequest(resName, assetName, loadAll, assetType, null));

    public ABLoaderRequest LoadAssetSync(ABLoaderRequest request)
    {
        if (Take(request) is not { } bundles)
            return request;
        foreach (var entry in bundles)
            LoadEntry(entry, request);
        LoadContent(request, bundles[^1]);
        return request;
    }

    public ABLoaderRequest LoadSceneSync(string resName, string? assetName, SceneMode mode) =>
        LoadAssetSync(new ABLoaderRequest(resName, assetName, mode, false, ABPlatform.Instance.IsDevelopeMode(), null));

    /// <returns>Not started.</returns>
    public ABLoaderRequest CreateLoadAssetRequest(string resName, string? assetName, bool loadAll, Type? assetType,
        Action<ABLoaderRequest>? loadCompleted) =>
        new(resName, assetName, false, ABPlatform.Instance.IsDevelopeMode(), loadAll, assetType, loadCompleted);

    public void StartRequest(ABLoaderRequest request) => request.Start(LoadAsync(request));

    public ABLoaderRequest LoadAssetAsync(string resName, string? assetName, bool loadAll, Type? assetType,
        Action<ABLoaderRequest>? loadCompleted)
    {
        var request = CreateLoadAssetRequest(resName, assetName, loadAll, assetType, loadCompleted);
        StartRequest(request);
        return request;
    }

    public ABLoaderRequest LoadSceneAsync(string resName, string? assetName, SceneMode mode, Action<ABLoaderRequest>? loadCompleted,
        bool allowActivation = true)
    {
        var request = new ABLoaderRequest(resName, assetName, mode, false, ABPlatform.Instance.IsDevelopeMode(),
            loadCompleted) { IsSceneActive = allowActivation };
        StartRequest(request);
        return request;
    }

    /// <param name="decRef">Also releases the references taken by the load.</param>
    public void StopRequest(ABLoaderRequest? request, bool decRef)
    {
        if (request == null)
            return;
        // Cleared before stopping, so that a stopped load can't report completion.
        request.LoadCompleted = null;
        request.Stop();
        // Looks up the same bundles that Take counted. HasReferences is cleared below in either
        // case, so a second call can't lower the counts twice.
        if (decRef && request.HasReferences && Version.TryGetValue(request.Path, out var found))
            foreach (var entry in GetABEntryAllDependencies(found))
                entry.RefCount--;
        request.HasReferences = false;
    }

    /// <summary>Finds the bundles needed by a load and adds a reference to each.</summary>
    /// <returns>Null if the bundle is unknown, which is logged.</returns>
    List<ABLoadEntry>? Take(ABLoaderRequest request)
    {
        // A simulated load gets a temporary entry instead of a lookup, so its path needn't be
        // known to Version. No bundle is opened for it later.
        var entry = request.IsSimulate
            ? new ABLoadEntry { ABName = request.Path, ABPath = Version.GetABPath_With_Space(ABLoaderSpace.Streaming, request.Path) }
            : Version.Entries.GetValueOrDefault(request.Path);
        if (entry == null)
        {
            ReportMissing(request.Path);
            request.Asset = null;
            return null;
        }
        // The requested bundle comes last, after those it depends on. If C needs A and B, three
        // counts rise by one, and callers take the content from bundles[^1], which is C.
        var bundles = GetABEntryAllDependencies(entry);
        foreach (var needed in bundles)
            needed.RefCount++;
        request.HasReferences = true;
        return bundles;
    }

    static void LoadEntry(ABLoadEntry entry, ABLoaderRequest request)
    {
        if (request.IsSimulate || entry.CacheAsset != null)
            return;
        // Takes over a read that a coroutine has begun instead of opening the file again. Clearing
        // Request also ends the wait of other coroutines in ReadEntry.
        var read = entry.Request;
        entry.Request = null;
        entry.CacheAsset = read != null ? read.Bundle : Bundle.Open(entry.ABPath!);
    }

    static void LoadContent(ABLoaderRequest request, ABLoadEntry entry)
    {
        // Without an asset name, only the bundles are loaded.
        if (request.AssetName == "" || request.IsDependence || entry.CacheAsset == null)
            return;
        if (request.IsScene)
            request.Scene = Scenes.Load(entry.CacheAsset.Load<Node>(request.AssetName), request.SceneMode);
        else if (request.IsLoadAllAssets)
            request.AllAssets = [.. entry.CacheAsset.LoadAll(request.AssetType)];
        else
            request.Asset = entry.CacheAsset.Load(request.AssetName, request.AssetType);
    }

    IEnumerator LoadAsync(ABLoaderRequest request)
    {
        // References are taken only after this wait, so a request stopped during it has none to
        // release.
        while (IsUnloadingUnusedAssets)
            yield return null;
        if (Take(request) is { } bundles)
        {
            foreach (var entry in bundles) // in order, because each depends on those before it
                if (!request.IsSimulate && entry.CacheAsset == null)
                    yield return ReadEntry(entry);
            yield return ReadContent(request, bundles[^1]);
        }
        // Also called when the bundle is unknown, so the callback has to expect a request without
        // content.
        request.LoadCompleted?.Invoke(request);
    }

    static IEnumerator ReadEntry(ABLoadEntry entry)
    {
        if (entry.Request is { } others)
        {
            // Ends when the read is done, or when another load has taken the result and cleared or
            // replaced Request.
            while (!others.IsDone && ReferenceEquals(entry.Request, others))
                yield return null;
        }
        else
        {
            yield return entry.Request = new BundleRead(entry.ABPath!);
        }
        // Whoever resumes first stores the bundle; the others find CacheAsset set and leave it
        // alone.
        if (entry.CacheAsset == null && entry.Request != null)
            entry.CacheAsset = entry.Request.Bundle;
        entry.Request = null;
    }

    static IEnumerator ReadContent(ABLoaderRequest request, ABLoadEntry entry)
    {
        if (request.AssetName == "" || request.IsDependence || entry.CacheAsset is not { } bundle || bundle.IsDestroyed)
            yield break;
        if (request.IsScene)
        {
            var load = new SceneLoad(bundle, request.AssetName, request.SceneMode) { AllowActivation = request.IsSceneActive };
            // Stays set for a scene that isn't to be activated yet, giving the caller access to
            // the load. LoadCompleted is then called before request.Scene is assigned.
            request.AsyncLoadOpt = load;
            if (!request.IsSceneActive)
                yield break; // the caller activates it
            yield return load;
            request.Scene = load.Scene;
        }
        else if (request.IsLoadAllAssets)
        {
            var read = new AllAssetsRead(bundle, request.AssetType);
            yield return request.AsyncLoadOpt = read;
            request.AllAssets = read.Assets;
        }
        else
        {
            var read = new AssetRead(() => bundle.Load(request.AssetName, request.AssetType));
            yield return request.AsyncLoadOpt = read;
            request.Asset = read.Asset;
        }
        request.AsyncLoadOpt = null;
    }
}
