using System.Reflection;
using Google.Protobuf;

namespace Mirevo.Client.Config;

/// <summary>The rows of a table, indexed by one field. Later rows replace earlier ones; those of the player's country come last.</summary>
/// <param name="keyFieldName">If the rows lack this field, the map stays empty.</param>
public class PbResDictHolder<T, K, TElement>(string keyFieldName, string resPath, Action? callback = null) : ResHolder(resPath, callback)
    where T : class, IMessage<T>, new()
    where K : notnull
    where TElement : class, IMessage<TElement>
{
    readonly PropertyInfo? _keyField = typeof(TElement).GetProperty(keyFieldName, typeof(K));
    Dictionary<K, TElement>? _dict;

    public Dictionary<K, TElement> Dict
    {
        get
        {
            LoadIfNeeded();
            return _dict!;
        }
    }

    public TElement? GetData(K key) => Dict.GetValueOrDefault(key);

    protected override void Reload()
    {
        _dict = [];
        if (_keyField?.GetMethod?.CreateDelegate<Func<TElement, K>>() is not { } keyOf)
            return;
        foreach (var table in new[] { ReadTable<T>(), ReadZone<T>() })
            foreach (var row in TableRows<T, TElement>.Of(table) ?? [])
                _dict[keyOf(row)] = row;
    }

    protected override void Drop() => _dict = null;
}
