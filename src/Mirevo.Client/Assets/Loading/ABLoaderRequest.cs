namespace Mirevo.Client.Assets;

/// <summary>A load from a bundle, and its result.</summary>
public class ABLoaderRequest : ABRoutineRequest<ABLoaderRequest>
{
    const string All = "AllAssets";

    /// <summary>Null while loading or if not found.</summary>
    public EngineObject? Asset;
    public EngineObject[]? AllAssets;
    /// <summary>The root of a scene.</summary>
    public Node? Scene;

    /// <summary>The bundle.</summary>
    public string Path;
    /// <summary>Empty to load only the bundle.</summary>
    public string AssetName;
    public Type? AssetType;
    public bool IsScene;
    public SceneMode SceneMode = SceneMode.Single;
    /// <summary>False keeps a loaded scene inactive until the caller activates it.</summary>
    public bool IsSceneActive = true;
    /// <summary>The current step.</summary>
    public LoadOperation? AsyncLoadOpt;
    public bool IsSimulate;
    public bool IsLoadAllAssets;
    /// <summary>Loaded as a dependency of another bundle.</summary>
    public bool IsDependence;
    public Action<ABLoaderRequest>? LoadCompleted;

    /// <summary>Holds a reference to the bundle and its dependencies.</summary>
    internal bool HasReferences;

    public ABLoaderRequest(
        string path, string? assetName, bool isDependence, bool isSimulate, bool loadAll, Type? assetType,
        Action<ABLoaderRequest>? loadCompleted)
    {
        Path = NormalName(path);
        AssetName = loadAll ? All : assetName ?? "";
        (IsDependence, IsSimulate, IsLoadAllAssets) = (isDependence, isSimulate, loadAll);
        AssetType = assetType;
        LoadCompleted = loadCompleted;
    }

    /// <summary>Loads a scene, which has the same name as the last part of its bundle's path.</summary>
    public ABLoaderRequest(string path, string? assetName, SceneMode sceneMode, bool isDependence, bool isSimulate,
        Action<ABLoaderRequest>? loadCompleted)
    {
        Path = NormalName(path);
        AssetName = System.IO.Path.GetFileName(path.Replace(".ab", ""));
        IsScene = true;
        SceneMode = sceneMode;
        (IsDependence, IsSimulate) = (isDependence, isSimulate);
        LoadCompleted = loadCompleted;
    }

    /// <summary>Normalises the name of a bundle.</summary>
    public static string NormalName(string bundleName) => bundleName.Replace(".ab", "").ToLowerInvariant() + ".ab";

    protected override void OnStart()
    {
        if (ABLoader.HasInstance)
            ABLoader.Instance.IncLoadingRef();
    }

    protected override void OnStop()
    {
        Handler = null;
        if (IsSceneActive)
        {
            AsyncLoadOpt?.Drop();
            AsyncLoadOpt = null;
        }
        if (ABLoader.HasInstance)
            ABLoader.Instance.DecLoadingRef();
    }
}
