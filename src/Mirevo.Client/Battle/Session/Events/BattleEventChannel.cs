namespace Mirevo.Client.Battle;

/// <summary>One kind of event, told to its handlers at once and in the order in which they came.</summary>
sealed class BattleEventChannel<T> where T : struct
{
    readonly LinkedList<Registration> _handlers = new();
    readonly List<Registration> _leaving = [];

    /// <summary>How many events are being told, one inside the other.</summary>
    int _depth;

    /// <returns>The handler's registration, which ends it.</returns>
    public Registration Add(IEventHandler<T> handler)
    {
        var registration = ObjectPool<Registration>.DefaultAlloc();
        (registration.Channel, registration.Handler) = (this, handler);
        _handlers.AddLast(registration.Link);
        return registration;
    }

    /// <summary>Whoever leaves meanwhile still hears of it.</summary>
    public void Dispatch(ref T eventData)
    {
        _depth++;
        for (var link = _handlers.First; link is not null; link = link.Next)
        {
            try
            {
                link.Value.Handler?.OnProcess(ref eventData);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, typeof(T).Name);
            }
        }
        if (--_depth > 0)
            return;
        foreach (var registration in _leaving)
            Free(registration);
        _leaving.Clear();
    }

    public void Clear()
    {
        while (_handlers.First is { } link)
            Free(link.Value);
    }

    void Remove(Registration registration)
    {
        if (_depth > 0)
            _leaving.Add(registration);
        else
            Free(registration);
    }

    /// <summary>Does nothing the second time.</summary>
    void Free(Registration registration)
    {
        if (registration.Link.List != _handlers)
            return;
        _handlers.Remove(registration.Link);
        (registration.Channel, registration.Handler) = (null, null);
        ObjectPool<Registration>.DefaultRecycle(registration);
    }

    /// <summary>Pooled, with its link.</summary>
    public sealed class Registration
    {
        public readonly LinkedListNode<Registration> Link;
        public BattleEventChannel<T>? Channel;
        public IEventHandler<T>? Handler;

        public Registration() => Link = new(this);

        public void End() => Channel?.Remove(this);
    }
}
