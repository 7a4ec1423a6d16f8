using Cipher = System.Security.Cryptography.Aes;

namespace Mirevo.Client.Framework.Encryption;

/// <summary>AES-128 in CBC mode with the key as first block, the form that the lobby link speaks.</summary>
public static class Aes
{
    static byte[] _tmpBuffer = EmptyArray<byte>.Get;

    /// <returns>Number of bytes written, or 0 if it failed.</returns>
    public static int Encrypt(byte[] key, byte[] src, byte[] output) => Encrypt(key, src, 0, src.Length, output, 0);

    /// <inheritdoc cref="Encrypt(byte[], byte[], byte[])"/>
    public static int Encrypt(byte[] key, byte[] src, int srcOffset, int srcLength, byte[] output, int outputOffset) =>
        Run(key, cipher => cipher.EncryptCbc(src.AsSpan(srcOffset, srcLength), key, output.AsSpan(outputOffset)));

    /// <returns>Number of bytes written, or 0 if it failed.</returns>
    public static int Decrypt(byte[] key, byte[] src, byte[] output) => Decrypt(key, src, 0, src.Length, output, 0);

    /// <inheritdoc cref="Decrypt(byte[], byte[], byte[])"/>
    public static int Decrypt(byte[] key, byte[] src, int srcOffset, int srcLength, byte[] output, int outputOffset) =>
        Run(key, cipher => cipher.DecryptCbc(src.AsSpan(srcOffset, srcLength), key, output.AsSpan(outputOffset)));

    /// <summary>A shared buffer for results that are used immediately.</summary>
    public static byte[] GetTmpBuffer(int cap)
    {
        if (_tmpBuffer.Length < cap)
            _tmpBuffer = new byte[(int)Math.Min(int.MaxValue, 2L * cap)];
        return _tmpBuffer;
    }

    static int Run(byte[] key, Func<Cipher, int> work)
    {
        try
        {
            using var cipher = Cipher.Create();
            cipher.Key = key;
            return work(cipher);
        }
        catch (Exception)
        {
            return 0;
        }
    }
}
