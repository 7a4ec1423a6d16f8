/*
 * Sends and receives datagrams through one UdpClient that Connect makes and Close disposes. The
 * blocking calls use its Socket directly, and their socket errors go to Fail and come back as
 * false or 0. The Async calls run through Finish, which compares the client it started with
 * against _client, so that an operation that outlives its connection reports nothing. Connect must
 * have made a client before anything is read or written.
 */
using System.Net.Sockets;

namespace Mirevo.Client.Net;

/// <summary>The same interface for UDP datagrams.</summary>
public class UdpSocket : BaseSocket
{
    volatile UdpClient? _client;

    public override Socket? Socket => _client?.Client;

    public override void Connect(UrlPort address)
    {
        if (!address.IsValid)
            return;
        // Replacing _client also marks operations on the old one as outdated.
        if (_client != null)
            Close(0);
        try
        {
            _client = new UdpClient();
            _client.Connect(address.IpV6Address, address.Port);
            ChangeState(SocketState.Connected, 0);
        }
        catch (SocketException failure)
        {
            Fail(failure);
        }
    }

    public override void Close(int code)
    {
        _client?.Dispose();
        _client = null;
        ChangeState(SocketState.Invalid, code);
    }

    public override bool Write(byte[] bytes, int offset, int length)
    {
        try
        {
            // Counts as written only when the whole length went out.
            return Socket!.Send(bytes, offset, length, SocketFlags.None) == length;
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            Fail(failure);
            return false;
        }
    }

    public override int ReadDgram(byte[] bytes, int offset, int length)
    {
        try
        {
            return Socket!.Receive(bytes, offset, length, SocketFlags.None);
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            Fail(failure);
            return 0;
        }
    }

    /// <summary>
    /// Receive would block on an empty queue, so Available is asked first; 0 can mean nothing
    /// waiting or a failed read.
    /// </summary>
    public override int TryReadDgram(byte[] bytes, int offset, int length) => Socket!.Available > 0 ? ReadDgram(bytes, offset, length) : 0;

    public override bool Read(byte[] bytes, int offset, int length)
    {
        ReadDgram(bytes, offset, length);
        // The count is ignored: a datagram shorter than length still gives true while the socket
        // stays connected.
        return State == SocketState.Connected;
    }

    public override int TryRead(byte[] bytes, int offset, int length) => TryReadDgram(bytes, offset, length);

    public override void AsyncWrite(byte[] bytes, int offset, int length, OperationCallback? callback) =>
        _ = Finish(_client!, client => client.Client.SendAsync(bytes.AsMemory(offset, length)).AsTask(), count => callback?.Invoke(count));

    public override void AsyncReadDgram(ReadDgramCallback callback) =>
        _ = Finish(_client!, async client => (await client.ReceiveAsync()).Buffer, datagram => callback(datagram));

    public override void AsyncRead(byte[] bytes, int offset, int length, OperationCallback callback) => AsyncReadDgram(datagram =>
    {
        // Null comes from a failed receive. A datagram that doesn't fit is dropped whole: 600
        // bytes for a length of 512 give callback(0).
        if (datagram == null || datagram.Length > length)
        {
            callback(0);
            return;
        }
        datagram.CopyTo(bytes, offset);
        callback(datagram.Length);
    });

    async Task Finish<T>(UdpClient client, Func<UdpClient, Task<T>> operation, Action<T?> callback)
    {
        T? result = default;
        try
        {
            result = await Task.Run(() => operation(client));
            // After Close or a new Connect the callback is never run, so callers can't count on an
            // answer.
            if (client != _client)
                return;
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            if (client != _client)
                return;
            Fail(failure);
        }
        // After a failure result is still the default: 0 for a write, null for a datagram.
        callback(result);
    }
}
