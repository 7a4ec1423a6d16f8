using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The running matches. A player is in one at a time.</summary>
sealed class BattleList(BattleData data, MatchRewards rewards, MatchHistory history, ServerThread server, ServerOptions options) : IDisposable
{
    readonly Dictionary<ulong, BattleRoom> rooms = [];

    public BattleRoom? Find(ulong id) => rooms.GetValueOrDefault(id);

    public BattleRoom Open(Account account, PVPMODE mode, ModeRules rules)
    {
        account.Change(() =>
        {
            account.Save.LastPvpId = account.Save.LastPvpId % int.MaxValue + 1;
            return RESULT.Success;
        });
        var id = account.Save.LastPvpId;
        while (rooms.ContainsKey(id)) // of another account
            id++;

        var seed = Random.Shared.Next();
        var players = Lineup.Create(account.Save, mode, seed);
        var match = new MatchHost(data.Content, new MatchSetup { Rules = rules, Seed = seed, Seats = Lineup.Seats(players) });
        var room = new BattleRoom(id, mode, players, match, options);
        room.PlayerDone += (_, result) => server.Post(() => rewards.Give(account, room, result));
        room.Over += result => server.Post(() => Close(account, room, result));
        rooms.Add(id, room);
        account.Room = room;
        return room;
    }

    public void Dispose()
    {
        foreach (var room in rooms.Values)
            room.Dispose();
    }

    void Close(Account account, BattleRoom room, CSDTPvpCampResult result)
    {
        // The client closes the link itself when it has this.
        room.Notify(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd { PvpId = room.Id, Mode = room.Mode, CampResult = result });
        history.Add(account, room, result);
        rooms.Remove(room.Id);
        if (account.Room == room)
            account.Room = null;
        room.Dispose();
    }
}
