namespace Mirevo.Client.UI;

public partial class InputListenerManager
{
    /// <summary>In the order they were added. For each object, the first match wins.</summary>
    readonly List<Target<Type>> _types = [];

    readonly Dictionary<Node, Target<Node>> _objects = [];

    /// <summary>These are only notified when a finger is over them. They never get presses.</summary>
    readonly Dictionary<Node, InputListener> _selected = [];

    /// <summary>The ones being notified right now. They may unregister during that.</summary>
    readonly List<KeyValuePair<Node, InputListener>> _told = [];

    /// <summary>Objects that <see cref="GetSelectObject(Type[])"/> ignores.</summary>
    readonly List<Node> _ignoreList = [];

    bool _hasNewObjects;

    /// <summary>For all objects that have the component.</summary>
    /// <returns>What ends it, for <c>AtEnd</c>.</returns>
    public static Action RegisterInputEvent(Type component, InputCallback callback, PriorityType priority)
    {
        Register(component, new InputListener(callback), priority);
        return () => UnInputRegister(component);
    }

    /// <summary>Ends with the object.</summary>
    public static void RegisterInputEvent(Node node, InputCallback callback, PriorityType priority)
    {
        Instance._objects[node] = new Target<Node>(node, new InputListener(callback)) { Priority = priority };
        Instance._hasNewObjects = true;
    }

    public static void InputEventChangePriority(Node node, PriorityType priority)
    {
        if (HasInstance && Instance._objects.TryGetValue(node, out var target))
            target.Priority = priority;
    }

    /// <summary>Allows several listeners for the same component. They all use the priority of the first one.</summary>
    public static void RegisterInputMultiEvent(Type component, InputCallback callback, PriorityType priority)
    {
        if (Instance.Find(component) is not { } known)
            Register(component, new MultiInputListener { MultiCallback = { callback } }, priority);
        else if (known.Listener is MultiInputListener several)
            several.MultiCallback.Add(callback);
    }

    public static void UnInputMultiEvent(Type component, InputCallback callback)
    {
        if (!HasInstance || Instance.Find(component) is not { } known)
            return;
        if (known.Listener is not MultiInputListener several)
        {
            Log.Error("UnInputMultiEvent Error Type=" + component.Name);
            return;
        }
        several.MultiCallback.Remove(callback);
        if (several.MultiCallback.Count == 0)
            Instance._types.Remove(known);
    }

    /// <summary>Notifies when a finger enters or leaves a control.</summary>
    public static void RegisterSelectEvent(Node node, InputCallback callback)
    {
        Instance._selected[node] = new InputListener(callback);
        Instance._hasNewObjects = true;
    }

    public static void UnInputRegister(Type component)
    {
        if (HasInstance && Instance.Find(component) is { } known)
            Instance._types.Remove(known);
    }

    public static void UnInputRegister(Node node)
    {
        if (HasInstance)
            Instance._objects.Remove(node);
    }

    public static void UnSelectRegister(Node node)
    {
        if (HasInstance)
            Instance._selected.Remove(node);
    }

    /// <summary>Called for every press, no matter who gets it.</summary>
    public static void RegisterTouchDownEvent(Action? callback) => AddOnce(Instance.TouchDownEvents, callback);

    public static void RegisterTouchUpEvent(Action? callback) => AddOnce(Instance.TouchUpEvents, callback);

    public static void UnRegisterTouchDownEvent(Action callback)
    {
        if (HasInstance)
            Instance.TouchDownEvents.Remove(callback);
    }

    public static void UnRegisterTouchUpEvent(Action callback)
    {
        if (HasInstance)
            Instance.TouchUpEvents.Remove(callback);
    }

    /// <summary>Until <see cref="UnRegisterIgnoreObject"/> has been called the same number of times.</summary>
    public static void RegisterIgnoreObject(Node? node)
    {
        if (node != null)
            Instance._ignoreList.Add(node);
    }

    public static void UnRegisterIgnoreObject(Node node)
    {
        if (HasInstance)
            Instance._ignoreList.Remove(node);
    }

    /// <summary>Whether the object has a listener of its own.</summary>
    public bool Hears(Node node) => _objects.ContainsKey(node);

    static void Register(Type component, InputListener listener, PriorityType priority)
    {
        UnInputRegister(component);
        Instance._types.Add(new Target<Type>(component, listener) { Priority = priority });
    }

    static void AddOnce(Signal callbacks, Action? callback)
    {
        if (callback is not null && !callbacks.IsHeardBy(callback))
            callbacks.Add(callback);
    }

    Target<Type>? Find(Type component)
    {
        foreach (var target in _types)
            if (target.Key == component)
                return target;
        return null;
    }

    /// <summary>Notifies the listener that has the press.</summary>
    void Tell(Action<InputListener> happened)
    {
        if (CurSelectObject != null && _objects.TryGetValue(CurSelectObject, out var target))
            Guard(target.Listener, happened);
        if (CurSelectObject != null && CurSelectObjectType is { } type && Find(type) is { } byType)
            Guard(byType.Listener, happened);
    }

    void TellSelected(bool isPressed)
    {
        if (_selected.Count == 0)
            return;
        var top = isPressed && GetCurSelectUIList() is [var hit, ..] ? hit.Node : null;
        _told.Clear();
        _told.AddRange(_selected);
        foreach (var (node, listener) in _told)
            if (node != null)
                Guard(listener,
                    ReferenceEquals(node, top) ? static listener => listener.OnPointEnter() : static listener => listener.OnPointExit());
    }

    void ForgetDestroyed()
    {
        _hasNewObjects = false;
        foreach (var node in _objects.Keys)
            if (node.IsDestroyed)
                _objects.Remove(node);
        foreach (var node in _selected.Keys)
            if (node.IsDestroyed)
                _selected.Remove(node);
    }

    static void Guard(InputListener listener, Action<InputListener> happened)
    {
        try
        {
            happened(listener);
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
    }

    sealed record Target<TKey>(TKey Key, InputListener Listener)
    {
        public PriorityType Priority { get; set; }
    }
}
