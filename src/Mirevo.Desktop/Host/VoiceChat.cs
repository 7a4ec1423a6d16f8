using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Mirevo.Desktop;

/// <summary>
/// Sends what the player says to the server, and plays what the others say. The microphone is only open while somebody is to hear it.
/// Rooms are bits, as in <see cref="VoicePacket"/>.
/// </summary>
sealed class VoiceChat : IDisposable
{
    const int MostTries = 5;
    const double TryInterval = 2;

    /// <summary>Seconds for which a pause belongs to what was said.</summary>
    const double Breath = .4;

    /// <summary>Below is the noise of the room.</summary>
    const float Quiet = .01f;

    readonly DesktopHost host;
    readonly Dictionary<uint, Speaker> speakers = [];
    readonly HashSet<uint> muted = [];
    readonly Dictionary<int, string> rooms = [];
    readonly byte[] sent = new byte[VoicePacket.Longest], received = new byte[VoicePacket.Longest + 1];
    readonly float[] recorded = new float[VoicePacket.MostSamples];
    Socket? socket;
    uint number;
    int talksTo, hears, recordedCount, tries;
    double nextTry, quietFrom;
    float volume = 1;

    public VoiceChat(DesktopHost host)
    {
        this.host = host;
        host.On(HostCalls.voiceOpen, (string address, string ticket) => Open(IPEndPoint.Parse(address), Guid.ParseExact(ticket, "N")));
        host.On(HostCalls.voiceClose, Close);
        host.On(HostCalls.voiceJoin, (int room, string name) =>
        {
            rooms[room] = name;
            if (number != 0)
                Joined(name);
        });
        host.On(HostCalls.voiceQuit, (int room) =>
        {
            if (rooms.Remove(room, out var name))
                host.Post("QuitRoomCompleteHandler", $"{name}|{number}");
        });
        host.On(HostCalls.voiceTalk, (int rooms) => Talk(rooms));
        host.On(HostCalls.voiceHear, (int rooms) => { hears = rooms; });
        host.On(HostCalls.voiceMute, (uint member, bool isMuted) => { _ = isMuted ? muted.Add(member) : muted.Remove(member); });
        host.On(HostCalls.voiceVolume, (float value) =>
        {
            volume = value;
            foreach (var speaker in speakers.Values)
                speaker.Sound.Volume = value;
        });
    }

    public void Dispose() => Close();

    void Open(IPEndPoint server, Guid ticket)
    {
        Close();
        socket = new Socket(server.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        socket.Connect(server);
        ticket.TryWriteBytes(sent);
        (tries, nextTry) = (0, 0);
        Scheduler.Instance.AddLoopTask(Update, -1, 0, 0);
    }

    void Close()
    {
        if (socket == null)
            return;
        Scheduler.Instance.RemoveTask(Update);
        Microphone.Stop();
        socket.Dispose();
        (socket, number, talksTo) = (null, 0, 0);
        foreach (var speaker in speakers.Values)
            Mixer.Game.End(speaker.Sound);
        speakers.Clear();
        muted.Clear();
        rooms.Clear();
    }

    /// <returns>False without a microphone.</returns>
    bool Talk(int rooms)
    {
        if (rooms != 0 && !Microphone.Start())
            return false;
        if (rooms == 0)
            Microphone.Stop();
        (talksTo, recordedCount, quietFrom) = (rooms, 0, 0);
        return true;
    }

    void Update()
    {
        var now = Time.Real;
        if (number == 0 && tries < MostTries && now >= nextTry)
        {
            (tries, nextTry) = (tries + 1, now + TryInterval);
            Send(VoicePacket.HeadLength);
            if (tries == MostTries)
                Log.Warning("The voice chat gets no answer from its server.");
        }
        Receive(now);
        if (talksTo != 0 && number != 0)
            Record(now);
        foreach (var (id, speaker) in speakers)
            if (speaker.Speaks && now > speaker.HeardAt + Breath)
                Tell(id, speaker, speaks: false);
    }

    void Receive(double now)
    {
        try
        {
            while (socket!.Available > 0)
                Take(received.AsSpan(0, socket.Receive(received)), now);
        }
        catch (SocketException)
        {
            // The server is gone. The lobby's connection says so.
        }
    }

    void Take(ReadOnlySpan<byte> packet, double now)
    {
        if (!VoicePacket.IsWhole(packet.Length))
            return;
        var who = BinaryPrimitives.ReadUInt32LittleEndian(packet);
        if (packet.Length == VoicePacket.HeadLength)
        {
            if (number != 0)
                return;
            number = who;
            foreach (var name in rooms.Values)
                Joined(name);
            return;
        }
        if ((packet[VoicePacket.RoomsAt] & hears) == 0 || muted.Contains(who))
            return;
        if (!speakers.TryGetValue(who, out var speaker))
        {
            speakers.Add(who, speaker = new Speaker { Sound = { Volume = volume } });
            Mixer.Game.Begin(speaker.Sound);
        }
        speaker.Sound.Write(MemoryMarshal.Cast<byte, short>(packet[VoicePacket.HeadLength..]));
        speaker.HeardAt = now;
        if (!speaker.Speaks)
            Tell(who, speaker, speaks: true);
    }

    void Record(double now)
    {
        while (true)
        {
            recordedCount += Microphone.Read(recorded.AsSpan(recordedCount));
            if (recordedCount < recorded.Length)
                return;
            recordedCount = 0;
            var samples = MemoryMarshal.Cast<byte, short>(sent.AsSpan(VoicePacket.HeadLength));
            for (var i = 0; i < recorded.Length; i++)
            {
                if (MathF.Abs(recorded[i]) > Quiet)
                    quietFrom = now + Breath;
                samples[i] = (short)(Math.Clamp(recorded[i], -1, 1) * short.MaxValue);
            }
            if (now < quietFrom)
                Send(sent.Length);
        }
    }

    void Send(int length)
    {
        sent[VoicePacket.RoomsAt] = (byte)talksTo;
        try
        {
            socket!.Send(sent, length, SocketFlags.None);
        }
        catch (SocketException)
        {
            // As when receiving.
        }
    }

    void Joined(string room) => host.Post("JoinRoomCompleteHandler", $"{room}|{number}");

    void Tell(uint who, Speaker speaker, bool speaks)
    {
        speaker.Speaks = speaks;
        host.Post("onVoiceHeard", speaks ? $"{who}|1" : $"{who}|0");
    }

    sealed class Speaker
    {
        public LiveSound Sound { get; } = new(VoicePacket.Rate);
        public double HeardAt { get; set; }
        public bool Speaks { get; set; }
    }
}
