/*
 * Keeps the handlers of each channel in a linked list and calls them in the order of Add. A
 * registration is a pooled node that carries its own list link, so ending it needs no search.
 * Remove frees the node at once, or, while an event of that type is being raised on any channel,
 * parks it in s_delayDelete until the outermost Dispatch has finished.
 */
namespace Mirevo.Client.Battle;

public sealed partial class BattleEventQueue
{
    /// <summary>While such an event is being raised, the handler still gets it.</summary>
    /// <param name="nodeData">What the handler's Add has returned, or null.</param>
    public static void Remove<T>(object? nodeData) where T : struct
    {
        if (nodeData is null)
            return;
        if (nodeData is not EventHandlerNode<T> node)
            Log.Error($"{typeof(T).Name}传入类型不匹配{nodeData}");
        else if (EventHandlerNode<T>.s_isItering > 0)
            EventHandlerNode<T>.s_delayDelete.Add(node);
        else
            node.Free();
    }

    static object Add<T>(LinkedList<EventHandlerNode<T>> channel, IEventHandler<T> handler) where T : struct
    {
        var node = ObjectPool<EventHandlerNode<T>>.DefaultAlloc();
        node.handler = handler;
        channel.AddLast(node.nodeData);
        return node;
    }

    static void Dispatch<T>(LinkedList<EventHandlerNode<T>> channel, ref T eventData) where T : struct
    {
        EventHandlerNode<T>.s_isItering++;
        // Next is read only after the handler returns, so a handler added meanwhile is still
        // called in this pass. This is also why Remove has to wait: a link taken out of its list
        // has no Next, and the loop would end early.
        for (var link = channel.First; link is not null; link = link.Next)
        {
            try
            {
                link.Value.handler?.OnProcess(ref eventData);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, typeof(T).Name);
            }
        }
        // With one event raised inside another the counter goes 2, 1, 0; at 1 the outer loop still
        // stands on a link, so nothing may be freed yet.
        if (--EventHandlerNode<T>.s_isItering == 0)
            EventHandlerNode<T>.DelayDelete();
    }

    static void ClearAll<T>(LinkedList<EventHandlerNode<T>> channel) where T : struct
    {
        while (channel.First is { } link)
            link.Value.Free();
    }

    /// <summary>One registration. Pooled, with its link.</summary>
    sealed class EventHandlerNode<T> where T : struct
    {
        /// <summary>How many events of this type are being raised, one inside the other.</summary>
        public static int s_isItering;
        public static readonly List<EventHandlerNode<T>> s_delayDelete = [];

        public readonly LinkedListNode<EventHandlerNode<T>> nodeData;
        public IEventHandler<T>? handler;

        public EventHandlerNode() => nodeData = new(this);

        public static void DelayDelete()
        {
            foreach (var node in s_delayDelete)
                node.Free();
            s_delayDelete.Clear();
        }

        /// <summary>Does nothing the second time.</summary>
        public void Free()
        {
            // A node removed twice during one raise waits in s_delayDelete twice. Its link has no
            // list after the first time, which keeps it from entering the pool twice.
            if (nodeData.List is not { } channel)
                return;
            channel.Remove(nodeData);
            handler = null;
            ObjectPool<EventHandlerNode<T>>.DefaultRecycle(this);
        }
    }
}
