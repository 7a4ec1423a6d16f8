namespace Mirevo.Client.Battle.Events;

/// <summary>
/// Tells handlers once per frame what was put into the queues since. The numbers of the types are up to those who use them. Changes in a
/// match go through <see cref="BattleEventQueue"/>, which tells at once.
/// </summary>
public sealed class EventSystem : EntitySystem
{
    readonly Dictionary<int, EventQueue> _eventMaps = [];
    readonly Dictionary<int, List<IEventHandler>> _handlerDataMaps = [];

    public void RegisterEventType(int type, IEventHandler handler) => CommonHelper.PushItemToMap(_handlerDataMaps, type, handler);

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
        foreach (var (type, queue) in _eventMaps)
        {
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
