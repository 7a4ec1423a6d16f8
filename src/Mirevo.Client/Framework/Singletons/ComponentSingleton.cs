namespace Mirevo.Client.Framework;

/// <summary>
/// Base of the managers that need frames, routines or scene objects: a component on a node of its own, named after the class,
/// under "Boot". A second component of the class ends at once.
/// </summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static T? _instance;

    /// <summary>Null when the class is not marked for automatic creation and none is alive.</summary>
    public static T Instance
    {
        get
        {
            if (AutoCreate && !HasInstance)
                CreateInstance();
            return _instance!;
        }
    }

    /// <summary>A component that the engine has destroyed counts as absent.</summary>
    public static bool HasInstance => _instance != null;

    public static void CreateInstance() => CreateInstance(typeof(T));

    /// <param name="tp">A class derived from <typeparamref name="T"/>.</param>
    public static void CreateInstance(Type tp)
    {
        if (!HasInstance)
            new Node(tp.Name, Scenes.Find("Boot")).Add(tp);
    }

    /// <summary>Destroys the whole node at once.</summary>
    public static void DestroyInstance()
    {
        if (_instance != null)
            _instance.Node.DestroyNow();
    }

    public virtual void Initialize() { }

    public virtual void Uninitialize() { }

    protected override void HookWake()
    {
        if (HasInstance)
        {
            this.DestroyNow();
            return;
        }
        _instance = (T)this;
        Initialize();
    }

    protected override void HookDestroy()
    {
        if (!ReferenceEquals(_instance, this))
            return;
        Uninitialize();
        _instance = null;
    }
}
