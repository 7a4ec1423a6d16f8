namespace Mirevo.BattleCore;

/// <summary>The match's generator (SplitMix64): the same numbers on every machine.</summary>
public struct RandomStream(ulong seed)
{
    ulong _state = seed;

    internal RandomStream(int matchSeed, RandomUse use, int round = 0, int player = 0)
        : this(Mix(Mix(Mix(Mix((uint)matchSeed) + (ulong)use) + (uint)round) + (uint)player))
    {
    }

    public ulong NextBits() => Mix(_state += 0x9E3779B97F4A7C15);

    /// <summary>An even draw from 0 to <paramref name="limit"/> − 1.</summary>
    public int Next(int limit) => (int)((NextBits() >> 32) * (ulong)limit >> 32);

    /// <summary>True so many times out of ten thousand.</summary>
    public bool Hits(int chance) => Next(10000) < chance;

    public void Shuffle<T>(Span<T> items)
    {
        for (var i = items.Length - 1; i > 0; i--)
        {
            var other = Next(i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
