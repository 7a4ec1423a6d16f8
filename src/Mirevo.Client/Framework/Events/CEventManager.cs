namespace Mirevo.Client.Framework;

/// <summary>
/// Typed event bus of the lobby. Handlers are called in the order of their slots. What an object registers is remembered for its
/// class, one handler per event type, so that one call removes it all.
/// </summary>
public partial class CEventManager : Singleton<CEventManager>, IPlayerData
{
    [Order(4)]
    void IPlayerData.Logout() => Logout();

    static readonly Dictionary<Type, Dictionary<Type, IHandler>> _regEventHandlers = [];

    readonly Dictionary<Type, HandlerGroup> _event_handlers = [];

    public delegate void OnEventRecv<T>(object? sender, T e) where T : IEvent;

    public static void RegEventHandler<T>(object registerObject, OnEventRecv<T> recv) where T : IEvent
    {
        var bus = Instance;
        if (!_regEventHandlers.TryGetValue(registerObject.GetType(), out var record))
            _regEventHandlers[registerObject.GetType()] = record = [];
        record.TryAdd(typeof(T), bus.RegEventHandler(recv));
    }

    /// <summary>Removes the handlers that objects of this class registered first for each event type.</summary>
    public static void UnregEventHandler(object registerObject)
    {
        if (!_regEventHandlers.Remove(registerObject.GetType(), out var record))
            return;
        foreach (var (type, handler) in record)
            Instance.UnregEventHandler(type, handler);
    }

    /// <summary>Calls the handlers of exactly this event type. If one throws, the others aren't called.</summary>
    public static void FireEvent<T>(object? sender, T e) where T : IEvent
    {
        var type = typeof(T).IsValueType ? typeof(T) : e.GetType(); // GetType would box a value
        if (HasInstance && Instance._event_handlers.TryGetValue(type, out var group))
            group.CallHandler(sender, e);
    }

    public IHandler RegEventHandler<T>(OnEventRecv<T> recv) where T : IEvent
    {
        if (!_event_handlers.TryGetValue(typeof(T), out var group))
            _event_handlers[typeof(T)] = group = new HandlerGroup(typeof(T));
        return group.Create(recv);
    }

    public void UnregEventHandler(Type type, IHandler h)
    {
        if (_event_handlers.TryGetValue(type, out var group))
            group.Remove(h);
    }

    /// <summary>Forgets who registered which handler. The handlers stay, because some managers continue after a logout.</summary>
    public void Logout() => _regEventHandlers.Clear();

    public override void Uninitialize() => Logout();
}
