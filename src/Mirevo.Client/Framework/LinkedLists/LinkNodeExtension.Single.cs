namespace Mirevo.Client.Framework;

public static partial class LinkNodeExtension
{
    public static void LinkAfterS<T>(this T node, T? afterWitch) where T : SingleLinkNode<T>
    {
        if (afterWitch == null)
            return;
        node.Next = afterWitch.Next;
        afterWitch.Next = node;
    }

    public static void AddToListS<T>(this T node, ref T? list) where T : SingleLinkNode<T>
    {
        node.Next = list;
        list = node;
    }

    /// <summary>The node must be in the list. It keeps its own link, so a loop can continue from it.</summary>
    /// <returns>The node that followed.</returns>
    public static T? RemoveFromListS<T>(this T node, ref T? list) where T : SingleLinkNode<T>
    {
        ref var link = ref list;
        while (!ReferenceEquals(link, node))
            link = ref link!.Next;
        return link = node.Next;
    }

    public static void ForEachS<T>(this T? node, Action<T> action) where T : SingleLinkNode<T>
    {
        for (; node != null; node = node.Next)
            action(node);
    }

    public static T? FindFirstS<T>(this T? node, Predicate<T> predicate) where T : SingleLinkNode<T>
    {
        while (node != null && !predicate(node))
            node = node.Next;
        return node;
    }
}
