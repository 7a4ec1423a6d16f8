namespace Mirevo.Client.Framework;

/// <summary>A ready-made node that carries a value.</summary>
public class LinkData<T> : LinkNode<LinkData<T>>
{
    public T? Data;
}
