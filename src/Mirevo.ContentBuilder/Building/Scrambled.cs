using System.Text;
using Mirevo.Client.Framework;

namespace Mirevo.ContentBuilder;

/// <summary>Texts and settings as the game expects them on disk. Doing it twice undoes it.</summary>
static class Scrambled
{
    public static byte[] Bytes(string text) => Bytes(Encoding.UTF8.GetBytes(text));

    public static byte[] Bytes(byte[] plain) => Utility.SelfXorCrypt(plain, Utility.ScramblerStep)!;
}
