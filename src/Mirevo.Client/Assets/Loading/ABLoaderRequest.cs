namespace Mirevo.Client.Assets;

/// <summary>What is to be loaded from a bundle, and later the result.</summary>
public class ABLoaderRequest : ABRoutineRequest<ABLoaderRequest>
{
    const string All = "AllAssets";

    /// <summary>Null while it loads and when there is none.</summary>
    public EngineObject? Asset;
    public EngineObject[]? AllAssets;
    /// <summary>The root of a scene.</summary>
    public Node? Scene;

    /// <summary>The bundle.</summary>
    public string Path;
    /// <summary>Empty loads the bundle only.</summary>
    public string AssetName;
    public Type? AssetType;
    public bool IsScene;
    public SceneMode SceneMode = SceneMode.Single;
    /// <summary>False holds a loaded scene back until the caller lets it in.</summary>
    public bool IsSceneActive = true;
    /// <summary>The part that is going on.</summary>
    public LoadOperation? AsyncLoadOpt;
    public bool IsSimulate;
    public bool IsLoadAllAssets;
    /// <summary>Loaded for the sake of another bundle.</summary>
    public bool IsDependence;
    public Action<ABLoaderRequest>? LoadCompleted;

    /// <summary>It holds one on its bundle and on all that this one needs.</summary>
    internal bool HasReferences;

    public ABLoaderRequest(
        string path, string? assetName, bool isDependence, bool isSimulate, bool loadAll, Type? assetType, Action<ABLoaderRequest>? loadCompleted)
    {
        Path = NormalName(path);
        AssetName = loadAll ? All : assetName ?? "";
        (IsDependence, IsSimulate, IsLoadAllAssets) = (isDependence, isSimulate, loadAll);
        AssetType = assetType;
        LoadCompleted = loadCompleted;
    }

    /// <summary>A scene. It is named like the last part of its bundle.</summary>
    public ABLoaderRequest(string path, string? assetName, SceneMode sceneMode, bool isDependence, bool isSimulate, Action<ABLoaderRequest>? loadCompleted)
    {
        Path = NormalName(path);
        AssetName = System.IO.Path.GetFileName(path.Replace(".ab", ""));
        IsScene = true;
        SceneMode = sceneMode;
        (IsDependence, IsSimulate) = (isDependence, isSimulate);
        LoadCompleted = loadCompleted;
    }

    /// <summary>The name under which a bundle is known, for any spelling of it.</summary>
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
