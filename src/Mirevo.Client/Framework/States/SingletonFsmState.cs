namespace Mirevo.Client.Framework;

/// <summary>A state with a single instance, which is created by its state machine and never by <see cref="Instance"/>.</summary>
public abstract class SingletonFsmState<T> : FsmState<T> where T : SingletonFsmState<T>, new()
{
    static readonly SingletonSlot<T> _slot = new(static () => CreateInstance(), DestroyInstance);

    /// <summary>Null until the state machine has been created.</summary>
    public static T Instance => _slot.Value!;

    public static bool HasInstance => _slot.Value != null;

    public static bool IsInstanceActive => _slot.Value is { Active: true };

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
        instance.Uninitialize();
        _slot.Clear();
    }

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }
}
