namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>For packaged files that shouldn't be readable at first glance.</summary>
    public const int ScramblerStep = 93;

    /// <summary>
    /// Scrambles or unscrambles packaged data; the same call does both. Each byte is XORed with its index times the step.
    /// </summary>
    /// <param name="step">Only the lowest 8 bits are used.</param>
    /// <returns>The array itself.</returns>
    public static byte[]? SelfXorCrypt(byte[]? bytes, int step)
    {
        if (bytes == null)
            return null;
        byte sum = 0;
        for (var i = 0; i < bytes.Length; i++)
        {
            bytes[i] ^= sum;
            sum += (byte)step;
        }
        return bytes;
    }

    /// <summary>Like <see cref="SelfXorCrypt"/>, but returns a copy.</summary>
    public static byte[]? XorCrypt(byte[]? bytes, int step) => SelfXorCrypt((byte[]?)bytes?.Clone(), step);
}
