namespace Mirevo.Client.Framework;

/// <summary>
/// Base of managers that need updates, routines or scene objects: a component on its own node, named after the class and placed
/// under "Boot". A second instance destroys itself.
/// </summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    static readonly SingletonSlot<T> _slot = new(CreateInstance, DestroyInstance);

    /// <summary>Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>.</summary>
    public static T Instance => HasInstance ? _slot.Value! : _slot.Create();

    /// <summary>False once the engine has destroyed the component.</summary>
    public static bool HasInstance => _slot.Value != null;

    public static void CreateInstance() => CreateInstance(typeof(T));

    /// <param name="tp">A class derived from <typeparamref name="T"/>.</param>
    public static void CreateInstance(Type tp)
    {
        if (!HasInstance)
            new Node(tp.Name, Scenes.Find("Boot")).Add(tp);
    }

    /// <summary>Destroys the whole node immediately.</summary>
    public static void DestroyInstance()
    {
        if (HasInstance)
            _slot.Value!.Node.DestroyNow();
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
        _slot.Fill((T)this);
        Initialize();
    }

    protected override void HookDestroy()
    {
        if (!ReferenceEquals(_slot.Value, this))
            return;
        Uninitialize();
        _slot.Clear();
    }
}
