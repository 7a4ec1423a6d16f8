namespace Mirevo.Client.Render;

/// <summary>
/// Pools the figures and effects of battles by resource key. Ask for an object in every frame until there is one: its template may
/// still be loading.
/// </summary>
public static partial class PoolResProcessor
{
    /// <summary>Pools that are never trimmed.</summary>
    public static readonly List<string> PersistentWhiteList = [];

    /// <summary>Index of the <see cref="RenderLevelStageFactroy"/> that chooses what is loaded for a key.</summary>
    public static int s_currentResKeyIndex;

    /// <summary>Seconds to keep unused objects.</summary>
    public static float s_freeTime => SceneObjectPoolMgr.Instance.freeTime;

    /// <summary>In the order in which their pools were made.</summary>
    internal static readonly List<string> s_poolKeys = [];

    static readonly Dictionary<string, PoolSceneObject> _gameNodePool = [];

    public delegate void OnLoadComplete(PoolGameNode node, object? userData);

    public static PoolSceneObject GetPoolSceneObject(string key)
    {
        if (_gameNodePool.TryGetValue(key, out var pool))
            return pool;
        _gameNodePool.Add(key, pool = new PoolSceneObject(key));
        s_poolKeys.Add(key);
        return pool;
    }

    /// <summary>The result has no object while the template is loading. Only with a callback is the request remembered.</summary>
    public static AsyncNode AllocateNodeAsync(string key, object? userData = null, OnLoadComplete? loadComplete = null) =>
        GetPoolSceneObject(key).AllocateNodeAsync(userData, loadComplete);

    /// <summary>Finishes loading the template if it has to.</summary>
    public static PoolGameNode AllocateNode(string key) => GetPoolSceneObject(key).AllocateNode();

    /// <summary>Starts to load the template if necessary. False while it is loading.</summary>
    public static bool CheckComplete(string key) => GetPoolSceneObject(key).CheckComplete();

    /// <param name="isAutoFree">
    /// Only destroys what nobody uses. Otherwise all pools end, and what is in use is destroyed when it comes back.
    /// </param>
    public static void Clear(bool isAutoFree)
    {
        foreach (var pool in _gameNodePool.Values)
            if (isAutoFree)
                pool.AutoFree(int.MaxValue);
            else
                pool.Clear();
        if (isAutoFree)
            return;
        _gameNodePool.Clear();
        s_poolKeys.Clear();
    }

    /// <summary>Ends the pools that hold what this stage would not have loaded.</summary>
    public static void SetCurrentResKeyStage(int key)
    {
        s_currentResKeyIndex = key;
        s_poolKeys.RemoveAll(static source =>
        {
            var pool = _gameNodePool[source];
            if (!pool.ChangesFile())
                return false;
            pool.Clear();
            return _gameNodePool.Remove(source);
        });
    }
}
