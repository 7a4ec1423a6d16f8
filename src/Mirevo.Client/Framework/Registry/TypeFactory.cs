using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Finds and creates classes with a <see cref="TypeRegisterAttribute"/>, by key or name.</summary>
public static class TypeFactory
{
    static readonly Dictionary<string, Type> _typeNameTable = [];
    static readonly Dictionary<Type, Type[]> _registerTable = [];
    static readonly Dictionary<Type, Func<object>> _creatorTable = [];

    static TypeFactory() => Scan(ClientCode.Floors);

    /// <summary>Returns the classes of a family, always in the same order. Don't change the array.</summary>
    public static Type[] GetTypes(Type typeKey) => _registerTable.GetValueOrDefault(typeKey, EmptyArray<Type>.Get);

    public static Type[] GetTypes(string key) => GetTypes(GetTypeByName(key)!);

    public static Type? GetTypeByName(string? typeName) =>
        string.IsNullOrEmpty(typeName) ? null : _typeNameTable.GetValueOrDefault(typeName);

    public static object? CreateInstance(string? typeName) => CreateInstance(GetTypeByName(typeName));

    public static object? CreateInstance(Type? t)
    {
        if (t == null)
            return null;
        return _creatorTable.TryGetValue(t, out var creator) ? creator() : Activator.CreateInstance(t);
    }

    public static void RegisterCreator(Type t, Func<object> creator) => _creatorTable[t] = creator;

    /// <summary>
    /// Adds the marked classes of some modules. They are taken by full name: the compiler's own order follows the file system and so
    /// differs between machines.
    /// </summary>
    internal static void Scan(params Assembly[] modules)
    {
        var found = new Dictionary<Type, List<Type>>();
        var marked = TypeSearch.Marked(typeof(TypeRegisterAttribute), modules);
        foreach (var type in marked.OrderBy(type => type.FullName, StringComparer.Ordinal))
        {
            if (type.IsAbstract || type.IsInterface || type.IsGenericTypeDefinition)
                continue;

            _typeNameTable[type.Name] = type;
            foreach (var marker in type.GetCustomAttributes<TypeRegisterAttribute>(inherit: true))
            {
                if (marker.IgnoreType == type)
                    continue;
                marker.OwnerType = type;
                if (!found.TryGetValue(marker.RegisterKey, out var family))
                    found[marker.RegisterKey] = family = [];
                family.Add(type);
            }
        }
        foreach (var (key, family) in found)
            _registerTable[key] = [.. GetTypes(key), .. family];
    }
}
