namespace Mirevo.Client.Framework;

/// <summary>Nodes that every search reuses.</summary>
sealed class NodeStore<T> where T : PathNode, new()
{
    readonly List<T> _nodes = [];
    int _used;

    public void Reset() => _used = 0;

    public T Take()
    {
        if (_used == _nodes.Count)
            _nodes.Add(new T());
        return _nodes[_used++];
    }
}
