using System.Text;

namespace Mirevo.ContentBuilder;

/// <summary>Texts and settings as the game expects them on disk: not to be read at a glance. Doing it twice undoes it.</summary>
static class Scrambled
{
    const int Step = 93;

    public static byte[] Bytes(string text) => Bytes(Encoding.UTF8.GetBytes(text));

    public static byte[] Bytes(byte[] plain)
    {
        for (var i = 0; i < plain.Length; i++) plain[i] ^= (byte)(i * Step);
        return plain;
    }
}
