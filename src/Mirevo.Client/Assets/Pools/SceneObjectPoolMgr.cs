using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>One pool per template. Unused pools shrink automatically.</summary>
public partial class SceneObjectPoolMgr : ComponentSingleton<SceneObjectPoolMgr>
{
    const int MostFreedAtOnce = 4;

    public static readonly Signal clearHandler = new();
    public static Action<SceneObjectPool>? OnAllocPool;
    public static int LAYER_HIDDEN = -1;

    static readonly Dictionary<string, SceneObjectPool> _poolDict = [];
    static readonly List<SceneObjectPool> _poolList = [];
    static readonly SceneObjectPool _errorPool = new(null, "");

    /// <summary>Seconds after which an unused pool starts to shrink.</summary>
    public float freeTime = 3;

    public static Dictionary<string, SceneObjectPool> PoolDict => _poolDict;

    public static SceneObjectPool GetPool(string? resKey)
    {
        if (string.IsNullOrEmpty(resKey))
            return _errorPool;
        if (_poolDict.TryGetValue(resKey, out var pool))
            return pool;
        pool = new SceneObjectPool(HasInstance ? Instance.Node : null, resKey);
        _poolDict.Add(resKey, pool);
        _poolList.Add(pool);
        OnAllocPool?.Invoke(pool);
        return pool;
    }

    /// <summary>The pool that made an object.</summary>
    public static SceneObjectPool? GetPool(Node? go) =>
        go is not null && SceneObjectPool.Inst2Pool.TryGetValue(go, out var pool) ? pool : null;

    /// <summary>Takes a copy of a template from its pool; null if the template doesn't exist.</summary>
    public static Node? Alloc(string? resKey, Node? parent = null) => Alloc(resKey, parent, Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <summary>A widget with a template of its own. Yours until you give it back with <see cref="Recycle(Node?)"/>.</summary>
    public static T? Alloc<T>(Node? parent = null) where T : Component =>
        Alloc(ResourceConfigAttribute.GetResouceKey<T>(), parent)?.Get<T>();

    public static Node? Alloc(string? resKey, Node? parent, Vector3 localPos, Vector3 localScale, Quaternion localRot) =>
        GetPool(resKey).Alloc(parent, localPos, localScale, localRot);

    /// <summary>Returns an object to its pool, or destroys it if it didn't come from one.</summary>
    public static void Recycle(Node? go)
    {
        if (go == null || !HasInstance)
            return;
        if (GetPool(go) is { } pool)
            pool.Recycle(go);
        else
            Utility.SafeDestroy(go);
    }

    public static void Recycle(ref Node? go)
    {
        Recycle(go);
        go = null;
    }

    /// <summary>Also returns all pooled objects below it.</summary>
    public static void RecycleRecursively(Node? go)
    {
        if (go == null)
            return;
        RecycleBelow(go);
        Recycle(go);
    }

    public static void PreAlloc(string? resKey, int cnt) => GetPool(resKey).PreAlloc(cnt);

    public static bool CheckResValid(string? resKey) => GetPool(resKey).CheckTemplate();

    public static Node? Peek(string? resKey) => GetPool(resKey).Peek();

    public static void ClearUnused()
    {
        foreach (var pool in _poolList)
            if (pool.TemplateInited && !pool.CheckIsUsing())
                pool.Clear();
    }

    /// <summary>Drops all pools. Objects in use are destroyed when they are returned.</summary>
    public static void ClearAll()
    {
        foreach (var pool in _poolList)
            pool.Clear();
        _poolList.Clear();
        _poolDict.Clear();
        SceneObjectPool.Inst2Pool.Clear();
        if (HasInstance)
            Instance.CancelRequestList();
        clearHandler.Invoke();
    }

    public override void Initialize() => LAYER_HIDDEN = Layers.Named("Hidden");

    /// <summary>The pools keep their objects below this one, so they end with it.</summary>
    public override void Uninitialize() => ClearAll();

    protected override void HookEnable() => StartRoutine(AutoRecycleRoutine());

    protected override void HookUpdate() => RunRequests();

    static void RecycleBelow(Node go)
    {
        for (var i = go.ChildCount - 1; i >= 0; i--) // backwards, because returned objects leave the list
        {
            var child = go.Child(i);
            RecycleBelow(child);
            GetPool(child)?.Recycle(child);
        }
    }

    /// <summary>Checks one pool per frame.</summary>
    IEnumerator AutoRecycleRoutine()
    {
        var (idle, afterWork) = (Wait.Seconds(1), Wait.Seconds(.2f));
        for (var cursor = 0; ;)
        {
            if (_poolList.Count == 0)
            {
                yield return idle;
                continue;
            }
            cursor = (cursor + 1) % _poolList.Count;
            yield return _poolList[cursor].DoAutoFree(freeTime, 10 * freeTime, MostFreedAtOnce) > 0 ? afterWork : null;
        }
    }
}
