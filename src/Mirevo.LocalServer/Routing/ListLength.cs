using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Google.Protobuf.Collections;

namespace Mirevo.LocalServer.Routing;

/// <summary>How much a request lists. A few bytes can ask for thousands of things, and each takes its time.</summary>
static class ListLength
{
    /// <summary>What may hold lists or is one. Few requests have any.</summary>
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> _parts = [];

    /// <summary>Entries of all lists and maps in the message, also of those within others.</summary>
    public static int Of(IMessage message)
    {
        var length = 0;
        foreach (var part in _parts.GetOrAdd(message.GetType(), static type => [.. type.GetProperties().Where(MayList)]))
            length += part.GetValue(message) switch
            {
                IMessage inner => Of(inner),
                IDictionary map => map.Count + map.Values.OfType<IMessage>().Sum(Of),
                ICollection list => list.Count + list.OfType<IMessage>().Sum(Of),
                _ => 0,
            };
        return length;
    }

    static bool MayList(PropertyInfo property) => property.PropertyType is var type
        && (type.IsAssignableTo(typeof(IMessage)) || type.IsGenericType && type.GetGenericTypeDefinition() is var list
            && (list == typeof(RepeatedField<>) || list == typeof(MapField<,>)));
}
