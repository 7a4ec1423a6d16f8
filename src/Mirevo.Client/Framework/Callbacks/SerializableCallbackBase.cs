namespace Mirevo.Client.Framework;

/// <summary>
/// A method call stored as data: a target or type, a method name, and either stored arguments or those of the caller. The method is
/// looked up on the first call and cached until the data changes.
/// </summary>
[Authored]
public abstract class SerializableCallbackBase
{
    const int MaxArgs = 4;

    [Authored] protected EngineObject? _target;
    [Authored] protected string? _typeName;
    [Authored] protected string? _methodName;
    [Authored] protected Arg[] _args = [];
    [Authored] protected bool _dynamic;

    object?[]? _values;
    Type[]? _argTypes;

    /// <summary>The cached method, with the parameters of the caller or of the stored arguments.</summary>
    Delegate? _bound;
    bool _isBound;

    /// <summary>Full name of the type that declares a static method.</summary>
    public string? typeName { get => _typeName; set => Change(ref _typeName, value); }

    public EngineObject? target { get => _target; set => Change(ref _target, value); }

    /// <summary>Nothing is called without a name.</summary>
    public string? methodName { get => _methodName; set => Change(ref _methodName, value); }

    /// <summary>Passes the caller's arguments instead of the stored ones.</summary>
    public bool dynamic { get => _dynamic; set => Change(ref _dynamic, value); }

    public object?[] Args => _values ??= Array.ConvertAll(_args, arg => arg.GetValue());

    public Type[] ArgTypes => _argTypes ??= Array.ConvertAll(_args, arg => Arg.RealType(arg.argType)
        ?? throw new ArgumentException($"An argument of {_methodName} has no type."));

    public void SetMethod(string? typeName, EngineObject? target, string? methodName, bool dynamic, params Arg[] args)
    {
        (_typeName, _target, _methodName, _dynamic, _args) = (typeName, target, methodName, dynamic, args);
        ClearCache();
    }

    public virtual void ClearCache()
    {
        (_values, _argTypes, _bound) = (null, null, null);
        _isBound = false;
    }

    /// <summary>Finds the method.</summary>
    /// <exception cref="ArgumentException">There is no method with this name and these parameter types.</exception>
    public void Cache()
    {
        _bound = Find();
        _isBound = true;
    }

    /// <summary>Delegate type for the given parameters.</summary>
    protected abstract Type Shape(Type[] parameters);

    /// <summary>Types of the caller's arguments.</summary>
    protected abstract Type[] Parameters { get; }

    /// <summary>Null if there is nothing to call.</summary>
    private protected Delegate? Bound
    {
        get
        {
            if (!_isBound)
                Cache();
            return _bound;
        }
    }

    /// <summary>Whether static methods are allowed.</summary>
    private protected virtual bool AllowsStatic => true;

    Delegate? Find()
    {
        if (string.IsNullOrEmpty(_methodName))
            return null;
        if (!_dynamic && _args.Length > MaxArgs)
            throw new ArgumentException(_args.Length + 1 + "args");
        var shape = Shape(_dynamic ? Parameters : ArgTypes);
        if (AllowsStatic && !string.IsNullOrEmpty(_typeName))
            return TypeNamed(_typeName) is { } type ? Delegate.CreateDelegate(shape, type, _methodName) : null;
        return _target == null ? null : Delegate.CreateDelegate(shape, _target, _methodName);
    }

    static Type? TypeNamed(string name) => Type.GetType(name) ?? AppDomain.CurrentDomain.GetAssemblies()
        .Where(static module => module.GetName().Name!.StartsWith("Mirevo.", StringComparison.Ordinal))
        .Select(module => module.GetType(name)).FirstOrDefault(static type => type != null);

    void Change<T>(ref T field, T value)
    {
        field = value;
        ClearCache();
    }
}
