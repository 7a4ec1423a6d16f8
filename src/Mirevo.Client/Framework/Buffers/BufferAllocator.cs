using System.Buffers;

namespace Mirevo.Client.Framework;

/// <summary>Pooled byte arrays for short use, such as a single packet. Return each at most once, and don't use it afterwards.</summary>
public static class BufferAllocator
{
    const int SmallestLength = 16;
    const int LargestLength = 1 << 24;
    const int KeptPerLength = 32;

    static ArrayPool<byte> _pool = NewPool();

    /// <returns>An array of at least this length.</returns>
    public static byte[] Alloc(int length) => length < 1 ? EmptyArray<byte>.Get : _pool.Rent(length);

    /// <summary>Ignores arrays that can't have come from this pool.</summary>
    public static void Free(byte[]? bytes)
    {
        if (bytes is { Length: >= SmallestLength and <= LargestLength } && BitOperations.IsPow2(bytes.Length))
            _pool.Return(bytes);
    }

    /// <summary>Forgets all free arrays.</summary>
    public static void ClearAll() => _pool = NewPool();

    /// <summary>Returns the smallest power of two that is at least the length.</summary>
    public static int MakePow2(int length) => (int)BitOperations.RoundUpToPowerOf2((uint)length);

    static ArrayPool<byte> NewPool() => ArrayPool<byte>.Create(LargestLength, KeptPerLength);
}
