/*
 * An immutable bit set over component ids that serves as a dictionary key. With and Without build
 * new arrays and leave the old set untouched. The last word is never zero, which lets equality,
 * hashing and HasAll work on the raw words.
 */
namespace Mirevo.Engine;

/// <summary>A set of component types, one bit for each id.</summary>
readonly struct TypeSet : IEquatable<TypeSet>
{
    readonly ulong[]? _bits;

    TypeSet(ulong[] bits) => _bits = bits;

    ReadOnlySpan<ulong> Bits => _bits;

    public bool IsEmpty => Bits.IsEmpty;

    /// <summary>
    /// A shift of a ulong uses only the low six bits of its count: id 70 looks at word 1, bit 6.
    /// </summary>
    public bool Has(int id) => id >> 6 < Bits.Length && (Bits[id >> 6] & 1ul << id) != 0;

    public bool HasAll(TypeSet other)
    {
        // The longer set has a bit in its last word, which this one can't have.
        if (other.Bits.Length > Bits.Length)
            return false;
        for (var i = 0; i < other.Bits.Length; i++)
            if ((other.Bits[i] & ~Bits[i]) != 0)
                return false;
        return true;
    }

    public bool HasAny(TypeSet other)
    {
        for (var i = Math.Min(Bits.Length, other.Bits.Length) - 1; i >= 0; i--)
            if ((other.Bits[i] & Bits[i]) != 0)
                return true;
        return false;
    }

    public TypeSet With(int id)
    {
        var more = new ulong[Math.Max(Bits.Length, (id >> 6) + 1)];
        Bits.CopyTo(more);
        more[id >> 6] |= 1ul << id;
        return new(more);
    }

    public TypeSet Without(int id)
    {
        if (!Has(id))
            return this;
        var fewer = Bits.ToArray();
        fewer[id >> 6] &= ~(1ul << id);
        // Zero words at the end must go: {3, 70} without 70 shrinks from two words to one, and so
        // equals a set made of 3 alone.
        return new(fewer.AsSpan().TrimEnd(0ul).ToArray());
    }

    public static TypeSet Of(ReadOnlySpan<ComponentType> types)
    {
        var set = new TypeSet();
        foreach (var type in types)
            set = set.With(type.Id);
        return set;
    }

    /// <summary>In the order of their ids.</summary>
    public ComponentType[] ToTypes()
    {
        var types = new List<ComponentType>();
        // Each round takes the lowest bit and clears it: 1010 in binary gives 1, then 3.
        for (var i = 0; i < Bits.Length; i++)
            for (var rest = Bits[i]; rest != 0; rest &= rest - 1)
                types.Add(new(i * 64 + BitOperations.TrailingZeroCount(rest)));
        return [.. types];
    }

    public override string ToString() => string.Join(", ", ToTypes());

    public bool Equals(TypeSet other) => Bits.SequenceEqual(other.Bits);

    public override bool Equals(object? other) => other is TypeSet set && Equals(set);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        foreach (var part in Bits)
            hash.Add(part);
        return hash.ToHashCode();
    }
}
