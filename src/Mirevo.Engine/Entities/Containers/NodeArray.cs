using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Nodes for jobs that move them, mostly in the order of a query. Copies of it are the same array.</summary>
public readonly struct NodeArray : IDisposable
{
    readonly RawList<Node?> nodes;

    public NodeArray(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => nodes = new(life, file, line);

    public bool IsCreated => nodes.IsCreated;

    public int Length => nodes.Count;

    public Node? this[int index] { get => nodes[index]; set => nodes[index] = value; }

    public void Add(Node? node) => nodes.Add(node);

    public void RemoveAtSwapBack(int index) => nodes.RemoveAtSwapBack(index);

    public void Clear() => nodes.Clear();

    public void Dispose() => nodes.Dispose();
}
