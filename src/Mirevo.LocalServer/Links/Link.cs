using System.Net.Sockets;

namespace Mirevo.LocalServer.Links;

/// <summary>
/// One connection. Received messages go to the server thread in order; what is sent is packed at once and written in the
/// background, so that a client that doesn't read can't hold up the server.
/// </summary>
sealed class Link : IDisposable
{
    readonly Socket _socket;
    readonly Action<Link, List<CSTcpMsg>?> _received;
    readonly Promises _promises;
    readonly TimeProvider _clock;
    readonly RequestMeter _meter;
    readonly ReadKeys _readKeys = new(DefaultKey.Value);
    readonly CsMsgCryptor _writeKey = new(DefaultKey.Value);
    readonly Lock _gate = new();
    byte[] _filling = new byte[4096];
    byte[] _writing = new byte[4096];
    int _filled;
    bool _busy;
    bool _closed;
    int _holds;

    /// <param name="received">Gets the messages that arrived together, and null when the connection has ended.</param>
    public Link(Socket socket, Action<Link, List<CSTcpMsg>?> received, Promises promises, TimeProvider clock, int requestRate)
    {
        _promises = promises;
        _socket = socket;
        _received = received;
        _clock = clock;
        _meter = new RequestMeter(clock, requestRate);
        LastMessage = Opened = clock.GetTimestamp();
        socket.NoDelay = true;
    }

    public LinkRole Role { get; private set; }

    public Account? Account { get; set; }

    /// <summary>Whose connection it is; null for a stranger's.</summary>
    public Account? Player => Account ?? Seat?.Account;

    /// <summary>Before a login: the name, and the accounts that it may choose from, by their user ids.</summary>
    public (string Login, IReadOnlyDictionary<string, string> Accounts)? Offer { get; set; }

    /// <summary>New players that it has brought.</summary>
    public int Newcomers { get; set; }

    /// <summary>What the version check has called this client for its questions about players' maps; null before that.</summary>
    public string? MapsId { get; set; }

    /// <summary>On a battle link: whose moves it brings. Never taken from a message.</summary>
    public BattleSeat? Seat { get; set; }

    /// <summary>The clock's time stamps of the accept and of the last complete message.</summary>
    public long Opened { get; }
    public long LastMessage { get; private set; }

    /// <summary>Asked for a sign of life, the client gives none, though the connection is there.</summary>
    public bool Hangs { get; set; }

    /// <summary>What waits until the response under way has been sent: a new key, first notifications.</summary>
    public event Action? AfterResponse;

    /// <summary>The envelopes of the request under way and of its answer.</summary>
    public (CSReqBody Question, CSRspBody Answer) Current { get; set; }

    /// <summary>Why the connection ended; null while it lives, and when the client closed it.</summary>
    public string? CloseReason { get; private set; }

    /// <summary>The first request says what a connection is for.</summary>
    /// <returns>False when it is for something else already.</returns>
    public bool TryOpen(LinkRole role)
    {
        if (Role == LinkRole.Unknown)
            Role = role;
        return Role == role;
    }

    public async Task Run()
    {
        try
        {
            await Read();
            Close(null);
        }
        catch (Exception error) // whatever it was, this connection is over
        {
            Close(ReasonOf(error));
        }
        _received(this, null);
    }

    public void Send(CSTcpMsg msg)
    {
        _promises.Hold(this);
        var room = CSTcpMsg.MaxPacketLength(msg.MessageBody!.CalculateSize());
        lock (_gate)
        {
            if (_closed)
                return;
            if (_filled + room > LinkLimits.WriteQueue)
            {
                Abort("the client doesn't read");
                return;
            }
            if (_filled + room > _filling.Length)
                Array.Resize(ref _filling, Math.Max(_filling.Length * 2, _filled + room));
            _filled += msg.Pack(_filling, _writeKey, _filled);
        }
        StartWriting();
    }

    /// <summary>What is sent from now on leaves after as many calls of <see cref="Release"/>.</summary>
    public void Hold()
    {
        lock (_gate)
            _holds++;
    }

    /// <summary>From any thread.</summary>
    public void Release()
    {
        lock (_gate)
            _holds--;
        StartWriting();
    }

    public void Notify(CSMsgID id, IMessage message) => Send(new CSTcpMsg(id, message));

    public void Sent()
    {
        var actions = AfterResponse;
        AfterResponse = null;
        actions?.Invoke();
    }

    /// <summary>
    /// To be called before the response that brings the key: the client may use it as soon as it has it. What is sent changes
    /// after that response.
    /// </summary>
    public void ChangeKey(byte[] key)
    {
        _readKeys.Change(key);
        AfterResponse += () =>
        {
            lock (_gate)
                _writeKey.CryptKey = key;
        };
    }

    /// <summary>Ends the connection once what was sent before has left.</summary>
    /// <param name="reason">For the log.</param>
    public void Close(string? reason)
    {
        lock (_gate)
        {
            if (_closed)
                return;
            _closed = true;
            CloseReason = reason;
            if (!_busy && _filled == 0)
                _socket.Dispose();
        }
    }

    /// <summary>Ends the connection at once.</summary>
    public void Abort(string? reason)
    {
        Close(reason);
        _socket.Dispose();
    }

    public void Dispose()
    {
        Abort("the server stops");
        _readKeys.Dispose();
    }

    /// <summary>A client that leaves doesn't read what is still on its way to it, which resets the connection.</summary>
    static string? ReasonOf(Exception error) =>
        error is SocketException { SocketErrorCode: SocketError.ConnectionReset or SocketError.Shutdown } ? null : error.Message;

    async Task Read()
    {
        var buffer = new byte[64 * 1024];
        var end = 0;
        while (await _socket.ReceiveAsync(buffer.AsMemory(end)) is > 0 and var count)
        {
            end += count;
            var start = HandOver(buffer, end);
            buffer.AsSpan(start, end - start).CopyTo(buffer);
            end -= start;
        }
    }

    /// <summary>Returns where the first incomplete packet begins.</summary>
    int HandOver(byte[] buffer, int end)
    {
        var start = 0;
        var messages = new List<CSTcpMsg>();
        try
        {
            while (PacketCutter.TryCut(buffer.AsSpan(start, end - start), out var head, out var bodyStart))
            {
                var msg = _readKeys.Read(head, buffer, start + bodyStart, (int)head.BodyLen);
                start += bodyStart + (int)head.BodyLen;
                LastMessage = _clock.GetTimestamp();
                _meter.Count(readable: msg != null);
                // Without its body a message is still answered, so that the client doesn't wait.
                messages.Add(msg ?? new CSTcpMsg { Head = head });
            }
            return start;
        }
        finally
        {
            if (messages.Count > 0)
                _received(this, messages);
        }
    }

    void StartWriting()
    {
        lock (_gate)
        {
            if (_busy || _holds > 0 || _filled == 0)
                return;
            _busy = true;
        }
        _ = Write();
    }

    async Task Write()
    {
        try
        {
            while (true)
            {
                int count;
                lock (_gate)
                {
                    count = _holds > 0 ? 0 : _filled;
                    if (count == 0)
                    {
                        _busy = false;
                        if (_closed && _filled == 0)
                            _socket.Dispose();
                        return;
                    }
                    (_filling, _writing) = (_writing, _filling);
                    _filled = 0;
                }
                for (var sent = 0; sent < count;)
                    sent += await _socket.SendAsync(_writing.AsMemory(sent, count - sent));
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            lock (_gate)
                _busy = false;
            Abort(ReasonOf(error));
        }
    }
}
