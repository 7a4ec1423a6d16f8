using System.Security.Cryptography;

namespace Mirevo.LocalServer.Links;

/// <summary>
/// The keys that received bodies may have. When the server hands out a new key, the client may have sent a heartbeat under
/// the old one already; lost, it would silence that link. So the old key serves until the first packet under the new one.
/// </summary>
sealed class ReadKeys(byte[] first) : IDisposable
{
    readonly Lock _gate = new();
    CsMsgCryptor _current = new(first);
    CsMsgCryptor? _previous;

    public void Change(byte[] key)
    {
        lock (_gate)
        {
            _previous?.Dispose();
            _previous = _current;
            _current = new CsMsgCryptor(key);
        }
    }

    /// <summary>Reads a body where it lies. Null when no key opens it.</summary>
    public CSTcpMsg? Read(CSHead head, byte[] bytes, int offset, int length)
    {
        lock (_gate)
        {
            if (_previous == null)
                return Unpack(head, bytes, offset, length, _current);

            var copy = bytes.AsSpan(offset, length).ToArray();
            var msg = Unpack(head, bytes, offset, length, _current);
            // A wrong key can by chance make an empty body, so its message must be there too.
            if (msg == null || MsgField.Of(head.MsgId) is { } field && field.Get(msg) == null)
                return Unpack(head, copy, 0, length, _previous);

            _previous.Dispose();
            _previous = null;
            return msg;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _current.Dispose();
            _previous?.Dispose();
        }
    }

    static CSTcpMsg? Unpack(CSHead head, byte[] bytes, int offset, int length, CsMsgCryptor cryptor)
    {
        var msg = new CSTcpMsg { Head = head };
        try
        {
            msg.UnpackBody(bytes, offset, length, cryptor, CSTcpMsg.PackBufferLength);
            return msg;
        }
        catch (Exception error) when (error is CryptographicException or InvalidDataException or InvalidProtocolBufferException)
        {
            return null;
        }
    }
}
