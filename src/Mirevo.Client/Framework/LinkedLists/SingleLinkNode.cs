namespace Mirevo.Client.Framework;

/// <summary>A node that only links to the next one.</summary>
public class SingleLinkNode<T> where T : SingleLinkNode<T>
{
    public T? Next;
}
