namespace Mirevo.Client.Framework.Events;

/// <summary>
/// Tells handlers once per frame what was put into the queues since. The numbers of the types are up to those who use them.
/// </summary>
public sealed class EventSystem : EntitySystem
{
    /// <summary>In the order of their first use. Handlers may add more.</summary>
    readonly OrderedDictionary<int, EventQueue> _eventMaps = [];
    readonly Dictionary<int, List<IEventHandler>> _handlerDataMaps = [];

    public void RegisterEventType(int type, IEventHandler handler)
    {
        if (!_handlerDataMaps.TryGetValue(type, out var handlers))
            _handlerDataMaps[type] = handlers = [];
        handlers.Add(handler);
    }

    public void UnRegisterEventType(int type, IEventHandler handler)
    {
        if (_handlerDataMaps.TryGetValue(type, out var handlers))
            handlers.Remove(handler);
    }

    /// <summary>Ends all handlers of a type.</summary>
    public void UnRegisterEventType(int type) => _handlerDataMaps.Remove(type);

    /// <summary>Put events in here. A type always has the same kind of event.</summary>
    public RawQueue<T> GetEventQueue<T>(int type) where T : struct, IEvent
    {
        if (!_eventMaps.TryGetValue(type, out var queue))
            _eventMaps[type] = queue = new EventQueue<T>();
        return ((EventQueue<T>)queue).eventQueues;
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < _eventMaps.Count; i++)
        {
            var (type, queue) = _eventMaps.GetAt(i);
            if (_handlerDataMaps.TryGetValue(type, out var handlers))
                queue.Run(handlers);
            else
                queue.Clear();
        }
    }

    protected override void OnDestroy()
    {
        foreach (var queue in _eventMaps.Values)
            queue.Dispose();
        _eventMaps.Clear();
    }
}
