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
        EngineResHandle? handle = null;
        var node = usePool ? SceneObjectPoolMgr.Alloc(resKey, parent) : Copy(resKey, parent, out handle);
        if (node == null)
            return null;
        (node.LocalPosition, node.LocalScale, node.LocalRotation) = (pos, scale, rot);
        var instance = (node.Get(t) ?? node.Add(t)) as TemplateInstance;
        if (instance is not null)
            instance.ResHandle = handle;
        return instance;
    }

    public static T? Create<T>(string? resKey, bool useBundle, Node? parent, Vector3 pos, Vector3 scale, Quaternion rot, bool usePool)
        where T : TemplateInstance => Create(typeof(T), resKey, useBundle, parent, usePool, pos, scale, rot) as T;

    static Node? Copy(string? resKey, Node? parent, out EngineResHandle? handle)
    {
        handle = string.IsNullOrEmpty(resKey) ? null : EngineResLoader.GetOrLoadResHandle(resKey, sync: true);
        if (handle?.Asset is Node template)
            return template.Copy(parent);
        Log.Error("resKey not exsist: " + resKey);
        return null;
    }
}
