using System.Security.Cryptography;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The running matches. A player is in one at a time.</summary>
sealed class BattleList(BattleData data, People cast, MatchRewards rewards, MatchHistory history, ServerThread server, ServerOptions options) : IDisposable
{
    readonly Dictionary<ulong, BattleRoom> rooms = [];

    /// <summary>With the people who took part, also when they have left before.</summary>
    public event Action<IReadOnlyList<Account>, CSDTPvpCampResult>? Closed;

    /// <summary>
    /// Grows from match to match in its upper half. Only its players know the lower one, by which they get in; the client keeps a
    /// number of 31 bits of it.
    /// </summary>
    public static ulong NextId(ulong last) => (last >> 32) + 1 << 32 | (uint)RandomNumberGenerator.GetInt32(1, int.MaxValue);

    public BattleRoom? Find(ulong id) => rooms.GetValueOrDefault(id);

    public BattleRoom Open(MatchKind kind, ModeRules rules, IReadOnlyList<Participant> participants, IReadOnlyList<TeamMember> onlookers)
    {
        var people = participants.Select(participant => participant.Account).OfType<Account>().ToList();
        var id = NextId(people.Max(account => account.Save.LastPvpId));
        foreach (var account in people)
            account.Change(() =>
            {
                account.Save.LastPvpId = id;
                return RESULT.Success;
            });
        var room = Open(id, kind, rules, participants, onlookers, people[0].Save, TimeSpan.Zero);
        foreach (var account in people.Concat(onlookers.Select(member => member.Account!)))
            account.Room = room;
        return room;
    }

    /// <summary>A match of the cast, to be watched.</summary>
    /// <param name="looks">Whose game has the pictures that the players show.</param>
    public BattleRoom Show(ShownMatch shown, ModeRules rules, LocalSave looks) =>
        Open(shown.Id, new(shown.Mode), rules, shown.Participants, [], looks, options.Clock.GetUtcNow() - shown.Start);

    BattleRoom Open(ulong id, MatchKind kind, ModeRules rules, IReadOnlyList<Participant> participants, IReadOnlyList<TeamMember> onlookers,
        LocalSave looks, TimeSpan age)
    {
        var people = participants.Select(participant => participant.Account).OfType<Account>().ToList();
        var players = Lineup.Describe(participants, cast, looks);
        var match = new MatchHost(data.Content, new MatchSetup
        {
            Rules = rules,
            Seed = Random.Shared.Next(),
            Seats = Lineup.Seats(players, [.. people.Select(account => account.Save)], data.Content.Rivals),
            Referees = onlookers.Count(member => member.Group == TEAMGROUP.TypeReferee),
            CustomRoom = kind.Mode == PVPMODE.Custom,
        });
        var room = new BattleRoom(id, kind, players, Lineup.Describe(onlookers), match, options, age);
        room.PlayerDone += (seat, result) => server.Post(() => rewards.Give(participants[seat].Account!, room, result));
        room.Over += result => server.Post(() => Close(people, [.. onlookers.Select(member => member.Account!)], room, result));
        rooms.Add(id, room);
        return room;
    }

    public void NextPhase()
    {
        foreach (var room in rooms.Values)
            room.NextPhase();
    }

    public void Dispose()
    {
        foreach (var room in rooms.Values)
            room.Dispose();
    }

    void Close(List<Account> people, List<Account> onlookers, BattleRoom room, CSDTPvpCampResult result)
    {
        foreach (var account in onlookers.Where(account => account.Room == room))
        {
            var status = MatchReport.StatusOf(room, result);
            status.Observer = true;
            (account.Battle ?? account.Lobby)?.Notify(CSMsgID.NtfPvpStatus, status);
        }
        // The client closes the link itself when it has this.
        room.Notify(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd { PvpId = room.Id, Mode = room.Mode, CampResult = result });
        rooms.Remove(room.Id);
        people.ForEach(account => history.Add(account, room, result));
        people.AddRange(onlookers);
        foreach (var account in people.Where(account => account.Room == room))
            account.Room = null;
        Closed?.Invoke(people, result);
        room.Dispose();
    }
}
