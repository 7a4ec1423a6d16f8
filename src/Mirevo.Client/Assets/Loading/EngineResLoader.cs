namespace Mirevo.Client.Assets;

/// <summary>Loads resources by name. "folder:name" is an asset in the bundle of a folder.</summary>
public class EngineResLoader : ComponentSingleton<EngineResLoader>
{
    /// <summary>Null when there is none of that kind.</summary>
    [Pending]
    public static T? LoadAsset<T>(string resName) where T : class => null;

    [Pending]
    public static EngineResHandle LoadAssetAsync<T>(string resName) where T : class => new(resName, null);

    [Pending]
    public static void UnloadAsset(string resName) { }

    /// <param name="sync">Completes the load before it returns.</param>
    [Pending]
    public static EngineResHandle GetOrLoadResHandle(string resName, bool sync) => new(resName, null);
}
