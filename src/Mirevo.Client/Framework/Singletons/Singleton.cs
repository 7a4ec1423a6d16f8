namespace Mirevo.Client.Framework;

/// <summary>
/// Base of managers that are plain objects. <see cref="Instance"/> is set before <see cref="Initialize"/> and cleared after
/// <see cref="Uninitialize"/>, so both can use it.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static readonly Action end = DestroyInstance;
    static T? _instance;

    /// <summary>Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>.</summary>
    public static T Instance => _instance ?? (AutoCreate ? CreateInstance() : null!);

    public static bool HasInstance => _instance != null;

    public static T CreateInstance()
    {
        if (_instance == null)
        {
            _instance = new T();
            Singletons.Add(end);
            _instance.Initialize();
        }
        return _instance!;
    }

    public static void DestroyInstance()
    {
        if (_instance == null)
            return;
        _instance.Uninitialize();
        _instance = null;
        Singletons.Remove(end);
    }

    public static implicit operator bool(Singleton<T>? singleton) => singleton is not null;

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }
}
