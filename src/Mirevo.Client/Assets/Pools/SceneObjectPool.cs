using System.Runtime.CompilerServices;

namespace Mirevo.Client.Assets;

/// <summary>Reuses copies of one template. Unused ones are inactive and stay below the manager's node.</summary>
public partial class SceneObjectPool(Node? root, string resKey)
{
    const int InitQueueCapicity = 16;

    /// <summary>Called after every allocation and every return, in all pools.</summary>
    public static Action<SceneObjectPool, Node>? AllocCallback, RecycleCallback;

    /// <summary>Free for users of the pool.</summary>
    public object? autoDestroyData;

    internal static readonly ConditionalWeakTable<Node, SceneObjectPool> Inst2Pool = [];

    readonly FastList<Node> _freeObjQueue = new(InitQueueCapicity);
    readonly FastList<Node> _usingObjQueue = new(InitQueueCapicity);
    Node? _template;
    EngineResHandle? _resHandle;
    IResStrategy? _resStrategy;
    float _lasActiionTime;
    int _allocCnt;
    int _allocMissCnt;

    public string PoolKey => resKey;

    /// <summary>The template.</summary>
    public Node? OriginTransform => _template;

    /// <summary>When the pool was last used, in seconds of real time.</summary>
    public float LastActionTime => _lasActiionTime;

    /// <summary>The template has been loaded or is known to be missing.</summary>
    public bool TemplateInited { get; private set; }

    public int FreeObjCount => _freeObjQueue.Count;

    public IResStrategy? resStrategy => _resStrategy;

    string LoadKey => _resStrategy?.GetLoadAssetName() ?? resKey;

    public static string MakeResoucreKey(string resName, string? assetName) => assetName == null ? resName : $"{resName}_{assetName}";

    /// <summary>The key of the pool that made an object; empty if none did.</summary>
    public static string GetPoolKeyByGo(Node? go) => go is not null && Inst2Pool.TryGetValue(go, out var pool) ? pool.PoolKey : "";

    public void SetResStrategy(IResStrategy? strategy)
    {
        _resStrategy = strategy;
        strategy?.Init(resKey);
    }

    /// <summary>Creates copies in advance until this many are available.</summary>
    public void PreAlloc(int count)
    {
        while (_freeObjQueue.Count < count && InstantiateOne(Vector3.Zero, Quaternion.Identity, root) is { } node)
            Park(node);
    }

    /// <param name="pos">Relative to the parent. The same goes for the rotation.</param>
    /// <returns>Null without a template.</returns>
    public Node? InstantiateOne(Vector3 pos, Quaternion rot, Node? parent)
    {
        if (!CheckTemplate())
            return null;
        var node = _template!.Copy(parent);
        (node.LocalPosition, node.LocalRotation) = (pos, rot);
        Inst2Pool.Add(node, this);
        return node;
    }

    /// <summary>The object that would be returned next.</summary>
    public Node? Peek() => _freeObjQueue.Count > 0 ? _freeObjQueue[_freeObjQueue.Count - 1] : null;

    /// <summary>Whether any object is in use. Lets go of those that were destroyed in place of being returned.</summary>
    public bool CheckIsUsing()
    {
        for (var i = _usingObjQueue.Count - 1; i >= 0; i--)
            if (_usingObjQueue[i] == null)
                _usingObjQueue.FastRemoveAt(i);
        return _usingObjQueue.Count > 0;
    }

    /// <returns>An active object, or null without a template.</returns>
    public Node? Alloc(Node? parent, Vector3 localPos, Vector3 localScale, Quaternion localRot)
    {
        _allocCnt++;
        _lasActiionTime = (float)Time.Real;
        Node? node;
        if (_freeObjQueue.Count == 0)
        {
            node = InstantiateOne(localPos, localRot, parent);
            if (node == null)
                return null;
            node.LocalScale = localScale;
            _allocMissCnt++;
        }
        else
        {
            node = _freeObjQueue.PopLast();
            if (node == null)
            {
                Log.Error("无效对象：" + resKey);
                return null;
            }
            node.SetParent(parent, keepWorld: false);
            (node.LocalPosition, node.LocalScale, node.LocalRotation) = (localPos, localScale, localRot);
        }
        node.SetActive(true);
        _usingObjQueue.Add(node);
        AllocCallback?.Invoke(this, node);
        return node;
    }

    public void Recycle(Node? node)
    {
        if (node == null)
            return;
        if (!_usingObjQueue.FastRemove(node))
        {
            Log.Error("pool object not found! " + node.Name);
            if (!_freeObjQueue.Contains(node))
                Discard(node);
            return;
        }
        Park(node);
        RecycleCallback?.Invoke(this, node);
    }

    void Park(Node node)
    {
        node.SetActive(false);
        node.SetParent(root, keepWorld: false);
        _freeObjQueue.Add(node);
    }

    static void Discard(Node node)
    {
        Inst2Pool.Remove(node);
        Utility.SafeDestroy(node);
    }
}
