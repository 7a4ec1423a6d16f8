namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native map, with the keys it had at the start.</summary>
public abstract class NativeMapCursor<TKey, T> : NativeCursor<KeyValuePair<TKey, T>>
{
    readonly IDictionary<TKey, T> collectionRef;
    readonly List<TKey> keyCollection;

    private protected NativeMapCursor(IDictionary<TKey, T> map) : base(map.Count)
    {
        collectionRef = map;
        keyCollection = [.. map.Keys];
    }

    private protected sealed override int Count => collectionRef.Count;

    private protected sealed override KeyValuePair<TKey, T> Read(int index)
    {
        var key = keyCollection[index];
        return new(key, collectionRef[key]);
    }
}
