namespace Mirevo.Client.Framework;

/// <summary>A link that is only marked when removed, so that running loops aren't disturbed. Loops skip marked links.</summary>
public class SafeLinkNode<T> where T : class
{
    public SafeLinkNode<T>? Next;
    public bool Removed;
    public T? Data;
}

/// <summary>Operations on chains of safe links, which come from the pool; "list" is the variable that holds the first one.</summary>
public static class SafeLinkNode
{
    public static SafeLinkNode<T> AddNode<T>(ref SafeLinkNode<T>? list, T data) where T : class =>
        list = Fill(ObjectPool<SafeLinkNode<T>>.DefaultAlloc(), list, data);

    /// <summary>Marks the first link with this data.</summary>
    public static void RemoveNode<T>(SafeLinkNode<T>? list, T data) where T : class
    {
        for (var node = list; node != null; node = node.Next)
        {
            if (node.Removed || !ReferenceEquals(node.Data, data))
                continue;
            node.Removed = true;
            return;
        }
    }

    /// <summary>Removes the marked links. Call this after a loop.</summary>
    public static void ProcessDelayRemove<T>(ref SafeLinkNode<T>? list) where T : class =>
        TakeMarked(ref list, ObjectPool<SafeLinkNode<T>>.DefaultRecycle);

    internal static SafeLinkNode<T> Fill<T>(SafeLinkNode<T> node, SafeLinkNode<T>? next, T data) where T : class
    {
        node.Next = next;
        node.Removed = false;
        node.Data = data;
        return node;
    }

    /// <param name="giveBack">Receives the removed links. The first link of the list comes last.</param>
    internal static void TakeMarked<T>(ref SafeLinkNode<T>? list, Action<SafeLinkNode<T>> giveBack) where T : class
    {
        if (list == null)
            return;
        for (var node = list; node.Next is { } next;)
        {
            if (next.Removed)
                Take(ref node.Next, giveBack);
            else
                node = next;
        }
        if (list.Removed)
            Take(ref list, giveBack);
    }

    static void Take<T>(ref SafeLinkNode<T>? link, Action<SafeLinkNode<T>> giveBack) where T : class
    {
        var node = link!;
        link = node.Next;
        node.Next = null;
        node.Data = null;
        giveBack(node);
    }
}
