namespace Mirevo.ContentBuilder;

/// <summary>Keeps packaged texts and settings from being read at a glance. The game undoes it with the same step.</summary>
static class Scrambler
{
    public const int Step = 93;

    public static byte[] Apply(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length; i++) bytes[i] ^= (byte)(i * Step);
        return bytes;
    }
}
