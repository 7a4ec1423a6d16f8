namespace Mirevo.Client.Framework;

/// <summary>A state with a single instance, which is created by its state machine and never by <see cref="Instance"/>.</summary>
public abstract class SingletonFsmState<T> : FsmState<T> where T : SingletonFsmState<T>, new()
{
    static readonly Action end = DestroyInstance;
    static T? _instance;

    /// <summary>Null until the state machine has been created.</summary>
    public static T Instance => _instance!;

    public static bool HasInstance => _instance != null;

    public static bool IsInstanceActive => _instance is { Active: true };

    public static T CreateInstance()
    {
        if (_instance == null)
        {
            _instance = new T();
            Singletons.Add(end);
            _instance.Initialize();
        }
        return _instance;
    }

    public static void DestroyInstance()
    {
        if (_instance == null)
            return;
        _instance.Uninitialize();
        _instance = null;
        Singletons.Remove(end);
    }

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }
}
