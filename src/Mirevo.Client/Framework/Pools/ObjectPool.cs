namespace Mirevo.Client.Framework;

/// <summary>Keeps objects for reuse, the last returned one first. Creates new ones when empty.</summary>
public class ObjectPool<T> : IObjectPool where T : class, new()
{
    const int InitQueueCapicity = 16;

    static readonly bool _isPoolObj = typeof(IPoolObject).IsAssignableFrom(typeof(T));
    static ObjectPool<T>? _defaultPool;

    T?[] _freeObjQueue = new T?[InitQueueCapicity];
    int _freeObjCnt;

    public ObjectPool() => ObjectPoolManager.AddPool(this);

    public static ObjectPool<T> Default => _defaultPool ??= new ObjectPool<T>();

    /// <summary>
    /// Set this before the first use if several threads are involved. A busy pool never blocks: it creates new objects and drops returned
    /// ones.
    /// </summary>
    public static bool ThreadSafe { get; set; }

    internal int FreeCount => _freeObjCnt;

    internal int Room => _freeObjQueue.Length;

    public static T DefaultAlloc() => Default.Alloc();

    public static void DefaultRecycle(T? obj) => Default.Recycle(obj);

    public static void DefaultRecycleList(IList<T> list) => Default.RecycleList(list);

    public static void DefaultRecycleSet(HashSet<T> set) => Default.RecycleSet(set);

    public T Alloc()
    {
        var obj = (ThreadSafe ? TryPop() : Pop()) ?? new T();
        if (_isPoolObj)
            ((IPoolObject)obj).OnAlloc();
        return obj;
    }

    public void Recycle(T? obj)
    {
        if (obj == null)
            return;
        if (_isPoolObj)
        {
            var pooled = (IPoolObject)obj;
            pooled.OnRecycle();
            pooled.PoolVersion++;
        }
        if (ThreadSafe)
            TryPush(obj);
        else
            Push(obj);
    }

    public void RecycleList(IList<T> list)
    {
        for (var i = 0; i < list.Count; i++)
            Recycle(list[i]);
        list.Clear();
    }

    public void RecycleSet(HashSet<T> set)
    {
        foreach (var obj in set)
            Recycle(obj);
        set.Clear();
    }

    public void Clear()
    {
        lock (this) // other threads may be using a shared pool
        {
            Array.Clear(_freeObjQueue, 0, _freeObjCnt);
            _freeObjCnt = 0;
        }
    }

    public object AllocObject() => Alloc();

    public void RecycleObject(object? obj) => Recycle((T?)obj);

    T? Pop()
    {
        if (_freeObjCnt < 1)
            return null;
        ref var slot = ref _freeObjQueue[--_freeObjCnt];
        var obj = slot;
        slot = null;
        return obj;
    }

    void Push(T obj)
    {
        if (_freeObjCnt == _freeObjQueue.Length)
            Array.Resize(ref _freeObjQueue, Math.Max(2 * _freeObjCnt, 64));
        _freeObjQueue[_freeObjCnt++] = obj;
    }

    T? TryPop()
    {
        if (!Monitor.TryEnter(this))
            return null;
        try { return Pop(); }
        finally { Monitor.Exit(this); }
    }

    void TryPush(T obj)
    {
        if (!Monitor.TryEnter(this))
            return;
        try { Push(obj); }
        finally { Monitor.Exit(this); }
    }
}
