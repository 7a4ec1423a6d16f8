namespace Mirevo.Client.Framework;

/// <summary>
/// Base of the managers that are plain objects. The slot is filled before <see cref="Initialize"/> and emptied after
/// <see cref="Uninitialize"/>, so both may read <see cref="Instance"/>.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static T? _instance;

    /// <summary>Null when the class is not marked for automatic creation and nobody has created it.</summary>
    public static T Instance => _instance ?? (AutoCreate ? CreateInstance() : null!);

    public static bool HasInstance => _instance != null;

    public static T CreateInstance()
    {
        if (_instance == null)
        {
            _instance = new T();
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
    }

    public static implicit operator bool(Singleton<T>? singleton) => singleton is not null;

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }
}
