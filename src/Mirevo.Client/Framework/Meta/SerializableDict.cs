namespace Mirevo.Client.Framework;

/// <summary>A dictionary that is saved as two lists.</summary>
[Authored]
public class SerializableDict<K, V> : Dictionary<K, V> where K : notnull
{
    [Authored] internal List<K>? _keys;
    [Authored] internal List<V>? _values;

    public void OnBeforeSerialize() => (_keys, _values) = ([.. Keys], [.. Values]);

    /// <summary>Skips keys without a value.</summary>
    public void OnAfterDeserialize()
    {
        if (_keys == null || _values == null)
            return;
        Clear();
        foreach (var (key, value) in _keys.Zip(_values))
            Add(key, value);
        _keys.Clear();
        _values.Clear();
    }
}
