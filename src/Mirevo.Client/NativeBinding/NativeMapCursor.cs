/*
 * Turns positions into map entries through a list of keys copied at the start. Values are looked
 * up only when their position is reached, so a value changed meanwhile is seen, but a new key is
 * not.
 */
namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native map, with the keys it had at the start.</summary>
public abstract class NativeMapCursor<TKey, T> : NativeCursor<KeyValuePair<TKey, T>>
{
    readonly IDictionary<TKey, T> _collectionRef;
    readonly List<TKey> _keyCollection;

    private protected NativeMapCursor(IDictionary<TKey, T> map) : base(map.Count)
    {
        _collectionRef = map;
        _keyCollection = [.. map.Keys];
    }

    private protected sealed override int Count => _collectionRef.Count;

    private protected sealed override KeyValuePair<TKey, T> Read(int index)
    {
        var key = _keyCollection[index];
        return new(key, _collectionRef[key]);
    }
}
