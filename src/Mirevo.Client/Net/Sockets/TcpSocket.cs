using System.Net.Sockets;

namespace Mirevo.Client.Net;

/// <summary>
/// A TCP connection. Reads return only what has arrived; writes leave together, once a frame, and block until the system has taken the
/// bytes. Only the end of a connect runs on another thread.
/// </summary>
public class TcpSocket : BaseSocket
{
    public const int SendBufferSize = 1024 * 1024;
    public const int RecvBufferSize = 2 * 1024 * 1024;
    public const int SendTimeOutMs = 8000;
    public const int RecvTimeOutMs = 8000;

    /// <summary>Bytes read ahead, to avoid a system call for each small packet.</summary>
    const int AheadSize = 16 * 1024;

    /// <summary>Held while a connection begins or ends, so that a late connect can't revive a closed socket.</summary>
    readonly Lock _lockData = new();
    readonly byte[] _ahead = new byte[AheadSize];
    readonly byte[] _peek = new byte[1];

    /// <summary>Written, but not sent yet: a system call for each small packet would cost more than all the rest.</summary>
    readonly byte[] _behind = new byte[AheadSize];

    /// <summary>Those that have written since the last picture. Like all writing, on the main thread.</summary>
    static readonly List<TcpSocket> _written = [];

    int _behindCount;
    int _aheadStart;
    int _aheadEnd;
    volatile TcpClient? _client;

    static TcpSocket() => Frame.On(FrameStep.Layouts, FlushAll); // before the picture is drawn, which takes long without a graphics card

    public override Socket? Socket => _client?.Client;

    int Ahead => _aheadEnd - _aheadStart;

    public override void Connect(UrlPort address)
    {
        if (!address.IsValid)
            return;
        var host = address.IpV6Address;
        if (_client != null)
            Close(0);
        var client = new TcpClient(host.Contains(':') ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork)
        {
            NoDelay = true,
            SendBufferSize = SendBufferSize,
            ReceiveBufferSize = RecvBufferSize,
            SendTimeout = SendTimeOutMs,
            ReceiveTimeout = RecvTimeOutMs,
        };
        _client = client;
        ChangeState(SocketState.Connecting, 0);
        _ = Task.Run(() => FinishConnect(client, host, address.Port));
    }

    public override void Close(int code)
    {
        Flush(); // a farewell
        lock (_lockData)
        {
            _client?.Dispose();
            _client = null;
            _aheadStart = _aheadEnd = _behindCount = 0;
            ChangeState(SocketState.Invalid, code);
        }
    }

    /// <summary>That a connection has failed may show only after the next frame.</summary>
    public override bool Write(byte[] bytes, int offset, int length)
    {
        if (_behindCount + length > AheadSize)
            Flush();
        if (_client == null)
            return false;
        if (length > AheadSize)
            return Send(bytes, offset, length);
        if (_behindCount == 0)
            _written.Add(this);
        Buffer.BlockCopy(bytes, offset, _behind, _behindCount, length);
        _behindCount += length;
        return true;
    }

    public override void Flush()
    {
        var count = _behindCount;
        _behindCount = 0;
        if (count > 0)
            Send(_behind, 0, count);
    }

    public override bool Read(byte[] bytes, int offset, int length)
    {
        try
        {
            if (Ahead + (Ahead < length ? Socket!.Available : 0) < length)
                return false;
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            Fail(failure);
            return false;
        }
        var read = 0;
        while (read < length && TryRead(bytes, offset + read, length - read) is > 0 and var count)
            read += count;
        return read == length;
    }

    public override int TryRead(byte[] bytes, int offset, int length)
    {
        if (length == 0)
            return 0;
        try
        {
            if (Ahead == 0)
            {
                if (Socket!.Available == 0)
                    return 0;
                if (length >= AheadSize)
                    return Socket.Receive(bytes, offset, length, SocketFlags.None);
                _aheadStart = 0;
                _aheadEnd = Socket.Receive(_ahead);
            }
            var count = Math.Min(length, Ahead);
            Buffer.BlockCopy(_ahead, _aheadStart, bytes, offset, count);
            _aheadStart += count;
            return count;
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            Fail(failure);
            return 0;
        }
    }

    public override void AsyncWrite(byte[] bytes, int offset, int length, OperationCallback? callback) =>
        _ = Finish(_client!, callback, async client =>
        {
            await client.GetStream().WriteAsync(bytes.AsMemory(offset, length));
            return length;
        });

    public override void AsyncRead(byte[] bytes, int offset, int length, OperationCallback callback) =>
        _ = Finish(_client!, callback, async client =>
            Ahead > 0 ? TryRead(bytes, offset, length) : await client.GetStream().ReadAsync(bytes.AsMemory(offset, length)));

    public override int ReadDgram(byte[] bytes, int offset, int length) => 0;

    public override int TryReadDgram(byte[] bytes, int offset, int length) => 0;

    public override void AsyncReadDgram(ReadDgramCallback callback) => callback(null);

    /// <summary>The connection itself stays open until the owner closes it or connects again.</summary>
    public override void Update()
    {
        Flush();
        // Bytes that have arrived can still be read, even if the connection was closed since.
        if (State != SocketState.Connected || Ahead > 0)
            return;
        if (_client is not { Connected: true } client)
        {
            ChangeState(SocketState.Invalid, (int)SocketErrorEx.ConnectionLost);
            return;
        }
        try
        {
            if (client.Client.Poll(0, SelectMode.SelectRead) && client.Client.Receive(_peek, SocketFlags.Peek) == 0)
                ChangeState(SocketState.Invalid, (int)SocketErrorEx.ReadStreamFail1);
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            ChangeState(SocketState.Invalid, (int)SocketErrorEx.ReadStreamFail2);
        }
    }

    static void FlushAll()
    {
        for (var i = 0; i < _written.Count; i++) // a link that breaks can make others write
            _written[i].Flush();
        _written.Clear();
    }

    bool Send(byte[] bytes, int offset, int length)
    {
        try
        {
            for (var sent = 0; sent < length;)
                sent += Socket!.Send(bytes, offset + sent, length - sent, SocketFlags.None);
            return true;
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            Fail(failure);
            return false;
        }
    }

    async Task FinishConnect(TcpClient client, string host, int port)
    {
        Exception? failure = null;
        try
        {
            await client.ConnectAsync(host, port);
        }
        catch (Exception caught) when (IsFailure(caught) || caught is ArgumentException || client != _client) // any, once it is closed
        {
            failure = caught;
        }
        lock (_lockData)
        {
            if (client != _client) // closed or replaced by a new attempt
                return;
            if (failure == null)
                ChangeState(SocketState.Connected, 0);
            else
                Fail(failure);
        }
    }

    /// <summary>If the connection was replaced meanwhile, the callback isn't called.</summary>
    async Task Finish(TcpClient client, OperationCallback? callback, Func<TcpClient, Task<int>> operation)
    {
        var count = 0;
        try
        {
            count = await Task.Run(() => operation(client));
            if (client != _client)
                return;
        }
        catch (Exception failure) when (IsFailure(failure))
        {
            if (client != _client)
                return;
            Fail(failure);
        }
        callback?.Invoke(count);
    }

    static bool IsFailure(Exception failure) => failure is SocketException or IOException or ObjectDisposedException;
}
