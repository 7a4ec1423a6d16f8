using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mirevo.TestKit;

/// <summary>A content network of one machine, with the faults that real ones have.</summary>
public sealed class ContentServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public ContentServer()
    {
        _listener.Start();
        _ = Listen();
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>By their paths, with '/' first.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    /// <summary>The next answer for a path breaks off after so many bytes.</summary>
    public ConcurrentDictionary<string, int> Cuts { get; } = [];

    /// <summary>Knows nothing of ranges.</summary>
    public bool IsSimple { get; set; }

    /// <summary>Each path with the first byte that was wanted.</summary>
    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>What was uploaded, each path with its token.</summary>
    public ConcurrentQueue<string> Stored { get; } = [];

    public void Add(string path, string text) => Files[path] = Encoding.UTF8.GetBytes(text);

    public void Dispose() => _listener.Dispose();

    async Task Listen()
    {
        try
        {
            while (true)
                _ = Answer(await _listener.AcceptSocketAsync());
        }
        catch (Exception end) when (end is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    async Task Answer(Socket socket)
    {
        using (socket)
        {
            var buffer = new byte[8192];
            var head = Encoding.ASCII.GetString(buffer, 0, await socket.ReceiveAsync(buffer)).Split("\r\n");
            var path = head[0].Split(' ')[1].Split('?')[0];
            var range = head.FirstOrDefault(line => line.StartsWith("Range: bytes="));
            var from = range == null || IsSimple ? 0 : int.Parse(range["Range: bytes=".Length..^1]);
            if (path != "/") // only a look whether anybody is here
                Asked.Enqueue($"{path} {from}");
            if (head[0].StartsWith("PUT "))
            {
                Stored.Enqueue($"{path} {head.First(line => line.StartsWith("x-oss-security-token", StringComparison.OrdinalIgnoreCase))}");
                await socket.SendAsync("HTTP/1.1 200 OK\r\nETag: \"0\"\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray());
                socket.Shutdown(SocketShutdown.Send);
                int rest; // unread, it would take the answer away from a slow reader
                do
                    rest = await socket.ReceiveAsync(buffer);
                while (rest > 0);
                return;
            }
            if (!Files.TryGetValue(path, out var file))
            {
                await socket.SendAsync("HTTP/1.1 404 Not Found\r\nContent-Length: 5\r\nConnection: close\r\n\r\nsorry"u8.ToArray());
                return;
            }
            var status = range == null || IsSimple
                ? "200 OK" : $"206 Partial Content\r\nContent-Range: bytes {from}-{file.Length - 1}/{file.Length}";
            await socket.SendAsync(
                Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {file.Length - from}\r\nConnection: close\r\n\r\n"));
            var length = Cuts.TryRemove(path, out var cut) ? Math.Min(cut, file.Length - from) : file.Length - from;
            await socket.SendAsync(file.AsMemory(from, length));
            socket.Shutdown(SocketShutdown.Send);
        }
    }
}
