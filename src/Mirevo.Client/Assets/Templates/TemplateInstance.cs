namespace Mirevo.Client.Assets;

/// <summary>
/// Base of the components of objects that are made from templates. It keeps the template loaded for as long as it lives.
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

    /// <summary>For the set-up of derived classes.</summary>
    public virtual void OnTemplateWake() { }

    /// <summary>For the teardown of derived classes.</summary>
    public virtual void OnTemplateDestroy() { }

    protected virtual void BeforeTemplateWake() { }

    protected virtual void AfterTemplateWake() { }

    protected virtual void BeforeTemplateDestroy() { }

    protected virtual void AfterTemplateDestroy() { }

    protected sealed override void HookWake()
    {
        BeforeTemplateWake();
        if (IsDestroyed)
            return; // there is one already
        OnTemplateWake();
        AfterTemplateWake();
    }

    protected sealed override void HookDestroy()
    {
        BeforeTemplateDestroy();
        OnTemplateDestroy();
        AfterTemplateDestroy();
    }

    /// <summary>Also for objects that never woke.</summary>
    protected override void HookFreed() => ResHandle = null;

    /// <param name="usePool">It came from a pool and goes back there.</param>
    public void Destroy(bool usePool)
    {
        if (usePool)
            SceneObjectPoolMgr.Recycle(Node);
        else
            Utility.SafeDestroy(Node);
    }

    /// <summary>
    /// A new object from a template, or one from its pool. The component is added when the template lacks it. Its hooks of waking run
    /// before it is placed.
    /// </summary>
    /// <returns>Null when there is no such template, which is logged.</returns>
    public static TemplateInstance? Create(Type t, string? resKey, bool useBundle, Node? parent, bool usePool, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        if (usePool)
            return On(SceneObjectPoolMgr.Alloc(resKey, parent, pos, scale, rot), t, null);
        if (FindTemplate(resKey, useBundle, out var handle) is not { } template)
        {
            if (handle is not { Asset: null } || !EngineResLoader.IsPackaged(resKey)) // a damaged file is in the log already
                Log.Error("resKey not exsist: " + resKey);
            return null;
        }
        var node = template.Copy(parent);
        (node.LocalPosition, node.LocalScale, node.LocalRotation) = (pos, scale, rot);
        return On(node, t, handle);
    }

    public static T? Create<T>(string? resKey, bool useBundle, Node? parent, Vector3 pos, Vector3 scale, Quaternion rot, bool usePool)
        where T : TemplateInstance => Create(typeof(T), resKey, useBundle, parent, usePool, pos, scale, rot) as T;

    /// <summary>Only from a template that is in use already; placed as the template is.</summary>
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
            return null; // or there is one already
        instance.ResHandle = handle;
        return instance;
    }

    static Node? FindTemplate(string? resKey, bool useBundle, out EngineResHandle? handle)
    {
        handle = useBundle && EngineResLoader.IsPackaged(resKey) ? EngineResLoader.GetOrLoadResHandle(resKey, sync: true) : null;
        return useBundle ? handle?.Asset as Node : BuiltInContent.Load<Node>(resKey ?? "");
    }
}
