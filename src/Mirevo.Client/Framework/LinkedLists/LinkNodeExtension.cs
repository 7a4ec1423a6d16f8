/*
 * Links and unlinks nodes by setting the references on both sides, so a neighbour's Prev and Next
 * always change together. LinkAfter, LinkBefore and UnlinkSelf only touch nodes; AddToList and
 * RemoveFromList also update the caller's variable for the first node. The methods that unlink
 * return the follower, which lets the whole-list methods go on after a node has lost its links.
 */
namespace Mirevo.Client.Framework;

/// <summary>Operations on chains of <see cref="LinkNode{T}"/>; "list" is the variable that holds the first node.</summary>
public static partial class LinkNodeExtension
{
    public static void LinkAfter<T>(this T? node, T? afterWitch) where T : LinkNode<T>
    {
        if (node == null || afterWitch == null)
            return;
        node.Prev = afterWitch;
        // Must be read before afterWitch.Next is overwritten. Putting B after A in A-C gives
        // B.Next = C, then C.Prev = B, then A.Next = B.
        node.Next = afterWitch.Next;
        if (node.Next != null)
            node.Next.Prev = node;
        afterWitch.Next = node;
    }

    public static void LinkBefore<T>(this T? node, T? beforeWitch) where T : LinkNode<T>
    {
        if (node == null || beforeWitch == null)
            return;
        node.Next = beforeWitch;
        node.Prev = beforeWitch.Prev;
        if (node.Prev != null)
            node.Prev.Next = node;
        beforeWitch.Prev = node;
    }

    /// <returns>The node that followed.</returns>
    public static T? UnlinkSelf<T>(this T? node) where T : LinkNode<T>
    {
        if (node == null)
            return null;
        // Copied because the node's own links are cleared below, while the follower is still to be
        // returned.
        var (prev, next) = (node.Prev, node.Next);
        if (prev != null)
            prev.Next = next;
        if (next != null)
            next.Prev = prev;
        node.Prev = node.Next = null;
        return next;
    }

    /// <param name="pool">Uses the default pool if null.</param>
    public static T? UnlinkSelfAndRecycle<T>(this T? node, ObjectPool<T>? pool = null) where T : LinkNode<T>, new()
    {
        var next = node.UnlinkSelf();
        (pool ?? ObjectPool<T>.Default).Recycle(node);
        return next;
    }

    /// <summary>
    /// Detaches the nodes from this one to the end. Started at B in A-B-C, it leaves A as a chain
    /// of its own. The caller's variable isn't reset.
    /// </summary>
    public static void UnlinkList<T>(this T? list) where T : LinkNode<T>
    {
        while (list != null)
            list = list.UnlinkSelf();
    }

    public static void UnlinkAndRecycleList<T>(this T? list, ObjectPool<T>? pool = null) where T : LinkNode<T>, new()
    {
        while (list != null)
            list = list.UnlinkSelfAndRecycle(pool);
    }

    /// <summary>Adds the node at the front.</summary>
    public static void AddToList<T>(this T node, ref T? list) where T : LinkNode<T>
    {
        // Does nothing if the list is null; the node then becomes the first one with its links
        // unchanged.
        node.LinkBefore(list);
        list = node;
    }

    /// <returns>The node that followed.</returns>
    public static T? RemoveFromList<T>(this T node, ref T? list) where T : LinkNode<T>
    {
        // Has to come before UnlinkSelf, which sets node.Next to null.
        if (ReferenceEquals(node, list))
            list = node.Next;
        return node.UnlinkSelf();
    }

    public static T? RemoveFromListAndRecycle<T>(this T node, ref T? list, ObjectPool<T>? pool = null) where T : LinkNode<T>, new()
    {
        var next = node.RemoveFromList(ref list);
        (pool ?? ObjectPool<T>.Default).Recycle(node);
        return next;
    }

    /// <summary>The next node is read after the call.</summary>
    public static void ForEach<T>(this T? node, Action<T> action) where T : LinkNode<T>
    {
        // An action that unlinks its own node ends the loop, since Next is null by then.
        for (; node != null; node = node.Next)
            action(node);
    }

    public static T? FindFirst<T>(this T? node, Predicate<T> predicate) where T : LinkNode<T>
    {
        while (node != null && !predicate(node))
            node = node.Next;
        return node;
    }
}
