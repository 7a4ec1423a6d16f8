using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Nodes for jobs that move them, mostly in the order of a query. Copies of it are the same array.</summary>
public readonly struct NodeArray : IDisposable
{
    readonly RawList<Node?> _nodes;

    public NodeArray(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => _nodes = new(life, file, line);

    public bool IsCreated => _nodes.IsCreated;

    public int Length => _nodes.Count;

    public Node? this[int index] { get => _nodes[index]; set => _nodes[index] = value; }

    public void Add(Node? node) => _nodes.Add(node);

    public void RemoveAtSwapBack(int index) => _nodes.RemoveAtSwapBack(index);

    public void Clear() => _nodes.Clear();

    public void Dispose() => _nodes.Dispose();
}
