namespace Mirevo.Client.Framework;

/// <summary>
/// An element that carries its own links, so that chains never allocate. A chain is a variable that holds its first node; see
/// <see cref="LinkNodeExtension"/>.
/// </summary>
public class LinkNode<T> where T : LinkNode<T>
{
    public T? Prev;
    public T? Next;
}
