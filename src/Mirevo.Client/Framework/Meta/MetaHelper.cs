/*
 * Reads marker attributes by reflection on the first request for a type and answers later requests
 * from a static table; a null type gives null and is not stored.
 */
using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Finds the record classes that belong to a type. Results are cached.</summary>
public static class MetaHelper
{
    static readonly Dictionary<Type, Type?> _resMetaTypeTable = [];
    static readonly Dictionary<Type, Type[]> _dynMetaTypeTable = [];

    public static Type? GetResMetaType(Type? t)
    {
        if (t == null)
            return null;
        // A stored null is also a hit, so a type without the mark isn't searched again.
        if (!_resMetaTypeTable.TryGetValue(t, out var meta))
            _resMetaTypeTable[t] = meta = t.GetFirstAttr<ResMetaAttribute>(inherit: true)?.MetaType;
        return meta;
    }

    /// <summary>Only those derived from <see cref="DynMeta"/>, each once.</summary>
    public static Type[]? GetDynMetaTypes(Type? t)
    {
        if (t == null)
            return null;
        if (!_dynMetaTypeTable.TryGetValue(t, out var metas))
            _dynMetaTypeTable[t] = metas = [.. t.GetCustomAttributes<DynMetaAttribute>(inherit: true)
                .SelectMany(marker => marker.MetaTypes).Where(type => type.IsSubclassOf(typeof(DynMeta))).Distinct()];
        // Callers get the cached array itself, so changing it would change later answers.
        return metas;
    }
}
