namespace Mirevo.Client.Framework;

/// <summary>The same seed gives the same sequence on every device (xorshift64*).</summary>
public class FastRandom : IRandom
{
    const ulong DefaultSeed = 0xFFFFFFFF00000000;
    const ulong RandomMod = 2685821657736338717;

    ulong _seed = DefaultSeed;

    public ulong CurrentSeed => _seed;

    /// <summary>What the last <see cref="NextRandom"/> returned.</summary>
    public long CurrentRandom => Output(_seed);

    /// <param name="seed">0 for the default seed.</param>
    public void InitSeed(ulong seed) => _seed = seed == 0 ? DefaultSeed : seed;

    public long NextRandom() => Output(_seed = Step(_seed));

    /// <summary>Returns the first number after a seed. 0 for seed 0.</summary>
    public static long RandomWithSeed(ulong seed) => Output(Step(seed));

    static ulong Step(ulong s)
    {
        s ^= s >> 12;
        s ^= s << 25;
        return s ^ s >> 27;
    }

    static long Output(ulong s) => (long)(s * RandomMod & long.MaxValue);
}
