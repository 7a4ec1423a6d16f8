namespace Mirevo.Client.Render;

/// <summary>
/// Gives objects back to their pools when their time is up. It runs on real time: slow motion and pauses don't stretch it.
/// </summary>
[AutoCreateSingleton]
public class AutoDestroyManager : ComponentSingleton<AutoDestroyManager>
{
    /// <summary>May refuse new effects, for example while the game is too slow. Null allows all.</summary>
    public IAllocatorStagety? allocateStagety;

    /// <summary>What ends first comes first.</summary>
    readonly RingBuffer<DestroyInfo> _destroyRingBuffer = new();

    /// <summary>Waiting for their templates.</summary>
    readonly List<AsyncObjectHandle> _asyncBuffer = [];

    public interface IAllocatorStagety
    {
        bool CheckAllocate();
    }

    public readonly record struct DestroyInfo(Node Obj, float Time);

    /// <summary>An effect that appears as soon as its template is loaded.</summary>
    public class AsyncObjectHandle
    {
        public EngineResHandle Res = null!;
        public Node? Parent;
        public Vector3 LocalPos, LocalScale;
        public Quaternion Rot;

        /// <summary>When it ends, even if it hasn't appeared by then.</summary>
        public float Time;
    }

    static float Now => (float)Time.Real;

    /// <summary>Destroys everything that waits for its end. Whatever is still loading won't appear.</summary>
    public static void ClearAll() => Instance.ClearImpl();

    /// <param name="delay">Seconds.</param>
    public void Add(Node? obj, float delay)
    {
        if (obj != null)
            Insert(obj, Now + delay);
    }

    /// <summary>Shows an effect for some seconds.</summary>
    public void AddAsync(string resName, Node? parent, Vector3 localPos, Vector3 scale, Quaternion rot, float delay)
    {
        if (allocateStagety?.CheckAllocate() == false)
            return;
        var handle = ObjectPool<AsyncObjectHandle>.DefaultAlloc();
        (handle.Res, handle.Parent, handle.LocalPos, handle.LocalScale, handle.Rot, handle.Time) =
            (EngineResLoader.LoadAssetAsync<Node>(resName), parent, localPos, scale, rot, Now + delay);
        if (handle.Res.IsLoading)
            _asyncBuffer.Add(handle);
        else
            Spawn(handle);
    }

    protected override void HookLateUpdate()
    {
        var now = Now;
        while (_destroyRingBuffer.Count > 0 && _destroyRingBuffer[0].Time <= now)
        {
            var over = _destroyRingBuffer[0].Obj;
            _destroyRingBuffer.Pop();
            SceneObjectPoolMgr.Recycle(over);
        }
        if (_asyncBuffer.Count > 0)
            ShowLoaded(now);
    }

    /// <summary>Those that don't fit into this frame follow in the next ones.</summary>
    void ShowLoaded(float now)
    {
        var budget = Time.TargetRate < 1 ? 1 : Math.Max(Time.UnscaledDelta, 1f / Time.TargetRate);
        var kept = 0;
        for (var i = 0; i < _asyncBuffer.Count; i++)
        {
            var handle = _asyncBuffer[i];
            if (handle.Time <= now)
                Free(handle);
            else if (handle.Res.IsLoading || Now - now >= budget)
                _asyncBuffer[kept++] = handle;
            else
                Spawn(handle);
        }
        _asyncBuffer.RemoveRange(kept, _asyncBuffer.Count - kept);
    }

    void Spawn(AsyncObjectHandle handle)
    {
        // A parent that ended in the meantime takes its effect along.
        if (handle.Res.Asset != null && handle.Parent is not { IsDestroyed: true }
            && SceneObjectPoolMgr.Alloc(handle.Res.ResKey, handle.Parent, handle.LocalPos, handle.LocalScale, handle.Rot) is { } node)
        {
            node.AdjustToParentLayer();
            Insert(node, handle.Time);
        }
        Free(handle);
    }

    void Insert(Node obj, float time) => _destroyRingBuffer.Insert(GetInsertIndex(time), new DestroyInfo(obj, time));

    /// <summary>Behind all that end at the same time.</summary>
    int GetInsertIndex(float time)
    {
        var (from, to) = (0, _destroyRingBuffer.Count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (_destroyRingBuffer[middle].Time > time)
                to = middle;
            else
                from = middle + 1;
        }
        return from;
    }

    void ClearImpl()
    {
        foreach (var handle in _asyncBuffer)
            Free(handle);
        _asyncBuffer.Clear();
        for (var i = 0; i < _destroyRingBuffer.Count; i++)
            _destroyRingBuffer[i].Obj.DestroyNow();
        _destroyRingBuffer.Clear();
    }

    static void Free(AsyncObjectHandle handle)
    {
        (handle.Res, handle.Parent) = (null!, null);
        ObjectPool<AsyncObjectHandle>.DefaultRecycle(handle);
    }
}
