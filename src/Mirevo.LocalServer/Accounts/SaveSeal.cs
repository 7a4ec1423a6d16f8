using System.Security.Cryptography;

namespace Mirevo.LocalServer.Accounts;

/// <summary>
/// Puts a check sum before a stored message, so that a cut or changed file is noticed. It is a field that no message has: other
/// readers skip it.
/// </summary>
static class SaveSeal
{
    const int SumLength = 8;
    /// <summary>Tag and length of field 1500, then a mark of our own.</summary>
    static readonly byte[] _start = [0xE2, 0x5D, SumLength + 4, .. "sum:"u8];

    public static byte[] Close(ReadOnlySpan<byte> message) => [.. _start, .. Sum(message), .. message];

    /// <summary>Also takes files from before there were check sums.</summary>
    /// <returns>False for a damaged file.</returns>
    public static bool TryOpen(byte[] file, out ReadOnlySpan<byte> message)
    {
        message = file;
        // Damage to the start itself leaves enough of it to know that there was one.
        var known = file.Zip(_start).Count(pair => pair.First == pair.Second);
        if (known <= _start.Length / 2)
            return true;
        if (known < _start.Length || file.Length < _start.Length + SumLength)
            return false;
        message = file.AsSpan(_start.Length + SumLength);
        return file.AsSpan(_start.Length, SumLength).SequenceEqual(Sum(message));
    }

    /// <summary>For files that have always had a sum.</summary>
    /// <exception cref="InvalidDataException">It was damaged.</exception>
    public static ReadOnlySpan<byte> Open(byte[] file) =>
        file.AsSpan().StartsWith(_start) && TryOpen(file, out var message) ? message : throw new InvalidDataException("It is damaged.");

    static ReadOnlySpan<byte> Sum(ReadOnlySpan<byte> message) => SHA256.HashData(message).AsSpan(0, SumLength);
}
