namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>For all packaged files that are kept from being read at a glance.</summary>
    public const int ScramblerStep = 93;

    /// <summary>
    /// Scrambles packaged data, or unscrambles it: the same call does both. Byte i is mixed with i times the step.
    /// </summary>
    /// <param name="step">Only its lowest 8 bits count.</param>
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

    /// <summary>The same on a copy.</summary>
    public static byte[]? XorCrypt(byte[]? bytes, int step) => SelfXorCrypt((byte[]?)bytes?.Clone(), step);
}
