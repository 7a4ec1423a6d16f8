namespace Mirevo.LocalServer;

/// <summary>Makes each part of the server once, out of the parts that its constructor asks for.</summary>
sealed class Wiring(ServerOptions options)
{
    readonly Dictionary<Type, object?> _parts = new()
    {
        [typeof(ServerOptions)] = options,
        [typeof(TimeProvider)] = options.Clock,
        [typeof(Action<string>)] = options.Log,
    };

    public void Add<T>(T part) where T : class => _parts.Add(typeof(T), part);

    public T Get<T>() => (T)Get(typeof(T));

    /// <summary>One of each class that is a <typeparamref name="T"/>, by their names.</summary>
    public IEnumerable<T> All<T>() => typeof(T).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Get(type));

    object Get(Type type)
    {
        if (_parts.TryGetValue(type, out var part))
            return part ?? throw new InvalidOperationException($"{type.Name} needs itself, through what it asks for.");
        if (type.GetConstructors() is not [var constructor])
            throw new InvalidOperationException(
                $"Nobody gave a {type.Name}, and it can't be made: it has to be a class with one constructor.");
        _parts[type] = null;
        return _parts[type] = constructor.Invoke([.. constructor.GetParameters().Select(parameter => Get(parameter.ParameterType))]);
    }
}
