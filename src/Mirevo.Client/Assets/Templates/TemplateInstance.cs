namespace Mirevo.Client.Assets;

/// <summary>
/// Base of components on objects created from templates. Keeps the template loaded as long as it exists.
/// </summary>
public abstract class TemplateInstance : Component
{
    EngineResHandle? _resHandle;

    public EngineResHandle? ResHandle
    {
        get => _resHandle;
        set
        {
            if (ReferenceEquals(_resHandle, value))
                return;
            _resHandle?.DecRef();
            _resHandle = value;
            _resHandle?.IncRef();
        }
    }

    /// <summary>Override to set up a derived class.</summary>
    public virtual void OnTemplateWake() { }

    /// <summary>Override to clean up a derived class.</summary>
    public virtual void OnTemplateDestroy() { }

    protected virtual void BeforeTemplateWake() { }

    protected virtual void AfterTemplateWake() { }

    protected virtual void BeforeTemplateDestroy() { }

    protected virtual void AfterTemplateDestroy() { }

    protected sealed override void HookWake()
    {
        BeforeTemplateWake();
        if (IsDestroyed)
            return; // another instance exists
        OnTemplateWake();
        AfterTemplateWake();
    }

    protected sealed override void HookDestroy()
    {
        BeforeTemplateDestroy();
        OnTemplateDestroy();
        AfterTemplateDestroy();
    }

    /// <summary>Also runs for objects that were never active.</summary>
    protected override void HookFreed() => ResHandle = null;

    /// <param name="usePool">Returns it to its pool.</param>
    public void Destroy(bool usePool)
    {
        if (usePool)
            SceneObjectPoolMgr.Recycle(Node);
        else
            Utility.SafeDestroy(Node);
    }

    /// <summary>
    /// Creates an object from a template, or takes one from its pool. Adds the component if the template lacks it. The wake hooks run
    /// before it is positioned.
    /// </summary>
    /// <returns>Null if the template doesn't exist, which is logged.</returns>
    public static TemplateInstance? Create(Type t, string? resKey, bool useBundle, Node? parent, bool usePool, Vector3 pos,
        Vector3 scale, Quaternion rot)
    {
        if (usePool)
            return On(SceneObjectPoolMgr.Alloc(resKey, parent, pos, scale, rot), t, null);
        if (FindTemplate(resKey, useBundle, out var handle) is not { } template)
        {
            if (handle is not { Asset: null } || !EngineResLoader.IsPackaged(resKey)) // a damaged file has already been logged
                Log.Error("resKey not exsist: " + resKey);
            return null;
        }
        var node = template.Copy(parent);
        (node.LocalPosition, node.LocalScale, node.LocalRotation) = (pos, scale, rot);
        return On(node, t, handle);
    }

    public static T? Create<T>(string? resKey, bool useBundle, Node? parent, Vector3 pos, Vector3 scale, Quaternion rot, bool usePool)
        where T : TemplateInstance => Create(typeof(T), resKey, useBundle, parent, usePool, pos, scale, rot) as T;

    /// <summary>Works only if the template is already loaded. Keeps the template's position.</summary>
    public static T? Create<T>(string? resKey, bool useBundle, bool usePool) where T : TemplateInstance
    {
        if (usePool)
            return On(SceneObjectPoolMgr.Alloc(resKey), typeof(T), null) as T;
        var handle = useBundle ? EngineResLoader.GetResHandle(resKey) : null;
        var template = useBundle ? handle?.Asset as Node : FindTemplate(resKey, false, out _);
        return On(template?.Copy(), typeof(T), handle) as T;
    }

    static TemplateInstance? On(Node? node, Type t, EngineResHandle? handle)
    {
        if ((node?.Get(t) ?? node?.Add(t)) is not TemplateInstance { IsDestroyed: false } instance)
            return null; // or another instance exists
        instance.ResHandle = handle;
        return instance;
    }

    static Node? FindTemplate(string? resKey, bool useBundle, out EngineResHandle? handle)
    {
        handle = useBundle && EngineResLoader.IsPackaged(resKey) ? EngineResLoader.GetOrLoadResHandle(resKey, sync: true) : null;
        return useBundle ? handle?.Asset as Node : BuiltInContent.Load<Node>(resKey ?? "");
    }
}
