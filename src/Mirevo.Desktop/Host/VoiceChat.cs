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

    readonly DesktopHost _host;
    readonly Dictionary<uint, Speaker> _speakers = [];
    readonly HashSet<uint> _muted = [];
    readonly Dictionary<int, string> _rooms = [];
    readonly byte[] _sent = new byte[VoicePacket.Longest], _received = new byte[VoicePacket.Longest + 1];
    readonly float[] _recorded = new float[VoicePacket.MostSamples];
    Socket? _socket;
    uint _number;
    int _talksTo, _hears, _recordedCount, _tries;
    double _nextTry, _quietFrom;
    float _volume = 1;

    public VoiceChat(DesktopHost host)
    {
        _host = host;
        host.On(HostCalls.voiceOpen, (string address, string ticket) => Open(IPEndPoint.Parse(address), Guid.ParseExact(ticket, "N")));
        host.On(HostCalls.voiceClose, Close);
        host.On(HostCalls.voiceJoin, (int room, string name) =>
        {
            _rooms[room] = name;
            if (_number != 0)
                Joined(name);
        });
        host.On(HostCalls.voiceQuit, (int room) =>
        {
            if (_rooms.Remove(room, out var name))
                host.Post("QuitRoomCompleteHandler", $"{name}|{_number}");
        });
        host.On(HostCalls.voiceTalk, (int rooms) => Talk(rooms));
        host.On(HostCalls.voiceHear, (int rooms) => { _hears = rooms; });
        host.On(HostCalls.voiceMute, (uint member, bool isMuted) => { _ = isMuted ? _muted.Add(member) : _muted.Remove(member); });
        host.On(HostCalls.voiceVolume, (float value) =>
        {
            _volume = value;
            foreach (var speaker in _speakers.Values)
                speaker.Sound.Volume = value;
        });
    }

    public void Dispose() => Close();

    void Open(IPEndPoint server, Guid ticket)
    {
        Close();
        _socket = new Socket(server.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        _socket.Connect(server);
        ticket.TryWriteBytes(_sent);
        (_tries, _nextTry) = (0, 0);
        Scheduler.Instance.AddLoopTask(Update, -1, 0, 0);
    }

    void Close()
    {
        if (_socket == null)
            return;
        Scheduler.Instance.RemoveTask(Update);
        Microphone.Stop();
        _socket.Dispose();
        (_socket, _number, _talksTo) = (null, 0, 0);
        foreach (var speaker in _speakers.Values)
            Mixer.Game.End(speaker.Sound);
        _speakers.Clear();
        _muted.Clear();
        _rooms.Clear();
    }

    /// <returns>False without a microphone.</returns>
    bool Talk(int rooms)
    {
        if (rooms != 0 && !Microphone.Start())
            return false;
        if (rooms == 0)
            Microphone.Stop();
        (_talksTo, _recordedCount, _quietFrom) = (rooms, 0, 0);
        return true;
    }

    void Update()
    {
        var now = Time.Real;
        if (_number == 0 && _tries < MostTries && now >= _nextTry)
        {
            (_tries, _nextTry) = (_tries + 1, now + TryInterval);
            Send(VoicePacket.HeadLength);
            if (_tries == MostTries)
                Log.Warning("The voice chat gets no answer from its server.");
        }
        Receive(now);
        if (_talksTo != 0 && _number != 0)
            Record(now);
        foreach (var (id, speaker) in _speakers)
            if (speaker.Speaks && now > speaker.HeardAt + Breath)
                Tell(id, speaker, speaks: false);
    }

    void Receive(double now)
    {
        try
        {
            while (_socket!.Available > 0)
                Take(_received.AsSpan(0, _socket.Receive(_received)), now);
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
            if (_number != 0)
                return;
            _number = who;
            foreach (var name in _rooms.Values)
                Joined(name);
            return;
        }
        if ((packet[VoicePacket.RoomsAt] & _hears) == 0 || _muted.Contains(who))
            return;
        if (!_speakers.TryGetValue(who, out var speaker))
        {
            _speakers.Add(who, speaker = new Speaker { Sound = { Volume = _volume } });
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
            _recordedCount += Microphone.Read(_recorded.AsSpan(_recordedCount));
            if (_recordedCount < _recorded.Length)
                return;
            _recordedCount = 0;
            var samples = MemoryMarshal.Cast<byte, short>(_sent.AsSpan(VoicePacket.HeadLength));
            for (var i = 0; i < _recorded.Length; i++)
            {
                if (MathF.Abs(_recorded[i]) > Quiet)
                    _quietFrom = now + Breath;
                samples[i] = (short)(Math.Clamp(_recorded[i], -1, 1) * short.MaxValue);
            }
            if (now < _quietFrom)
                Send(_sent.Length);
        }
    }

    void Send(int length)
    {
        _sent[VoicePacket.RoomsAt] = (byte)_talksTo;
        try
        {
            _socket!.Send(_sent, length, SocketFlags.None);
        }
        catch (SocketException)
        {
            // As when receiving.
        }
    }

    void Joined(string room) => _host.Post("JoinRoomCompleteHandler", $"{room}|{_number}");

    void Tell(uint who, Speaker speaker, bool speaks)
    {
        speaker.Speaks = speaks;
        _host.Post("onVoiceHeard", speaks ? $"{who}|1" : $"{who}|0");
    }

    sealed class Speaker
    {
        public LiveSound Sound { get; } = new(VoicePacket.Rate);
        public double HeardAt { get; set; }
        public bool Speaks { get; set; }
    }
}
