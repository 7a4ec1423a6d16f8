namespace Mirevo.Client.Assets;

/// <summary>A bundle that the client knows, loaded or not.</summary>
public class ABLoadEntry
{
    /// <summary>Lower case, with its ending.</summary>
    public string ABName = "";

    /// <summary>Below the folder of all bundles.</summary>
    public string? ABFolder = "";

    /// <summary>All bundles that this one needs, also indirectly, each before those that need it.</summary>
    public string[] ABDependNames = [];

    /// <summary>The same in the same order; null where the client does not know the bundle.</summary>
    public ABLoadEntry?[] dependEntries = [];

    /// <summary>The file on its way.</summary>
    public BundleRead? Request;

    public Bundle? CacheAsset;

    /// <summary>The task of the second loader that reads the bundle.</summary>
    public ABLoader2.TaskNode? node;

    /// <summary>Loads that have not been given back.</summary>
    public int RefCount;

    /// <summary>How many other bundles need this one; with 2 or more it survives a clean-up while it is in use.</summary>
    public int DependedCount;

    string? _abPath;

    /// <summary>Found at first use; null finds it again.</summary>
    public string? ABPath
    {
        get => string.IsNullOrEmpty(_abPath) ? _abPath = ABLoaderVersion.GetABPath(ABName, ABFolder) : _abPath;
        set => _abPath = value;
    }

    public void AddRefCount()
    {
        RefCount++;
        foreach (var needed in dependEntries)
            if (needed != null)
                needed.RefCount++;
    }

    /// <param name="unloadAsset">Also ends what was loaded from it.</param>
    public void Unload(bool unloadAsset)
    {
        CacheAsset?.Unload(unloadAsset);
        CacheAsset = null;
        var read = Request;
        Request = null;
        read?.Bundle?.Unload(unloadAsset);
    }
}
