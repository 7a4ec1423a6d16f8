using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Mirevo.LocalServer.Voices;

/// <summary>Passes on what players say to the others in their rooms, without knowing anything of sound.</summary>
sealed class VoiceRelay : IDisposable
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(.2);

    readonly Socket? socket;
    readonly TimeProvider clock;
    readonly Dictionary<Guid, VoiceMember> members = [];
    readonly Lock access = new();
    uint lastNumber;
    volatile bool isClosed;

    public VoiceRelay(ServerOptions options)
    {
        clock = options.Clock;
        if (!options.HasVoice)
            return;
        socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ExclusiveAddressUse = true };
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _ = Run(socket);
    }

    /// <summary>Empty if nobody can talk here.</summary>
    public string Address => socket?.LocalEndPoint!.ToString() ?? "";

    public List<VoiceMember> Members
    {
        get { lock (access) return [.. members.Values]; }
    }

    /// <summary>An older ticket of the player ends.</summary>
    public VoiceMember Open(string id)
    {
        lock (access)
        {
            if (members.Values.FirstOrDefault(member => member.Id == id) is { } old)
                members.Remove(old.Ticket);
            var member = new VoiceMember(id, ++lastNumber, Guid.NewGuid());
            members.Add(member.Ticket, member);
            return member;
        }
    }

    public void Close(VoiceMember member)
    {
        lock (access)
            members.Remove(member.Ticket);
    }

    public void Dispose()
    {
        isClosed = true;
        socket?.Dispose();
    }

    async Task Run(Socket socket)
    {
        var packet = new byte[VoicePacket.Longest + 1]; // one that is too long fills it
        while (!isClosed)
            try
            {
                var received = await socket.ReceiveFromAsync(packet, new IPEndPoint(IPAddress.Any, 0));
                Pass(socket, packet.AsSpan(0, received.ReceivedBytes), (IPEndPoint)received.RemoteEndPoint);
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                await Task.Delay(pause); // somebody is gone, or the server ends
            }
    }

    void Pass(Socket socket, Span<byte> packet, IPEndPoint from)
    {
        if (!VoicePacket.IsWhole(packet.Length))
            return;
        lock (access)
        {
            if (!members.TryGetValue(new Guid(packet[..VoicePacket.RoomsAt]), out var speaker))
                return;
            speaker.Address = from;
            packet[..VoicePacket.RoomsAt].Clear();
            BinaryPrimitives.WriteUInt32LittleEndian(packet, speaker.Number);
            if (packet.Length == VoicePacket.HeadLength)
            {
                socket.SendTo(packet, from);
                return;
            }
            if (!speaker.MaySend(clock.GetUtcNow().ToUnixTimeSeconds()))
                return;
            var rooms = packet[VoicePacket.RoomsAt];
            foreach (var other in members.Values)
                if (other != speaker && other.Address is { } address && (rooms & speaker.Shares(other)) is var shared and not 0)
                {
                    packet[VoicePacket.RoomsAt] = (byte)shared;
                    socket.SendTo(packet, address);
                }
        }
    }
}
