using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Objects that entities refer to by handle, because plain data can't hold references. Handle 0 means none.</summary>
public sealed class EntityComponentObjectManager
{
    static EntityComponentObjectManager? _instance;

    readonly ArrayHash<ObjectRefrence> _objectsHash = new(1024);
    readonly Dictionary<Type, Type> _componentTypeMap = [];

    EntityComponentObjectManager()
    {
        _objectsHash.AddItem(default); // uses up handle 0, which means "none"
        Init();
    }

    public static EntityComponentObjectManager instance => _instance ??= new();

    /// <summary>Finds all classes that have index components.</summary>
    public void Init()
    {
        _componentTypeMap.Clear();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            foreach (var registration in assembly.GetCustomAttributes<RegisterEntityObjectIndexAttribute>())
                _componentTypeMap[registration.Type.GenericTypeArguments[0]] = registration.Type;
    }

    public Type GetDestTypeByComponentType(Type sourceType) => _componentTypeMap[sourceType];

    /// <summary>Returns false if the class has no index component.</summary>
    public bool TryGetDestTypeByComponentType(Type sourceType, out Type? type) => _componentTypeMap.TryGetValue(sourceType, out type);

    public ulong Push(object componentObject) => _objectsHash.AddItem(new() { data = componentObject });

    public void Remove(ulong handle) => _objectsHash.RemoveItem(handle, true);

    public object? GetObjectByHandle(ulong handle) => _objectsHash[handle].data;

    public T? GetObjectByHandle<T>(ulong handle) where T : class => GetObjectByHandle(handle) as T;

    public object? GetObjectByHandleAndRemove(ulong handle)
    {
        var found = GetObjectByHandle(handle);
        Remove(handle);
        return found;
    }

    public T? GetObjectByHandleAndRemove<T>(ulong handle) where T : class => GetObjectByHandleAndRemove(handle) as T;

    struct ObjectRefrence
    {
        public object? data;
    }
}
