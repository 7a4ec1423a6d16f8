using Google.Protobuf;
using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

static class PlayedMatches
{
    public static (CSNtfPvp, BareClient) Enter(ServerFixture server, BareClient lobby, string id)
    {
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
        WaitFor(lobby, CSMsgID.NtfPvpMatch);
        server.Clock.Advance(3);
        var pvp = WaitFor(lobby, CSMsgID.NtfPvp).Pvp;
        var battle = server.Connect();
        var entry = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = id } }).PvpLogin;
        battle.ChangeKey(entry.TcpKey);
        Assert.Equal((8, id, 0), (entry.Players.Count, entry.Players[(int)entry.PlayerIndex].Id, entry.GameStartTime));
        Assert.Equal(8, entry.Players.Select(player => player.Camp).Distinct().Count());
        return (pvp, battle);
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
    public static List<(CSMsgID Id, CSNtfBody Body)> Watch(ServerFixture server, BareClient lobby, BareClient battle)
    {
        var hello = new WireWriter();
        new ClientRequest(RequestKind.Join).Write(hello);
        new ClientRequest(RequestKind.Ready).Write(hello);
        battle.Ask(CSMsgID.ReqPassThrough, new() { PassThrough = new() { Data = ByteString.CopyFrom(hello.Finish()) } });

        var told = new List<(CSMsgID Id, CSNtfBody Body)>();
        while (told.All(news => news.Id != CSMsgID.NtfPvpEnd))
        {
            server.Clock.Advance(10);
            lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            battle.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            told.AddRange(battle.TakeEarly());
        }
        return told;
    }
}
