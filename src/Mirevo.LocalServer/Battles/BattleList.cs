using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The running matches. A player is in one at a time.</summary>
sealed class BattleList(BattleData data, MatchRewards rewards, MatchHistory history, ServerThread server, ServerOptions options) : IDisposable
{
    /// <summary>Matches of the cast are numbered from here. The client takes only 31 bits.</summary>
    public const uint FirstShown = 2_000_000_000;

    /// <summary>In so many matches the computer players hold back.</summary>
    const uint FirstMatches = 5;

    readonly Dictionary<ulong, BattleRoom> rooms = [];

    /// <summary>With the people who took part, also when they have left before.</summary>
    public event Action<IReadOnlyList<Account>, CSDTPvpCampResult>? Closed;

    public BattleRoom? Find(ulong id) => rooms.GetValueOrDefault(id);

    public BattleRoom Open(PVPMODE mode, ModeRules rules, IReadOnlyList<Participant> participants)
    {
        var people = participants.Select(participant => participant.Account).OfType<Account>().ToList();
        var id = people.Max(account => account.Save.LastPvpId) % FirstShown + 1;
        while (rooms.ContainsKey(id)) // of other players
            id++;
        foreach (var account in people)
            account.Change(() =>
            {
                account.Save.LastPvpId = id;
                return RESULT.Success;
            });
        var room = Open(id, mode, rules, participants, people[0].Save, TimeSpan.Zero);
        people.ForEach(account => account.Room = room);
        return room;
    }

    /// <summary>A match of the cast, to be watched.</summary>
    /// <param name="looks">Whose game has the pictures that the players show.</param>
    public BattleRoom Show(ShownMatch shown, ModeRules rules, LocalSave looks) =>
        Open(shown.Id, shown.Mode, rules, shown.Participants, looks, options.Clock.GetUtcNow() - shown.Start);

    BattleRoom Open(ulong id, PVPMODE mode, ModeRules rules, IReadOnlyList<Participant> participants, LocalSave looks, TimeSpan age)
    {
        var people = participants.Select(participant => participant.Account).OfType<Account>().ToList();
        var players = Lineup.Describe(participants, looks);
        var areNew = people.Count > 0 && people.All(account => account.Save.Stat.CompetitionCnt < FirstMatches);
        var match = new MatchHost(data.Content, new MatchSetup
        {
            Rules = rules,
            Seed = Random.Shared.Next(),
            Seats = Lineup.Seats(players, areNew ? BotGrade.Gentle : BotGrade.Normal),
            CustomRoom = mode == PVPMODE.Custom,
        });
        var room = new BattleRoom(id, mode, players, match, options, age);
        room.PlayerDone += (seat, result) => server.Post(() => rewards.Give(participants[seat].Account!, room, result));
        room.Over += result => server.Post(() => Close(people, room, result));
        rooms.Add(id, room);
        return room;
    }

    public void Dispose()
    {
        foreach (var room in rooms.Values)
            room.Dispose();
    }

    void Close(List<Account> people, BattleRoom room, CSDTPvpCampResult result)
    {
        // The client closes the link itself when it has this.
        room.Notify(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd { PvpId = room.Id, Mode = room.Mode, CampResult = result });
        rooms.Remove(room.Id);
        foreach (var account in people)
        {
            history.Add(account, room, result);
            if (account.Room == room)
                account.Room = null;
        }
        Closed?.Invoke(people, result);
        room.Dispose();
    }
}
