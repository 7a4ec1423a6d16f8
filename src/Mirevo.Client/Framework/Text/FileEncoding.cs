/*
 * Picks an encoding by reading a whole file into memory and examining its bytes. The UTF-8 test
 * runs first, so empty and pure ASCII files count as UTF-8. Only bytes that fail it are compared
 * with the UTF-16 openings, and Encoding.Default is the fallback.
 */
using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Guesses the encoding of a text file.</summary>
public static class FileEncoding
{
    public static Encoding GetType(string filePath)
    {
        using var file = File.OpenRead(filePath);
        return GetType(file);
    }

    public static Encoding GetType(FileStream fs)
    {
        var bytes = new byte[fs.Length];
        fs.ReadExactly(bytes);
        if (_IsUTF8Bytes(bytes))
            return Encoding.UTF8;
        return bytes switch
        {
            [0xFE, 0xFF, 0x00, ..] => Encoding.BigEndianUnicode,
            [0xFF, 0xFE, 0x41, ..] => Encoding.Unicode,
            _ => Encoding.Default,
        };
    }

    /// <summary>Accepts sequences of up to six bytes.</summary>
    /// <exception cref="Exception">The text ends in the middle of a character.</exception>
    public static bool _IsUTF8Bytes(byte[] data)
    {
        var missing = 0;
        foreach (var one in data)
        {
            if (missing > 0)
            {
                if ((one & 0xC0) != 0x80)
                    return false;
                missing--;
            }
            else if (one >= 0x80)
            {
                // Leading one bits give the sequence length: 0xE4 inverts to 0x1B, with three
                // leading zeros, so two bytes must follow. A stray 0x80 gives 0 and 0xFE gives 6,
                // both refused.
                missing = BitOperations.LeadingZeroCount((uint)(byte)~one << 24) - 1;
                if (missing is < 1 or > 5)
                    return false;
            }
        }
        return missing == 0 ? true : throw new Exception("非预期的byte格式");
    }
}
