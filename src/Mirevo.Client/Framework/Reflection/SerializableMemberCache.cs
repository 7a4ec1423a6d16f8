using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Finds the fields of a type that an editing tool can save and show.</summary>
public static class SerializableMemberCache
{
    static readonly Dictionary<Type, FieldInfo[]> _typeMemberDict = [];

    static readonly Type[] _numbers = [typeof(bool), typeof(int), typeof(uint), typeof(long), typeof(ulong), typeof(float), typeof(double)];

    /// <summary>Fields of base classes come first.</summary>
    public static FieldInfo[] GetTypeMembers(Type t)
    {
        if (_typeMemberDict.TryGetValue(t, out var known))
            return known;
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var types = new Stack<Type>();
        for (var type = t; type != null; type = type.BaseType)
            types.Push(type);
        return _typeMemberDict[t] = [.. types.SelectMany(type => type.GetFields(own)).Where(IsStored)];
    }

    public static bool CheckTypeDrawable(Type t)
    {
        while (true)
        {
            if (t.IsPrimitive)
                return _numbers.Contains(t);
            if (t.IsArray)
            {
                if (t.GetArrayRank() != 1)
                    return false;
                t = t.GetElementType()!;
            }
            else if (t.IsGenericType && t.GetGenericTypeDefinition() == typeof(List<>))
            {
                t = t.GenericTypeArguments[0];
            }
            else
            {
                return !t.IsAbstract && t != typeof(object)
                    && (t.IsValueType || t == typeof(string) || t == typeof(Curve)
                        || t.IsDefined(typeof(AuthoredAttribute), inherit: false));
            }
        }
    }

    static bool IsStored(FieldInfo field) =>
        !field.HasAttr<NotAuthoredAttribute>(false) && (!field.IsPrivate || field.HasAttr<AuthoredAttribute>(false))
        && CheckTypeDrawable(field.FieldType);
}
