namespace Mirevo.Client.Framework;

/// <summary>A node with a value.</summary>
public class LinkData<T> : LinkNode<LinkData<T>>
{
    public T? Data;
}
