using System.Net;
using System.Net.Sockets;

namespace Mirevo.LocalServer.Links;

/// <summary>Takes connections from this machine only.</summary>
sealed class LoopbackListener : IDisposable
{
    /// <summary>Before the next attempt after a failure, such as too many open files.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromSeconds(.2);

    readonly Socket _listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { ExclusiveAddressUse = true };
    volatile bool _isClosed;

    /// <param name="port">0 lets the system pick a free one. One that is taken is an error.</param>
    public LoopbackListener(int port)
    {
        try
        {
            _listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
            _listener.Listen(LinkLimits.Connections);
        }
        catch
        {
            _listener.Dispose();
            throw;
        }
        Address = _listener.LocalEndPoint!.ToString()!;
    }

    public string Address { get; }

    public int Port => ((IPEndPoint)_listener.LocalEndPoint!).Port;

    /// <summary>Runs until the listener is disposed.</summary>
    public async Task Accept(Action<Socket> open)
    {
        while (true)
        {
            Socket socket;
            try
            {
                socket = await _listener.AcceptAsync();
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                if (_isClosed)
                    return;
                await Task.Delay(_pause);
                continue;
            }
            open(socket);
        }
    }

    public void Dispose()
    {
        _isClosed = true;
        _listener.Dispose();
    }
}
