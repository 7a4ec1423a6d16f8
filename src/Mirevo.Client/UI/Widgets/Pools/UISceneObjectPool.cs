namespace Mirevo.Client.UI;

/// <summary>Stores unused objects of a window by kind. Never creates any; that is up to the window.</summary>
public class UISceneObjectPool : Component
{
    readonly Dictionary<uint, Queue<Node>> _objectPool = [];

    /// <summary>
    /// Returns and activates the object that has waited longest, still as a child of the pool. Null if there is none of this kind.
    /// </summary>
    public Node? Alloc(uint id)
    {
        if (_objectPool.TryGetValue(id, out var waiting))
            while (waiting.TryDequeue(out var obj))
                if (obj != null)
                {
                    obj.SetActive(true);
                    return obj;
                }
        return null;
    }

    public void Recycle(uint id, Node obj)
    {
        if (!_objectPool.TryGetValue(id, out var waiting))
            _objectPool[id] = waiting = [];
        obj.SetParent(Node);
        obj.SetActive(false);
        waiting.Enqueue(obj);
    }

    protected override void HookDestroy()
    {
        foreach (var waiting in _objectPool.Values)
            foreach (var obj in waiting)
                obj.Destroy();
        _objectPool.Clear();
    }
}
