namespace Mirevo.Client.Framework;

/// <summary>Nodes that every search reuses.</summary>
sealed class NodeStore<T> where T : PathNode, new()
{
    readonly List<T> nodes = [];
    int used;

    public void Reset() => used = 0;

    public T Take()
    {
        if (used == nodes.Count)
            nodes.Add(new T());
        return nodes[used++];
    }
}
