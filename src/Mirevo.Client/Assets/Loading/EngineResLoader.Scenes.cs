namespace Mirevo.Client.Assets;

public partial class EngineResLoader
{
    /// <summary>Null when there is no such scene.</summary>
    public static Node? LoadScene(string resName, SceneMode mode)
    {
        var path = PathOf(resName);
        return ABLoader.Instance?.LoadSceneSync(path.ABName, path.AssetName, mode).Scene;
    }

    /// <param name="allowActivation">False keeps the loaded scene inactive until <see cref="SceneLoad.AllowActivation"/> is set.</param>
    public static ABLoaderRequest? LoadSceneAsync(string resName, SceneMode mode, Action<Node?>? loadCompleted, bool allowActivation = true)
    {
        var path = PathOf(resName);
        return ABLoader.Instance?.LoadSceneAsync(path.ABName, path.AssetName, mode,
            request => loadCompleted?.Invoke(request.Scene), allowActivation);
    }

    /// <returns>False when it is not loaded.</returns>
    public static bool UnloadScene(string sceneName)
    {
        var name = SceneNameOf(sceneName);
        Log.Info("UnloadScene name ==" + name);
        return Scenes.Unload(name);
    }

    /// <summary>In the next frame.</summary>
    public static LoadOperation UnloadSceneAsync(string sceneName)
    {
        var name = SceneNameOf(sceneName);
        Log.Info("UnloadSceneAsync name ==" + name);
        return new SceneUnload(name);
    }

    static string SceneNameOf(string sceneName)
    {
        var (bundle, asset) = ("", "");
        ABHelper2.Map(ref sceneName, ref bundle, ref asset);
        return AfterLast('/', sceneName).Split('.')[0];
    }
}
