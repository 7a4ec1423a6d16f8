/*
 * Packs two integers into one key and back through implicit conversions, so a pair can be passed
 * wherever its key is expected. Equality and hashing use both numbers.
 */
using System.Runtime.CompilerServices;

namespace Mirevo.Client.Framework;

/// <summary>
/// Two whole numbers that fit into one key of twice their width: x in its low half, y in its high half. The names in use are those of
/// Vec2.Names.cs.
/// </summary>
public struct Vec2<T, TKey>(T x, T y) : IEquatable<Vec2<T, TKey>>
    where T : unmanaged, IBinaryInteger<T>, IMinMaxValue<T>
    where TKey : unmanaged, IBinaryInteger<TKey>
{
    public static readonly Vec2<T, TKey> MinValue = new(T.MinValue, T.MinValue);
    public static readonly Vec2<T, TKey> MaxValue = new(T.MaxValue, T.MaxValue);

    public T x = x;
    public T y = y;

    static int Width => Unsafe.SizeOf<T>() * 8;

    /// <summary>
    /// For a one-byte T this is (1 &lt;&lt; 8) - 1 = 255.
    /// </summary>
    static TKey LowHalf => (TKey.One << Width) - TKey.One;

    /// <summary>
    /// Truncation drops the upper bits, including the sign bits that the shift brings in: as
    /// SbyteVec2, 767 gives back (-1, 2).
    /// </summary>
    public static implicit operator Vec2<T, TKey>(TKey key) => new(T.CreateTruncating(key), T.CreateTruncating(key >> Width));

    /// <summary>
    /// A negative x widens with ones in the high half, which would overwrite y without the mask:
    /// SbyteVec2 (-1, 2) gives 512 | 255 = 767.
    /// </summary>
    public static implicit operator TKey(Vec2<T, TKey> v) => TKey.CreateTruncating(v.y) << Width | TKey.CreateTruncating(v.x) & LowHalf;

    public static Vec2<T, TKey> operator +(Vec2<T, TKey> a, Vec2<T, TKey> b) => new(a.x + b.x, a.y + b.y);

    public static Vec2<T, TKey> operator -(Vec2<T, TKey> a, Vec2<T, TKey> b) => new(a.x - b.x, a.y - b.y);

    public static Vec2<T, TKey> operator -(Vec2<T, TKey> v) => new(T.Zero - v.x, T.Zero - v.y);

    public static bool operator ==(Vec2<T, TKey> a, Vec2<T, TKey> b) => a.x == b.x && a.y == b.y;

    public static bool operator !=(Vec2<T, TKey> a, Vec2<T, TKey> b) => !(a == b);

    public readonly bool Equals(Vec2<T, TKey> other) => this == other;

    public override readonly bool Equals(object? obj) => obj is Vec2<T, TKey> other && this == other;

    public override readonly int GetHashCode() => HashCode.Combine(x, y);

    public override readonly string ToString() => $"<{x},{y}>";
}
