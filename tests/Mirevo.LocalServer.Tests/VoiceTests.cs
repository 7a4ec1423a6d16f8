using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class VoiceTests
{
    const int Team = 1 << 1;

    [Fact]
    public void OnlyTheTeamHearsAMember()
    {
        using var server = new ServerFixture(withConfig: true, hasVoice: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out _);
        using var cleo = server.Connect("cleo", out _);
        Assert.Equal(3u, annaLogin.VoiceMark);
        new Speaker(anna).Dispose(); // begins anew, as after a link that broke off
        using var annasVoice = new Speaker(anna);
        using var bensVoice = new Speaker(ben);
        using var cleosVoice = new Speaker(cleo);

        var team = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.TeamBattle } }).TeamGame;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = team.TeamId, JoinType = JOINTEAMTYPE.Num } });
        Assert.Empty(anna.Ask(CSMsgID.ReqJoinVoiceTeam, new() { JoinVoiceTeam = new() }).JoinVoiceTeam.VoicePlayer);
        var present = ben.Ask(CSMsgID.ReqJoinVoiceTeam, new() { JoinVoiceTeam = new() }).JoinVoiceTeam.VoicePlayer.Single();
        Assert.Equal((annaLogin.Id, team.VoiceId, annasVoice.Number), (present.Id, present.VoiceId, present.VoiceMemId));
        Assert.Equal(RESULT.Fail, cleo.Ask(CSMsgID.ReqJoinVoiceTeam, new() { JoinVoiceTeam = new() }).ErrCode);

        cleosVoice.Say(1, Team);
        annasVoice.Say(2, Team);
        Assert.Equal((annasVoice.Number, (short)2), bensVoice.Hear());
        bensVoice.Say(3, Team);
        Assert.Equal((bensVoice.Number, (short)3), annasVoice.Hear());
        Assert.False(cleosVoice.HasNews);

        ben.Ask(CSMsgID.ReqLeaveTeam, new());
        server.Clock.Advance(1);
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        bensVoice.Say(4, Team);
        annasVoice.Greet(); // comes back after what was said before
        Assert.Equal((annasVoice.Number, (short)0), annasVoice.Hear());
    }

    [Fact]
    public void TheGamesOwnServerOffersNoVoice()
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out var login);
        Assert.Equal(0u, login.VoiceMark);
        Assert.Equal(RESULT.Fail, anna.Ask(CSMsgID.ReqSarvikVoice, new() { SarvikVoice = new() }).ErrCode);
    }

    sealed class Speaker : IDisposable
    {
        readonly UdpClient _socket = new(AddressFamily.InterNetwork);
        readonly byte[] _ticket;

        public Speaker(BareClient client)
        {
            var service = client.Ask(CSMsgID.ReqSarvikVoice, new() { SarvikVoice = new() }).SarvikVoice;
            _ticket = Guid.ParseExact(service.AppKey, "N").ToByteArray();
            _socket.Connect(IPEndPoint.Parse(service.Region));
            _socket.Client.ReceiveTimeout = 5000;
            foreach (var wrong in (byte[][])[[.. new byte[16], 0], _ticket, [.. _ticket, 0, 1],
                [.. _ticket, .. new byte[VoicePacket.Longest]]])
                _socket.Send(wrong); // a foreign ticket, and packets that are cut or too long, aren't answered
            Greet();
            Number = Hear().Who;
        }

        public uint Number { get; }

        public bool HasNews => _socket.Available > 0;

        public void Greet() => _socket.Send([.. _ticket, 0]);

        public void Say(short sample, byte rooms) => _socket.Send([.. _ticket, rooms, .. BitConverter.GetBytes(sample)]);

        public (uint Who, short Sample) Hear()
        {
            IPEndPoint? from = null;
            var packet = _socket.Receive(ref from);
            return (BinaryPrimitives.ReadUInt32LittleEndian(packet),
                packet.Length == VoicePacket.HeadLength ? (short)0 : BitConverter.ToInt16(packet, VoicePacket.HeadLength));
        }

        public void Dispose() => _socket.Dispose();
    }
}
