using System.Collections.Concurrent;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// The fields of a class that templates store: public ones and private ones marked so, of types that can be stored,
/// those of base classes first.
/// </summary>
public static class AuthoredFields
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> _known = new();

    public static ReadOnlySpan<FieldInfo> Of(Type type) => _known.GetOrAdd(type, static type => [.. Find(type)]);

    public static bool CanStore(Type type)
    {
        if (type.IsArray)
            return CanStore(type.GetElementType()!);
        if (typeof(Delegate).IsAssignableFrom(type) || type.IsPointer || type == typeof(nint))
            return false;
        if (type.IsValueType || type == typeof(string) || typeof(EngineObject).IsAssignableFrom(type))
            return true;
        if (IsStoredRecord(type))
            return true;
        return type.IsGenericType
            && (type.GetGenericTypeDefinition() == typeof(List<>) || type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
            && type.GetGenericArguments().All(CanStore);
    }

    /// <summary>A class of its own kind whose instances belong to whoever holds them.</summary>
    internal static bool IsStoredRecord(Type type)
        => type.IsDefined(typeof(AuthoredAttribute), inherit: true) || type == typeof(Curve) || type == typeof(ColorRamp);

    static IEnumerable<FieldInfo> Find(Type type)
    {
        if (type.BaseType is { } above && above != typeof(object) && above != typeof(EngineObject))
            foreach (var field in Of(above).ToArray())
                yield return field;
        foreach (var field in type.GetFields(Declared))
        {
            var marked = field.IsDefined(typeof(AuthoredAttribute));
            if (!marked && (!field.IsPublic || field.IsInitOnly || field.IsDefined(typeof(NotAuthoredAttribute))))
                continue;
            if (CanStore(field.FieldType))
                yield return field;
            else if (marked)
                throw new InvalidOperationException(
                    $"{type.Name}.{field.Name} is marked as authored, but a {field.FieldType.Name} can't be stored.");
        }
    }
}
