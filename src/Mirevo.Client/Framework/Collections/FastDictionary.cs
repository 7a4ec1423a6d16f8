namespace Mirevo.Client.Framework;

/// <summary>
/// 4096 slots, addressed by the low bits of the key's hash code. Keys are not stored: those with equal hash codes are the same key,
/// and a key whose slot is taken by another one can't be added.
/// </summary>
public class FastDictionary<TKey, TValue> where TKey : notnull
{
    public const int BucketCount = 64;
    public const int BucketSize = 64;
    public const int MaxItems = BucketCount * BucketSize;

    /// <summary>One bit per slot: whether it is occupied.</summary>
    readonly ulong[] _bucketAllocation = new ulong[BucketCount];
    readonly TValue[] _bucketValues = new TValue[MaxItems];
    readonly int[] _bucketHashes = new int[MaxItems];

    public TValue this[TKey key] =>
        TryGetValue(key, out var value) ? value : throw new IndexOutOfRangeException($"There is no value for the key {key}.");

    /// <returns>False if the slot is already in use, by this or another key.</returns>
    public bool Add(TKey key, TValue value)
    {
        var hash = key.GetHashCode();
        var slot = Slot(hash);
        if (IsOccupied(slot))
            return false;
        _bucketAllocation[slot / BucketSize] |= Bit(slot);
        _bucketValues[slot] = value;
        _bucketHashes[slot] = hash;
        return true;
    }

    public bool Remove(TKey key)
    {
        if (!Find(key, out var slot))
            return false;
        _bucketAllocation[slot / BucketSize] &= ~Bit(slot);
        return true;
    }

    public bool TryGetValue(TKey key, out TValue value)
    {
        var found = Find(key, out var slot);
        value = found ? _bucketValues[slot] : default!;
        return found;
    }

    public bool ContainsKey(TKey key) => Find(key, out _);

    static int Slot(int hash) => hash & (MaxItems - 1);

    static ulong Bit(int slot) => 1UL << slot; // shifts only use the lowest 6 bits

    bool IsOccupied(int slot) => (_bucketAllocation[slot / BucketSize] & Bit(slot)) != 0;

    bool Find(TKey key, out int slot)
    {
        var hash = key.GetHashCode();
        slot = Slot(hash);
        return IsOccupied(slot) && _bucketHashes[slot] == hash;
    }
}
