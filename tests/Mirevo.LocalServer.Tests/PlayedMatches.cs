using System.Diagnostics;
using Google.Protobuf;
using Mirevo.BattleCore;
using Mirevo.LocalServer.Cast;
using Msg;

namespace Mirevo.LocalServer.Tests;

static class PlayedMatches
{
    static readonly TimeSpan _patience = TimeSpan.FromMinutes(3);

    /// <summary>Who of the cast has time for a player.</summary>
    public static string[] FreeCast(BareClient lobby) =>
    [
        .. lobby.Ask(CSMsgID.ReqPlayersStatusInfo,
            new() { PlayersStatusInfo = new() { Ids = { CastList.All.Select(member => member.Id) } } })
            .PlayersStatusInfo.Info.Where(member => member.PlayerStatus == PLAYERSTATUS.Hall).Select(member => member.Id),
    ];

    public static (CSNtfPvp, BareClient) Enter(ServerFixture server, BareClient lobby, string id,
        PVPMODE mode = PVPMODE.Mirevo, ulong cup = 0)
    {
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = mode, TournamentId = cup } });
        WaitFor(lobby, CSMsgID.NtfPvpMatch);
        server.Clock.Advance(3);
        return TakeSeat(server, lobby, id, mode);
    }

    /// <summary>Of a match that begins.</summary>
    public static (CSNtfPvp, BareClient) TakeSeat(ServerFixture server, BareClient lobby, string id, PVPMODE mode = PVPMODE.Mirevo,
        bool isFromCupRoom = false)
    {
        var pvp = WaitFor(lobby, CSMsgID.NtfPvp).Pvp;
        var battle = server.Connect();
        var entry = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = id } }).PvpLogin;
        battle.ChangeKey(entry.TcpKey);
        Assert.Equal((8, id, 0), (entry.Players.Count, entry.Players[(int)entry.PlayerIndex].Id, entry.GameStartTime));
        Assert.Equal(isFromCupRoom, entry.IsTournamentRoom);
        Assert.Equal(mode is PVPMODE.TeamBattle or PVPMODE.TeamBattleRank ? 4 : 8,
            entry.Players.Select(player => player.Camp).Distinct().Count());
        return (pvp, battle);
    }

    /// <summary>Begins a match of two people and the computer in a custom room.</summary>
    /// <returns>What lets each of them in, see <see cref="Open"/>.</returns>
    public static (CSReqBody Captain, CSReqBody Guest) Meet(BareClient captain, string captainId, BareClient guest, string guestId,
        TeamOPSetting? setting = null, bool areAlone = false)
    {
        var room = captain.Ask(CSMsgID.ReqTeamGame,
            new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = setting ?? new() } }).TeamGame;
        guest.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room.TeamId, JoinType = JOINTEAMTYPE.Num } });
        guest.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        if (!areAlone)
            captain.Ask(CSMsgID.ReqAddAiToTeam, new() { AddAiToTeam = new() { Slot = -1 } });
        captain.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } });
        return (Entry(captain, captainId), Entry(guest, guestId));

        static CSReqBody Entry(BareClient lobby, string id) =>
            new() { PvpLogin = new() { PvpId = WaitFor(lobby, CSMsgID.NtfPvp).Pvp.PvpId, Id = id } };
    }

    public static BareClient Open(ServerFixture server, CSReqBody entry)
    {
        var battle = server.Connect();
        battle.ChangeKey(battle.Ask(CSMsgID.ReqPvpLogin, entry).PvpLogin.TcpKey);
        return battle;
    }

    public static CSNtfBody WaitFor(BareClient client, CSMsgID id)
    {
        while (true)
        {
            var (next, body) = client.Next();
            if (next == id)
                return body;
        }
    }

    /// <summary>Lets the others play, and returns all that was told until the end.</summary>
    /// <param name="wishes">What the player asks for at the start.</param>
    public static List<(CSMsgID Id, CSNtfBody Body)> Watch(ServerFixture server, BareClient lobby,
        BareClient battle, params Command[] wishes)
    {
        Send(battle,
            [new(RequestKind.Join), new(RequestKind.Ready), .. wishes.Select(wish => new ClientRequest(RequestKind.Command, 0, wish))]);

        var told = new List<(CSMsgID Id, CSNtfBody Body)>();
        var start = Stopwatch.GetTimestamp();
        while (told.All(news => news.Id != CSMsgID.NtfPvpEnd))
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < _patience,
                $"The match does not end; the player heard {string.Join(", ", told.Select(news => news.Id).Distinct())}.");
            server.Clock.Advance(10);
            lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            battle.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            told.AddRange(battle.TakeEarly());
        }
        return told;
    }

    public static void Send(BareClient battle, params ClientRequest[] requests)
    {
        var message = new WireWriter();
        foreach (var request in requests)
            request.Write(message);
        battle.Ask(CSMsgID.ReqPassThrough, new() { PassThrough = new() { Data = ByteString.CopyFrom(message.Finish()) } });
    }
}
