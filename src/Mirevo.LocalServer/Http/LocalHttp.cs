/*
 * Runs a small HTTP server on a loopback port, for which derived classes supply the content. Start
 * begins accepting, and each connection gets its own Serve, which reads a request, passes it to
 * Answer and sends the result. A request that Read rejects and one for which Answer has nothing
 * both end as a 404. Connections are served side by side, so Answer must cope with calls at the
 * same time.
 */
using System.Net.Sockets;
using System.Text;

namespace Mirevo.LocalServer.Http;

/// <summary>Answers programs of this machine: one request for each connection.</summary>
abstract class LocalHttp : IDisposable
{
    /// <summary>
    /// Also the size of the read buffer: a head whose closing blank line doesn't fit is rejected.
    /// </summary>
    const int HeadLength = 8192;
    const int LongestBody = 1 << 16;
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    readonly TimeProvider _clock;
    readonly LoopbackListener _listener;

    /// <param name="port">Taken if it is free, and any other one if not.</param>
    protected LocalHttp(TimeProvider clock, int port = 0)
    {
        _clock = clock;
        _listener = Listen(port);
    }

    public string Url => "http://" + _listener.Address;

    public void Dispose() => _listener.Dispose();

    /// <summary>
    /// Left to the derived constructor, to be called last: a request may arrive at once, and Answer
    /// needs the fields that the constructor sets.
    /// </summary>
    protected void Start() => _ = _listener.Accept(socket => _ = Serve(socket));

    /// <summary>Null when there is nothing for it. Called by several threads.</summary>
    protected abstract byte[]? Answer(HttpCall call);

    static LoopbackListener Listen(int port)
    {
        try
        {
            return new LoopbackListener(port);
        }
        catch (SocketException) when (port != 0)
        {
            // Port 0 lets the system choose, so Url has to be read from the listener and can't be
            // assumed from the port asked for.
            return new LoopbackListener(0);
        }
    }

    async Task Serve(Socket socket)
    {
        // One limit for the whole exchange, from the first read to the wait for the client to
        // close.
        using var time = new CancellationTokenSource(_patience, _clock);
        using (socket)
        {
            try
            {
                var content = await Read(socket, time.Token) is { } call ? Answer(call) : null;
                var status = content == null ? "404 Not Found" : "200 OK";
                var head =
                    $"HTTP/1.1 {status}\r\nContent-Length: {content?.Length ?? 0}\r\nContent-Type: application/octet-stream\r\nConnection: close\r\n\r\n";
                await Send(socket, Encoding.ASCII.GetBytes(head), time.Token);
                await Send(socket, content ?? [], time.Token);
                // Ends only this side's sending: the client sees that the answer is complete,
                // while its remaining bytes can still be read.
                socket.Shutdown(SocketShutdown.Send);
                // Closing with unread bytes would reset the connection under the answer.
                while (await socket.ReceiveAsync(new byte[HeadLength], time.Token) > 0)
                    ;
            }
            catch (Exception error) when (error is SocketException or OperationCanceledException or IOException)
            {
                // The other side went away, or took too long: there is nobody to tell.
            }
        }
    }

    async Task<HttpCall?> Read(Socket socket, CancellationToken stop)
    {
        var buffer = new byte[HeadLength];
        var length = 0;
        // Ends without a call when the client closes early or the buffer is full.
        while (length < buffer.Length && await socket.ReceiveAsync(buffer.AsMemory(length), stop) is > 0 and var read)
        {
            length += read;
            // Searches everything received so far, because the blank line itself may be split
            // between two reads.
            var end = buffer.AsSpan(0, length).IndexOf("\r\n\r\n"u8);
            if (end < 0)
                continue;
            var lines = Encoding.ASCII.GetString(buffer, 0, end).Split("\r\n");
            // A page of another site that had its name point here would still send that name.
            if (lines[0].Split(' ') is not [var method, var target, "HTTP/1.1" or "HTTP/1.0"] || ValueOf(lines, "Host") != _listener.Address)
                return null;
            // No Content-Length counts as 0. A body of 65536 bytes is accepted, one of 65537
            // isn't.
            if (!int.TryParse(ValueOf(lines, "Content-Length") ?? "0", out var size) || size is < 0 or > LongestBody)
                return null;
            // The last read may have brought part of the body: with the blank line at 100 and 150
            // bytes received, the 46 from 104 on belong to it.
            return new HttpCall(method, target, await ReadBody(socket, buffer[(end + 4)..length], size, stop));
        }
        return null;
    }

    /// <summary>
    /// Takes the first line with that header, in any case of letters; null if there is none.
    /// </summary>
    static string? ValueOf(string[] lines, string header) =>
        lines.FirstOrDefault(line => line.StartsWith(header + ":", StringComparison.OrdinalIgnoreCase))?[(header.Length + 1)..].Trim();

    static async Task<byte[]> ReadBody(Socket socket, byte[] begun, int size, CancellationToken stop)
    {
        var body = new byte[size];
        // Bytes beyond the announced size are dropped.
        var length = Math.Min(begun.Length, size);
        begun.AsSpan(0, length).CopyTo(body);
        while (length < size && await socket.ReceiveAsync(body.AsMemory(length), stop) is > 0 and var read)
            length += read;
        // Shorter than announced if the client stops sending early.
        return body[..length];
    }

    static async Task Send(Socket socket, ReadOnlyMemory<byte> bytes, CancellationToken stop)
    {
        // A send may take only some of the bytes, so the rest is offered again until none are
        // left.
        while (bytes.Length > 0)
            bytes = bytes[await socket.SendAsync(bytes, stop)..];
    }
}
