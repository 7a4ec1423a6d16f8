using System.Collections;

namespace Mirevo.Client.Assets;

public partial class ABLoader
{
    /// <summary>A match that ends and a device that runs out of memory can both ask for one.</summary>
    int _sweeps;

    /// <returns>Can be awaited by another routine.</returns>
    public Routine? UnloadUnusedAssets() => ABRoutineManager.Instance.Start(UnloadUnusedAssetsRoutine());

    /// <summary>
    /// Unloads unused bundles, and those that only one other bundle needs; assets loaded from them stay valid. Waits until
    /// no load is running, and blocks new ones until it is done.
    /// </summary>
    public IEnumerator UnloadUnusedAssetsRoutine()
    {
        while (_isLoadingRefCount > 0)
            yield return null;
        _sweeps++;
        try
        {
            yield return null;
            while (!TakeReads())
                yield return null;
            yield return null;
            foreach (var entry in Version.Entries.Values)
                AutoCheckUnloadAsset(entry);
            yield return null;
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        }
        finally
        {
            _sweeps--; // also runs if the routine is stopped
        }
    }

    public void AutoCheckUnloadAsset(ABLoadEntry entry)
    {
        if (entry.RefCount == 0 || entry.DependedCount <= 1)
            entry.Unload(false);
    }

    /// <returns>False while a file is still being read.</returns>
    static bool TakeReads()
    {
        foreach (var entry in Version.Entries.Values)
        {
            if (entry.Request is not { } read)
                continue;
            if (!read.IsDone)
                return false;
            entry.CacheAsset ??= read.Bundle;
            entry.Request = null;
        }
        return true;
    }
}
