namespace Mirevo.Client.Framework;

/// <summary>An element that knows only the one after it.</summary>
public class SingleLinkNode<T> where T : SingleLinkNode<T>
{
    public T? Next;
}
