namespace Mirevo.Client.Assets;

/// <summary>A bundle that the client knows, loaded or not.</summary>
public class ABLoadEntry
{
    /// <summary>File name in lower case, with extension.</summary>
    public string ABName = "";

    /// <summary>Relative to the folder of all bundles.</summary>
    public string? ABFolder = "";

    /// <summary>All direct and indirect dependencies, each before the bundles that need it.</summary>
    public string[] ABDependNames = [];

    /// <summary>The entries of <see cref="ABDependNames"/>, in the same order; null for unknown bundles.</summary>
    public ABLoadEntry?[] dependEntries = [];

    /// <summary>The running read of the file.</summary>
    public BundleRead? Request;

    public Bundle? CacheAsset;

    /// <summary>The task of the second loader that reads the bundle.</summary>
    public ABLoader2.TaskNode? node;

    /// <summary>Loads that haven't been released yet.</summary>
    public int RefCount;

    /// <summary>How many other bundles need this one. With 2 or more, a bundle in use survives clean-ups.</summary>
    public int DependedCount;

    string? _abPath;

    /// <summary>Looked up on first use. Set to null to look it up again.</summary>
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

    /// <param name="unloadAsset">Also destroys everything loaded from it.</param>
    public void Unload(bool unloadAsset)
    {
        CacheAsset?.Unload(unloadAsset);
        CacheAsset = null;
        var read = Request;
        Request = null;
        read?.Bundle?.Unload(unloadAsset);
    }
}
