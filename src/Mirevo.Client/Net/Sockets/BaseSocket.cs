using System.Net.Sockets;

namespace Mirevo.Client.Net;

/// <summary>
/// A connection that never throws: a failure is logged and closes it with the error's code. The owner checks
/// <see cref="State"/> and <see cref="GetErrorCode"/>.
/// </summary>
public abstract class BaseSocket : IDisposable
{
    volatile SocketState _state;
    volatile int _lastErrorCode;

    /// <param name="count">Bytes carried; 0 after a failure.</param>
    public delegate void OperationCallback(int count);

    /// <param name="datagram">Null after a failure.</param>
    public delegate void ReadDgramCallback(byte[]? datagram);

    /// <summary>Old state, new state, code. May be called on any thread.</summary>
    public event Action<SocketState, SocketState, int>? StateChangeCallback;

    public SocketState State => _state;

    /// <summary>The code of the last change of state; 0 is no error.</summary>
    public int GetErrorCode => _lastErrorCode;

    /// <summary>Null without a connection.</summary>
    public abstract Socket? Socket { get; }

    public abstract void Connect(UrlPort address);

    public abstract void Close(int code);

    public abstract bool Write(byte[] bytes, int offset, int length);

    /// <summary>Sends what was written so far. Happens by itself once a frame.</summary>
    public virtual void Flush() { }

    public abstract void AsyncWrite(byte[] bytes, int offset, int length, OperationCallback? callback);

    public abstract int ReadDgram(byte[] bytes, int offset, int length);

    public abstract int TryReadDgram(byte[] bytes, int offset, int length);

    public abstract void AsyncReadDgram(ReadDgramCallback callback);

    /// <summary>Reads all requested bytes or none.</summary>
    public abstract bool Read(byte[] bytes, int offset, int length);

    /// <summary>Reads the bytes that have arrived, without waiting.</summary>
    public abstract int TryRead(byte[] bytes, int offset, int length);

    public abstract void AsyncRead(byte[] bytes, int offset, int length, OperationCallback callback);

    /// <summary>Detects that the connection was closed. Call once per frame.</summary>
    public virtual void Update() { }

    public virtual void Dispose() { }

    /// <summary>Does nothing if the state stays the same; even the error code is kept.</summary>
    protected void ChangeState(SocketState state, int code)
    {
        var old = _state;
        if (state == old)
            return;
        _lastErrorCode = code;
        _state = state;
        StateChangeCallback?.Invoke(old, state, code);
    }

    protected static int GetExcptionCode(Exception failure) =>
        ((failure as SocketException) ?? (failure.InnerException as SocketException))?.SocketErrorCode is { } code ? (int)code : 0;

    protected void Fail(Exception failure)
    {
        DebugLogger.LogWarning($"Socket: {failure.Message}");
        Close(GetExcptionCode(failure));
    }
}
