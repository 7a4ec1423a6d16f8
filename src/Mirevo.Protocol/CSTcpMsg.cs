using System.Buffers;
using Google.Protobuf;
using Msg;

namespace Mirevo.Protocol;

/// <summary>
/// One message in memory and its form on the wire: one byte with the length of the head, the head, the body. The body
/// is the envelope of the message's kind, compressed when that pays and always encrypted.
/// </summary>
public sealed class CSTcpMsg
{
    /// <summary>Receives an answer or a notification; null when the answer did not come.</summary>
    public delegate void Callback(CSTcpMsg? msg);

    /// <summary>Smaller bodies are never compressed.</summary>
    public const int BodyCompressThreshSize = 100;
    /// <summary>Most bytes that the encoded body of a request may have.</summary>
    public const int PackBufferLength = 8192;
    /// <summary>Most bytes that a received body may have once it is readable.</summary>
    public const int UnpackBufferLength = 3 * 1024 * 1024;

    /// <summary>Four numbers with their tags: what a head takes at most.</summary>
    const int MaxHeadLength = 20;

    // An envelope has one slot for each of its 200 messages, so only the one in use is made.
    CSReqBody? _req;
    CSRspBody? _rsp;
    CSNtfBody? _ntf;

    public CSTcpMsg() { }

    public CSTcpMsg(CSMsgID id, IMessage? message = null)
    {
        Head.MsgId = id;
        if (message != null)
            MsgField.Require(id).Set(this, message);
    }

    public CSHead Head { get; init; } = new();

    public CSReqBody Req => _req ??= new();

    public CSRspBody Rsp => _rsp ??= new();

    public CSNtfBody Ntf => _ntf ??= new();

    public CSTcpMsgType MessageType => TypeOf(Head.MsgId);

    /// <summary>The envelope of this kind of message, or null when the id belongs to none.</summary>
    public IMessage? MessageBody => MessageType switch
    {
        CSTcpMsgType.Request => Req,
        CSTcpMsgType.Response => Rsp,
        CSTcpMsgType.Notify => Ntf,
        _ => null,
    };

    public static CSTcpMsgType TypeOf(CSMsgID id) => ((int)id / 1000) switch
    {
        0 => CSTcpMsgType.Request,
        1 => CSTcpMsgType.Response,
        2 => CSTcpMsgType.Notify,
        _ => CSTcpMsgType.Invalid,
    };

    /// <summary>The room that <see cref="Pack"/> needs for a body of this encoded size.</summary>
    public static int MaxPacketLength(int bodySize) => 1 + MaxHeadLength + CsMsgCryptor.EncryptedLength(bodySize);

    /// <summary>
    /// Writes the packet into <paramref name="bytes"/> and returns its length, or 0 when the id belongs to no kind of
    /// message.
    /// </summary>
    public int Pack(byte[] bytes, CsMsgCryptor cryptor, int offset = 0)
    {
        var body = MessageBody;
        if (body == null)
            return 0;

        var size = body.CalculateSize();
        if (size < BodyCompressThreshSize)
        {
            var start = WriteHead(bytes, offset, size, compressed: false);
            body.WriteTo(bytes.AsSpan(start, size));
            return start - offset + cryptor.EncryptInPlace(bytes, start, size);
        }

        var plain = ArrayPool<byte>.Shared.Rent(size);
        body.WriteTo(plain.AsSpan(0, size));
        var packed = Zlib.Compress(plain.AsSpan(0, size), out var packedSize);
        try
        {
            // One byte saved is not worth the receiver's work.
            var compressed = packedSize + 1 < size;
            var data = compressed ? packed.AsSpan(0, packedSize) : plain.AsSpan(0, size);
            var start = WriteHead(bytes, offset, data.Length, compressed);
            data.CopyTo(bytes.AsSpan(start));
            return start - offset + cryptor.EncryptInPlace(bytes, start, data.Length);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(plain);
            ArrayPool<byte>.Shared.Return(packed);
        }
    }

    public void UnpackHead(byte[] bytes, int offset, int length) => Head.MergeFrom(bytes.AsSpan(offset, length));

    /// <summary>
    /// Reads a body into the envelope of this message's kind; decrypts it where it lies, so the range is changed. Throws
    /// when the body can't be read; the envelope then keeps what was read before.
    /// </summary>
    public void UnpackBody(byte[] bytes, int offset, int length, CsMsgCryptor cryptor, int limit = UnpackBufferLength)
    {
        if (length == 0)
            return;
        var size = cryptor.Decrypt(bytes, offset, length, bytes, offset);
        var data = bytes.AsSpan(offset, size);
        if (!Head.Compress)
        {
            if (size > limit)
                throw new InvalidDataException($"The body of {Head.MsgId} has {size} bytes; {limit} are allowed.");
            MessageBody?.MergeFrom(data);
            return;
        }

        var inflated = Zlib.Decompress(bytes, offset, size, limit, out var inflatedSize);
        try
        {
            MessageBody?.MergeFrom(inflated.AsSpan(0, inflatedSize));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(inflated);
        }
    }

    /// <summary>Writes length byte and head; returns where the body begins.</summary>
    int WriteHead(byte[] bytes, int offset, int bodySize, bool compressed)
    {
        Head.Compress = compressed;
        Head.BodyLen = (uint)CsMsgCryptor.EncryptedLength(bodySize);
        var length = Head.CalculateSize();
        bytes[offset] = (byte)length;
        Head.WriteTo(bytes.AsSpan(offset + 1, length));
        return offset + 1 + length;
    }
}
