using System.Net;
using System.Net.Sockets;

namespace Mirevo.LocalServer.Links;

/// <summary>Takes connections from this machine only.</summary>
sealed class LoopbackListener : IDisposable
{
    /// <summary>Before the next attempt after a failure, such as too many open files.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(.2);

    readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { ExclusiveAddressUse = true };
    volatile bool isClosed;

    /// <param name="port">0 lets the system pick a free one. One that is taken is an error.</param>
    public LoopbackListener(int port)
    {
        try
        {
            listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
            listener.Listen(LinkLimits.Connections);
        }
        catch
        {
            listener.Dispose();
            throw;
        }
        Address = listener.LocalEndPoint!.ToString()!;
    }

    public string Address { get; }

    public int Port => ((IPEndPoint)listener.LocalEndPoint!).Port;

    /// <summary>Runs until the listener is disposed.</summary>
    public async Task Accept(Action<Socket> open)
    {
        while (true)
        {
            Socket socket;
            try
            {
                socket = await listener.AcceptAsync();
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                if (isClosed)
                    return;
                await Task.Delay(pause);
                continue;
            }
            open(socket);
        }
    }

    public void Dispose()
    {
        isClosed = true;
        listener.Dispose();
    }
}
