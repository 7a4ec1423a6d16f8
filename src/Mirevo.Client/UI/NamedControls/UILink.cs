namespace Mirevo.Client.UI;

/// <summary>
/// Finds the controls of a window, row or panel by the names in its template. Rows and panels with their own code
/// derive from it.
/// </summary>
public partial class UILink : Component
{
    /// <summary>If two links have the same name, the later one is used.</summary>
    [Authored] protected Link[] links = [];

    Dictionary<string, Node>? _name2go;
    bool _inited, _initialized;

    public RectNode? rectTransform => Node as RectNode;

    public bool IsInitialized() => _initialized;

    /// <summary>Runs <see cref="Initialize"/> once. If it fails, the next call tries again.</summary>
    public void DoInitIfDont()
    {
        if (_initialized)
            return;
        TryInit();
        Initialize();
        _initialized = true;
    }

    /// <summary>Resolves the links once.</summary>
    public void TryInit()
    {
        if (_inited)
            return;
        _inited = true;
        if (links is not { Length: > 0 })
            return;
        _name2go = [];
        foreach (var link in links)
            if (link.gamobject != null)
                _name2go[string.IsNullOrEmpty(link.name) ? link.gamobject.Name : link.name] = link.gamobject;
    }

    public virtual void Initialize() { }

    public Node? Get(string name)
    {
        TryInit();
        return _name2go?.GetValueOrDefault(name) is { IsDestroyed: false } node ? node : null;
    }

    /// <param name="component">Class name of the component.</param>
    public Component? Get(string name, string component) => Get(name)?.Components.FirstOrDefault(found => Is(found.GetType(), component));

    /// <summary>For names that are made at run time. Other controls are fields, which the template fills.</summary>
    /// <exception cref="InvalidOperationException">The template has no such control, or it is of another type.</exception>
    public T Get<T>(string name) where T : Component => Get(name)?.Get<T>() ?? throw new InvalidOperationException(
        $"'{Node.Name}' of the window '{WindowName}' has no {typeof(T).Name} with the id '{name}'. Add it to the template, or correct the name.");

    /// <summary>Finds and initialises a row or panel inside this one. Null if that fails, which is logged.</summary>
    public T? GetComponent<T>(string obj_name) where T : UILink
    {
        try
        {
            var found = Get(obj_name)?.Get<T>();
            found?.DoInitIfDont();
            return found;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"'{obj_name}' as {typeof(T).Name}");
            return null;
        }
    }

    /// <summary>Creates an active, initialised copy of this row.</summary>
    /// <param name="transParent">Defaults to the parent of this one.</param>
    public UILink? Clone(Node? transParent = null)
    {
        var parent = transParent == null ? Node.Parent : transParent;
        var copy = Node.Copy(parent);
        copy.Name = Node.Name;
        if (parent != null)
        {
            (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
            copy.Layer = parent.Layer;
        }
        copy.SetActive(true);
        var link = (copy.Get(GetType()) ?? copy.Add(GetType())) as UILink;
        link?.DoInitIfDont();
        return link;
    }

    protected override void HookWake() => DoInitIfDont();

    string WindowName
    {
        get
        {
            var node = Node;
            while (node.Parent is { } above && !node.Components.Any(static component => component is IUIMenu))
                node = above;
            return node.Name;
        }
    }

    static bool Is(Type? type, string name) => type is not null && (type.Name == name || Is(type.BaseType, name));
}
