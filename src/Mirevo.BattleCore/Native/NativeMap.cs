namespace Mirevo.BattleCore.Native;

public struct NativePair<TKey, TValue> where TKey : unmanaged where TValue : unmanaged
{
    public TKey Key;
    public TValue Value;

    public readonly void Deconstruct(out TKey key, out TValue value) => (key, value) = (Key, Value);
}

/// <summary>A map as it lies in memory: pairs in ascending order of their keys.</summary>
public struct NativeMap<TKey, TValue> where TKey : unmanaged where TValue : unmanaged
{
    NativeList<NativePair<TKey, TValue>> _pairs;

    public readonly int Count => _pairs.Count;

    public readonly Span<NativePair<TKey, TValue>> Pairs => _pairs.Items;

    /// <summary>Appends a key that is greater than all keys before it, with a value of zeros to be filled in place.</summary>
    public ref TValue Append(TKey key)
    {
        if (Count > 0 && Comparer<TKey>.Default.Compare(Pairs[^1].Key, key) >= 0)
            throw new ArgumentException("Keys of a map are appended in ascending order.", nameof(key));
        ref var pair = ref _pairs.Add();
        pair.Key = key;
        return ref pair.Value;
    }
}
