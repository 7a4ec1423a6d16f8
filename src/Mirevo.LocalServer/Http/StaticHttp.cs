using System.Net.Sockets;
using System.Text;

namespace Mirevo.LocalServer.Http;

/// <summary>Hands out the files of one folder to programs of this machine: one GET for each connection.</summary>
sealed class StaticHttp : IDisposable
{
    const int HeadLength = 8192;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    readonly string folder;
    readonly TimeProvider clock;
    readonly LoopbackListener listener = new(0);

    public StaticHttp(string folder, TimeProvider clock)
    {
        this.folder = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        this.clock = clock;
        _ = listener.Accept(socket => _ = Serve(socket));
    }

    public string Url => "http://" + listener.Address;

    public void Dispose() => listener.Dispose();

    async Task Serve(Socket socket)
    {
        using var time = new CancellationTokenSource(patience, clock);
        using (socket)
        {
            try
            {
                var content = Find(await ReadHead(socket, time.Token));
                var status = content == null ? "404 Not Found" : "200 OK";
                var head = $"HTTP/1.1 {status}\r\nContent-Length: {content?.Length ?? 0}\r\nContent-Type: application/octet-stream\r\nConnection: close\r\n\r\n";
                await Send(socket, Encoding.ASCII.GetBytes(head), time.Token);
                await Send(socket, content ?? [], time.Token);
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

    /// <summary>Empty when the request has no proper head.</summary>
    static async Task<string> ReadHead(Socket socket, CancellationToken stop)
    {
        var buffer = new byte[HeadLength];
        var length = 0;
        while (length < buffer.Length && await socket.ReceiveAsync(buffer.AsMemory(length), stop) is > 0 and var read)
        {
            length += read;
            var end = buffer.AsSpan(0, length).IndexOf("\r\n\r\n"u8);
            if (end >= 0)
                return Encoding.ASCII.GetString(buffer, 0, end);
        }
        return "";
    }

    static async Task Send(Socket socket, ReadOnlyMemory<byte> bytes, CancellationToken stop)
    {
        while (bytes.Length > 0)
            bytes = bytes[await socket.SendAsync(bytes, stop)..];
    }

    byte[]? Find(string head)
    {
        var lines = head.Split("\r\n");
        // A page of another site that had its name point here would still send that name.
        if (lines[0].Split(' ') is not ["GET", var target, "HTTP/1.1" or "HTTP/1.0"]
            || !lines.Any(line => line.Equals("Host: " + listener.Address, StringComparison.OrdinalIgnoreCase)))
            return null;
        var name = Uri.UnescapeDataString(target.Split('?')[0]).TrimStart('/');
        if (name.Contains('\0'))
            return null;
        var path = Path.GetFullPath(Path.Combine(folder, name));
        return path.StartsWith(folder, StringComparison.Ordinal) && File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}
