namespace Mirevo.Client.Framework;

/// <summary>A list of safe links that reuses its removed links.</summary>
public class SafeLinkList<T> where T : class
{
    readonly Stack<SafeLinkNode<T>> _freeNodes = new(16);

    /// <summary>The newest link.</summary>
    public SafeLinkNode<T>? Nodes;

    public SafeLinkNode<T> Add(T data) => Nodes = SafeLinkNode.Fill(_freeNodes.TryPop(out var spare) ? spare : new(), Nodes, data);

    /// <summary>Only marks the link. <see cref="ProcessDelayRemove"/> removes it.</summary>
    public void Remove(T data) => SafeLinkNode.RemoveNode(Nodes, data);

    public void ProcessDelayRemove() => SafeLinkNode.TakeMarked(ref Nodes, _freeNodes.Push);
}
