namespace Mirevo.Client.Framework;

/// <summary>
/// Base of managers that are plain objects. What they begin in <see cref="Initialize"/> with <see cref="When"/>, <see cref="Hear"/>,
/// <see cref="Repeat"/> or <see cref="AtEnd"/> ends by itself. <see cref="Instance"/> is set before that and cleared after <see cref="Uninitialize"/>.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly SingletonSlot<T> _slot = new(static () => CreateInstance(), DestroyInstance);
    Ends _ends;

    /// <summary>Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>.</summary>
    public static T Instance => _slot.Value ?? _slot.Create();

    public static bool HasInstance => _slot.Value != null;

    public static T CreateInstance()
    {
        if (_slot.Value == null)
        {
            _slot.Fill(new T());
            _slot.Value!.Initialize();
        }
        return _slot.Value!;
    }

    public static void DestroyInstance()
    {
        if (_slot.Value is not { } instance)
            return;
        instance._ends.Run();
        instance.Uninitialize();
        _slot.Clear();
    }

    public static implicit operator bool(Singleton<T>? singleton) => singleton is not null;

    public virtual void Initialize() { }

    /// <summary>For what is more than the end of what has begun. Comes after that.</summary>
    public virtual void Uninitialize() { }

    /// <summary>Calls <paramref name="listener"/> at each <paramref name="signal"/>, until the manager ends.</summary>
    protected void When<TListener>(SignalBase<TListener> signal, TListener listener) where TListener : Delegate =>
        AtEnd(signal.Begin(listener));

    /// <summary>Has every method of this class with a <c>[CsTcpMsgCallback]</c> called for its messages, until the manager ends.</summary>
    protected void Hear(IMsgSource link) => AtEnd(link.RegisterMsgCallback(this));

    /// <summary>Runs <paramref name="action"/> again and again, until the manager ends.</summary>
    /// <param name="first">Seconds of the game until the first run.</param>
    /// <param name="interval">Seconds between two runs; 0 for every frame.</param>
    protected void Repeat(Action action, float first = 0, float interval = 0)
    {
        var scheduler = Scheduler.Instance;
        scheduler.AddLoopTask(action, -1, interval, first);
        AtEnd(() => scheduler.RemoveTask(action));
    }

    /// <summary>Ends what begins now together with the manager.</summary>
    protected void AtEnd(Action end) => _ends.Add(end);
}
