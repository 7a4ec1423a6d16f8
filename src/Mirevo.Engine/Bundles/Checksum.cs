/*
 * Computes checksums eight bytes at a time, then the rest singly, and compares them with expected
 * ones.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>CRC-32C, which processors compute by themselves.</summary>
static class Checksum
{
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var crc = uint.MaxValue;
        foreach (var word in MemoryMarshal.Cast<byte, ulong>(bytes))
            crc = BitOperations.Crc32C(crc, word);
        // The cast drops an incomplete word: of 13 bytes it covers 8, and 13 & ~7 = 8 starts the
        // rest there.
        foreach (var rest in bytes[(bytes.Length & ~7)..])
            crc = BitOperations.Crc32C(crc, rest);
        return ~crc;
    }

    /// <exception cref="InvalidDataException">They differ.</exception>
    public static void Verify(uint found, uint? wanted)
    {
        // A wanted value of null counts as different, too.
        if (found != wanted)
            throw new InvalidDataException($"it has the digest {found:x8} instead of {wanted:x8}");
    }
}
