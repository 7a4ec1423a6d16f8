/*
 * Hands out ABRequest handles for loads that run as TaskNode objects, and also loads synchronously
 * by completing the same reads at once. Both ways go through CheckBundleNeedLoad, which shares one
 * running read per bundle through the entry's node. Reload and unload requests are noted in _flag;
 * Update carries them out after it has finished the running tasks. Initialize must come first,
 * because it creates the version in which Find looks up bundles.
 */
namespace Mirevo.Client.Assets;

/// <summary>
/// A second loader for the same bundles, which uses callbacks instead of routines. Only exists where a scene
/// contains it. The game itself uses <see cref="ABLoader"/>.
/// </summary>
public partial class ABLoader2 : ComponentSingleton<ABLoader2>
{
    /// <summary>Work for the next update.</summary>
    public enum ProcessFlag { NONE = 0, RELOAD = 1, UNLOAD = 2 }

    const int MostUnloadedAtOnce = 4;

    /// <summary>
    /// Asset and scene tasks only, from Start until they end; bundle tasks are reached through
    /// their entry's node.
    /// </summary>
    readonly List<TaskNode> _currentTaskNodes = [];
    ABLoaderVersion _loaderVersion;
    /// <summary>
    /// Holds a single request, so a newer one replaces one that has not run yet.
    /// </summary>
    ProcessFlag _flag;

    public override void Initialize()
    {
        ABPlatform.CreateInstance();
        _loaderVersion = ABLoaderVersion.CreateInstance();
    }

    public override void Uninitialize() => Update();

    public void Reload(bool isImmediate) => Do(ProcessFlag.RELOAD, isImmediate);

    public void UnloadUnusedResources(bool isImmediate) => Do(ProcessFlag.UNLOAD, isImmediate);

    /// <param name="decRefrenceCount">Negative to release references.</param>
    public void UnloadAsset(string bundleName, int decRefrenceCount)
    {
        if (Find(bundleName) is not { } entry)
            return;
        // With -1 and two dependencies, three counts drop by one. Nothing is unloaded here; that
        // takes an UNLOAD request.
        entry.RefCount += decRefrenceCount;
        foreach (var needed in entry.dependEntries)
            if (needed != null)
                needed.RefCount += decRefrenceCount;
    }

    public ABRequest LoadAssetAsync(string bundleName, string assetName, Action<ABRequest>? completeFunction) =>
        Start(new TaskNode(this, TaskNode.Type.LOAD_ASSET, Find(bundleName), assetName, completeFunction));

    /// <param name="isActivateScene">False keeps the scene inactive until it is requested.</param>
    public ABRequest LoadSceneAssetAsync(string bundleName, string assetName, SceneMode mode, bool isActivateScene,
        Action<ABRequest>? completeFunction) =>
        Start(new TaskNode(this, TaskNode.Type.LOAD_SCENE, Find(bundleName), Path.GetFileNameWithoutExtension(assetName),
            completeFunction, mode, isActivateScene));

    public EngineObject? LoadAsset(string bundleName, string assetName) => ForceLoad(bundleName)?.Load(assetName);

    public void LoadSceneFromBundle(string bundleName, string assetName, SceneMode mode) =>
        Scenes.Load(ForceLoad(bundleName)?.Load<Node>(Path.GetFileNameWithoutExtension(assetName)), mode);

    /// <summary>Starts reading the bundle unless that has already happened.</summary>
    /// <returns>False when it is loaded.</returns>
    public bool CheckBundleNeedLoad(ABLoadEntry entry)
    {
        if (entry.CacheAsset != null)
            return false;
        if (entry.node == null)
        {
            // Set before Begin, since the end of the read clears it again.
            entry.node = new TaskNode(this, TaskNode.Type.LOAD_BUNDLE, entry);
            entry.node.Begin();
        }
        return true;
    }

    protected override void HookUpdate() => Update();

    void Do(ProcessFlag flag, bool isImmediate)
    {
        _flag = flag;
        if (isImmediate)
            Update();
    }

    /// <summary>Waits for running tasks first. A reload drops their callbacks.</summary>
    void Update()
    {
        if (_flag == ProcessFlag.NONE)
            return;
        // A copy, because tasks that end remove themselves from the list.
        foreach (var task in _currentTaskNodes.ToArray())
        {
            if (_flag == ProcessFlag.RELOAD)
                task.Stop();
            task.GetAsset(isForceLoad: true);
        }
        _currentTaskNodes.Clear();
        // Without a readable manifest the current version stays in use.
        if (_flag == ProcessFlag.RELOAD && ABLoader.ReadManifest() is { } manifest)
            _loaderVersion.GenerateVersion(manifest, null);
        // Entries past the limit stay loaded until another request, as the flag is reset below.
        if (_flag == ProcessFlag.UNLOAD)
            foreach (var entry in _loaderVersion.Entries.Values.Where(entry => entry.RefCount <= 0 && entry.CacheAsset != null)
                .Take(MostUnloadedAtOnce).ToArray())
                entry.Unload(false);
        _flag = ProcessFlag.NONE;
    }

    ABRequest Start(TaskNode task)
    {
        // Added first, because Begin can end the task at once, for example for an unknown bundle,
        // and End must find it in the list to remove it.
        _currentTaskNodes.Add(task);
        task.Begin();
        return new ABRequest(task);
    }

    Bundle? ForceLoad(string bundleName)
    {
        if (Find(bundleName) is not { } entry)
            return null;
        entry.AddRefCount();
        ForceLoad(entry);
        return entry.CacheAsset;
    }

    /// <summary>Also loads the dependencies.</summary>
    void ForceLoad(ABLoadEntry entry)
    {
        // Dependencies come before the bundle itself. A read that is already running is completed
        // rather than started again.
        foreach (var needed in entry.dependEntries.Append(entry))
            if (needed != null && CheckBundleNeedLoad(needed))
                needed.node!.Complete();
    }

    ABLoadEntry? Find(string bundleName)
    {
        if (_loaderVersion.TryGetValue(bundleName, out var entry))
            return entry;
        Log.Warning("Can not find assetbundle: -- " + bundleName);
        return null;
    }
}
