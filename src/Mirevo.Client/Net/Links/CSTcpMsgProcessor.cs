using System.Buffers;
using Google.Protobuf;

namespace Mirevo.Client.Net;

/// <summary>Writes messages to a socket as packets, and assembles packets from the bytes that arrive, however they are split.</summary>
public class CSTcpMsgProcessor
{
    const int MaxBodyLength = CSTcpMsg.UnpackBufferLength + CsMsgCryptor.KeyLength;

    readonly byte[] _sendBuffer = new byte[CSTcpMsg.MaxPacketLength(CSTcpMsg.PackBufferLength)];
    /// <summary>Heartbeats come every second for hours, so their answers share one message.</summary>
    readonly CSTcpMsg _heartbeat = new(CSMsgID.RspHeart, new CSRspHeart());
    BaseSocket _socket;
    UnpackPhase _curPhase;
    CSTcpMsg? _curMessage;
    int _headlength;
    byte[]? _tempBuffer;
    int _bufferOffset;
    CSHead _head = new();

    public CsMsgCryptor Cryptor { get; } = new(DefaultKey.Value);

    public void Init(BaseSocket socket)
    {
        _socket = socket;
        Reset();
    }

    /// <summary>Forgets a packet that has arrived only in part.</summary>
    public void Reset()
    {
        RecycleBuffer();
        _curPhase = UnpackPhase.Init;
        _curMessage = null;
    }

    /// <summary>Returns false if sending failed; the socket is closed then.</summary>
    public bool Write(CSTcpMsg msg)
    {
        var length = msg.Pack(_sendBuffer, Cryptor);
        return length == 0 || _socket.Write(_sendBuffer, 0, length);
    }

    /// <summary>Returns the next complete message or null. Heartbeat answers share one object, so use it before the next read.</summary>
    public CSTcpMsg? Read()
    {
        try
        {
            if (!UnpackStream())
                return null;
            var msg = _curMessage;
            Reset();
            return msg;
        }
        catch (Exception error) when (error is InvalidDataException or InvalidProtocolBufferException)
        {
            DebugLogger.LogWarning(error);
            _socket.Close((int)SocketErrorEx.UnpackMsgError);
            return null;
        }
    }

    bool UnpackStream()
    {
        if (_curPhase == UnpackPhase.Init)
            Begin(UnpackPhase.HeadLength, 1);
        if (_curPhase == UnpackPhase.HeadLength)
        {
            if (!Fill(1))
                return false;
            _headlength = _tempBuffer![0];
            Begin(UnpackPhase.Head, _headlength);
        }
        if (_curPhase == UnpackPhase.Head)
        {
            if (!Fill(_headlength))
                return false;
            UnpackHead();
            Begin(UnpackPhase.Body, (int)_curMessage!.Head.BodyLen);
        }
        if (_curPhase == UnpackPhase.Body)
        {
            if (!Fill((int)_curMessage!.Head.BodyLen))
                return false;
            UnpackBody();
            RecycleBuffer();
            _curPhase = UnpackPhase.Finish;
        }
        return _curPhase == UnpackPhase.Finish;
    }

    void UnpackHead()
    {
        _head.MsgId = 0;
        _head.BodyLen = 0;
        _head.Compress = false;
        _head.ServerId = 0;
        _head.MergeFrom(_tempBuffer.AsSpan(0, _headlength));
        if (_head.BodyLen > MaxBodyLength)
            throw new InvalidDataException($"{_head.MsgId} announces a body of {_head.BodyLen} bytes.");

        if (_head.MsgId == CSMsgID.RspHeart)
        {
            _curMessage = _heartbeat;
            _curMessage.Head.BodyLen = _head.BodyLen;
            _curMessage.Head.Compress = _head.Compress;
            _curMessage.Rsp.Seq = 0;
            _curMessage.Rsp.ErrCode = RESULT.Success;
            _curMessage.Rsp.Heart.Time = 0;
            return;
        }
        _curMessage = new CSTcpMsg { Head = _head };
        _head = new CSHead();
    }

    /// <summary>An unreadable body doesn't close the link: the message is delivered with whatever could be read.</summary>
    void UnpackBody()
    {
        try
        {
            _curMessage!.UnpackBody(_tempBuffer!, 0, (int)_curMessage.Head.BodyLen, Cryptor);
        }
        catch (Exception error)
        {
            Log.Error($"The body of {_curMessage!.Head.MsgId} can't be read: {error.Message}");
        }
    }

    void Begin(UnpackPhase phase, int size)
    {
        _curPhase = phase;
        _bufferOffset = 0;
        EnsureBufferSize(size);
    }

    /// <summary>Reads what has arrived; returns true once the buffer holds this many bytes.</summary>
    bool Fill(int size)
    {
        while (_bufferOffset < size)
        {
            var count = _socket.TryRead(_tempBuffer!, _bufferOffset, size - _bufferOffset);
            if (count == 0)
                return false;
            _bufferOffset += count;
        }
        return true;
    }

    void EnsureBufferSize(int size)
    {
        if (_tempBuffer?.Length >= size)
            return;
        RecycleBuffer();
        _tempBuffer = ArrayPool<byte>.Shared.Rent(size);
    }

    void RecycleBuffer()
    {
        if (_tempBuffer != null)
            ArrayPool<byte>.Shared.Return(_tempBuffer);
        _tempBuffer = null;
    }
}
