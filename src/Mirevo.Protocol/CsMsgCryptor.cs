using System.Security.Cryptography;

namespace Mirevo.Protocol;

/// <summary>
/// Encrypts the bodies of one link with AES-128 in CBC mode, PKCS#7 padding; the key is also the first vector, and every
/// body begins anew with it. One thread may encrypt while another decrypts.
/// </summary>
public sealed class CsMsgCryptor : IDisposable
{
    public const int KeyLength = 16;

    readonly Aes _aes = Aes.Create();
    byte[] _key;
    Chain? _encryptor;
    Chain? _decryptor;

    public CsMsgCryptor(byte[] key) => CryptKey = key;

    public byte[] CryptKey
    {
        get => _key;
        [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(_key))]
        set
        {
            if (value.Length != KeyLength)
                throw new ArgumentException($"A link's key has {KeyLength} bytes, not {value.Length}.", nameof(value));
            _key = value;
            _encryptor?.Dispose();
            _decryptor?.Dispose();
            _encryptor = _decryptor = null;
        }
    }

    /// <summary>There is always padding: a full block when the length is a multiple of one.</summary>
    public static int EncryptedLength(int length) => KeyLength * (length / KeyLength + 1);

    /// <summary>Returns the number of bytes written, or 0 when they don't fit.</summary>
    public int Encrypt(byte[] src, int srcOffset, int srcLength, byte[] output, int outputOffset)
    {
        if (output.Length - outputOffset < EncryptedLength(srcLength))
            return 0;
        src.AsSpan(srcOffset, srcLength).CopyTo(output.AsSpan(outputOffset));
        return EncryptInPlace(output, outputOffset, srcLength);
    }

    /// <summary>Encrypts bytes where they lie; the array needs room for <see cref="EncryptedLength"/> bytes.</summary>
    public int EncryptInPlace(byte[] bytes, int offset, int length)
    {
        var total = EncryptedLength(length);
        var padding = total - length;
        bytes.AsSpan(offset + length, padding).Fill((byte)padding);
        _encryptor ??= new Chain(_aes, _key, encrypt: true);
        _encryptor.Encrypt(bytes, offset, total);
        return total;
    }

    /// <summary>Returns the length without padding; throws when the range can't have come from this key.</summary>
    public int Decrypt(byte[] src, int srcOffset, int srcLength, byte[] output, int outputOffset)
    {
        if (srcLength == 0 || srcLength % KeyLength != 0)
            throw new CryptographicException($"An encrypted body has whole blocks of {KeyLength} bytes, not {srcLength} bytes.");
        _decryptor ??= new Chain(_aes, _key, encrypt: false);
        _decryptor.Decrypt(src, srcOffset, srcLength, output, outputOffset);
        var padding = output[outputOffset + srcLength - 1];
        if (padding is 0 or > KeyLength)
            throw new CryptographicException("A body was encrypted with another key.");
        return srcLength - padding;
    }

    public void Dispose()
    {
        _encryptor?.Dispose();
        _decryptor?.Dispose();
        _aes.Dispose();
    }

    /// <summary>
    /// One direction. The platform's transform can only start a new chain by allocating, so one chain runs on for ever, and
    /// the first block of each body is corrected by the difference between its last block and the vector.
    /// </summary>
    sealed class Chain(Aes aes, byte[] vector, bool encrypt) : IDisposable
    {
        readonly ICryptoTransform _transform = Create(aes, vector, encrypt);
        readonly byte[] _correction = new byte[KeyLength];
        readonly byte[] _last = new byte[KeyLength];

        static ICryptoTransform Create(Aes aes, byte[] vector, bool encrypt)
        {
            aes.Mode = CipherMode.CBC;
            aes.Padding = PaddingMode.None;
            return encrypt ? aes.CreateEncryptor(vector, vector) : aes.CreateDecryptor(vector, vector);
        }

        public void Encrypt(byte[] bytes, int offset, int length)
        {
            Correct(bytes.AsSpan(offset, KeyLength));
            _transform.TransformBlock(bytes, offset, length, bytes, offset);
            Continue(bytes.AsSpan(offset + length - KeyLength, KeyLength));
        }

        public void Decrypt(byte[] src, int srcOffset, int length, byte[] output, int outputOffset)
        {
            src.AsSpan(srcOffset + length - KeyLength, KeyLength).CopyTo(_last);
            _transform.TransformBlock(src, srcOffset, length, output, outputOffset);
            Correct(output.AsSpan(outputOffset, KeyLength));
            Continue(_last);
        }

        public void Dispose() => _transform.Dispose();

        void Correct(Span<byte> block)
        {
            for (var i = 0; i < KeyLength; i++)
                block[i] ^= _correction[i];
        }

        void Continue(ReadOnlySpan<byte> lastBlock)
        {
            for (var i = 0; i < KeyLength; i++)
                _correction[i] = (byte)(lastBlock[i] ^ vector[i]);
        }
    }
}
