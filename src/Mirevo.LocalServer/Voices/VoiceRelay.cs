using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Mirevo.LocalServer.Voices;

/// <summary>Passes on what players say to the others in their rooms, without knowing anything of sound.</summary>
sealed class VoiceRelay : IDisposable
{
    /// <summary>To Windows, whether a packet to somebody who has gone makes the next call fail.</summary>
    const int TellGone = unchecked((int)0x9800000C);

    static readonly TimeSpan _pause = TimeSpan.FromSeconds(.2);

    readonly Socket? _socket;
    readonly TimeProvider _clock;
    readonly Dictionary<Guid, VoiceMember> _members = [];
    readonly Lock _access = new();
    uint _lastNumber;
    volatile bool _isClosed;

    public VoiceRelay(ServerOptions options)
    {
        _clock = options.Clock;
        if (!options.HasVoice)
            return;
        _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ExclusiveAddressUse = true };
        if (OperatingSystem.IsWindows())
            _socket.IOControl(TellGone, new byte[sizeof(int)], null);
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _ = Run(_socket);
    }

    /// <summary>Empty if nobody can talk here.</summary>
    public string Address => _socket?.LocalEndPoint!.ToString() ?? "";

    public List<VoiceMember> Members
    {
        get { lock (_access) return [.. _members.Values]; }
    }

    /// <summary>An older ticket of the player ends.</summary>
    public VoiceMember Open(string id)
    {
        lock (_access)
        {
            if (_members.Values.FirstOrDefault(member => member.Id == id) is { } old)
                _members.Remove(old.Ticket);
            var member = new VoiceMember(id, ++_lastNumber, Guid.NewGuid());
            _members.Add(member.Ticket, member);
            return member;
        }
    }

    public void Close(VoiceMember member)
    {
        lock (_access)
            _members.Remove(member.Ticket);
    }

    public void Dispose()
    {
        _isClosed = true;
        _socket?.Dispose();
    }

    async Task Run(Socket socket)
    {
        var packet = new byte[ushort.MaxValue]; // Windows takes one that doesn't fit for a fault
        while (!_isClosed)
            try
            {
                var received = await socket.ReceiveFromAsync(packet, new IPEndPoint(IPAddress.Any, 0));
                Pass(socket, packet.AsSpan(0, received.ReceivedBytes), (IPEndPoint)received.RemoteEndPoint);
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                await Task.Delay(_pause); // the network has a fault, or the server ends
            }
    }

    void Pass(Socket socket, Span<byte> packet, IPEndPoint from)
    {
        if (!VoicePacket.IsWhole(packet.Length))
            return;
        lock (_access)
        {
            if (!_members.TryGetValue(new Guid(packet[..VoicePacket.RoomsAt]), out var speaker))
                return;
            speaker.Address = from;
            packet[..VoicePacket.RoomsAt].Clear();
            BinaryPrimitives.WriteUInt32LittleEndian(packet, speaker.Number);
            if (packet.Length == VoicePacket.HeadLength)
            {
                socket.SendTo(packet, from);
                return;
            }
            if (!speaker.MaySend(_clock.GetUtcNow().ToUnixTimeSeconds()))
                return;
            var rooms = packet[VoicePacket.RoomsAt];
            foreach (var other in _members.Values)
                if (other != speaker && other.Address is { } address && (rooms & speaker.Shares(other)) is var shared and not 0)
                {
                    packet[VoicePacket.RoomsAt] = (byte)shared;
                    socket.SendTo(packet, address);
                }
        }
    }
}
