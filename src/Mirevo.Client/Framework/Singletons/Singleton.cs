namespace Mirevo.Client.Framework;

/// <summary>
/// Base of managers that are plain objects. <see cref="Instance"/> is set before <see cref="Initialize"/> and cleared after
/// <see cref="Uninitialize"/>, so both can use it.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly SingletonSlot<T> _slot = new(static () => CreateInstance(), DestroyInstance);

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
        instance.Uninitialize();
        _slot.Clear();
    }

    public static implicit operator bool(Singleton<T>? singleton) => singleton is not null;

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }
}
