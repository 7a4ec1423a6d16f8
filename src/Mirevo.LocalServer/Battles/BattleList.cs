using System.Security.Cryptography;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The running matches. A player is in one at a time.</summary>
sealed class BattleList(BattleData data, People cast, AccountList accounts, MatchRewards rewards, MatchHistory history,
    JournalFolder journals, MapCatalogue maps, SaveWriter saves, ServerThread server, ServerOptions options) : IDisposable
{
    readonly Dictionary<ulong, BattleRoom> _rooms = [];

    /// <summary>With the people who took part, also when they have left before.</summary>
    public event Action<IReadOnlyList<Account>, MatchKind, CSDTPvpCampResult>? Closed;

    /// <summary>The same, for matches that say something about the game. The tutorial always goes the same way.</summary>
    public event Action<CSDTPvpCampResult>? Counted;

    /// <summary>
    /// Grows from match to match in its upper half. The lower one can't be guessed; the client keeps a number of 31 bits of it.
    /// </summary>
    public static ulong NextId(ulong last) => NumberWithin(last + (1ul << 32));

    static ulong NumberWithin(ulong match) => match >> 32 << 32 | (uint)RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>The cast in all running matches of people. Their own can wait, whether somebody watches them or not.</summary>
    public IEnumerable<string> ComputerPlayers => _rooms.Values.Where(static room => room.People.Any())
        .SelectMany(room => room.Players).Where(player => player.IsRobot).Select(player => player.Id);

    /// <summary>Where a member of the cast plays with people.</summary>
    public BattleRoom? FindWith(string member) =>
        _rooms.Values.FirstOrDefault(room => room.Players.Any(player => player.IsRobot && player.Id == member));

    public BattleRoom? Find(ulong id) => _rooms.GetValueOrDefault(id);

    public BattleRoom? FindToWatch(ulong id) => _rooms.Values.FirstOrDefault(room => room.WatchId == id);

    /// <param name="paid">For the entry.</param>
    public BattleRoom Open(MatchKind kind, IReadOnlyList<Participant> participants, IReadOnlyList<TeamMember> onlookers,
        IReadOnlyDictionary<Account, CostEnterPvP> paid, Prizes prizes)
    {
        var people = participants.Select(participant => participant.Account).Concat(onlookers.Select(member => member.Account))
            .OfType<Account>().ToList();
        var id = NextId(people.Max(account => account.Save.LastPvpId));
        foreach (var account in people)
            account.Change(() =>
            {
                account.Save.LastPvpId = id;
                account.Save.Entry = paid.GetValueOrDefault(account) ?? new();
                if (kind.Map != 0)
                    account.Save.PlayedMaps[(uint)kind.Map] = Calendar.Now(options.Clock);
                return RESULT.Success;
            });
        var opening = Describe(id, kind, participants, onlookers, people[0].Save, options.Clock.GetUtcNow());
        opening.Prizes.Add(prizes.ByPlace);
        opening.Stakes.Add(prizes.Stakes.ToDictionary());
        var room = Open(opening, TimeSpan.Zero, journals.Begin(opening));
        foreach (var account in people)
            account.Room = room;
        return room;
    }

    /// <summary>A match of the cast, to be watched.</summary>
    /// <param name="looks">Whose game has the pictures that the players show.</param>
    public BattleRoom Show(ShownMatch shown, LocalSave looks) =>
        Open(Describe(shown.Id, new(shown.Mode), shown.Participants, [], looks, shown.Start, shown.Seed),
            options.Clock.GetUtcNow() - shown.Start, journal: null);

    /// <summary>The server has ended during this player's match. Others may have come back to it before.</summary>
    public bool IsInterrupted(Account account)
    {
        var id = account.Save.LastPvpId;
        return account is { Room: null, Save.Entry: not null } && (Find(id)?.IsAwaited(account.Id) ?? journals.Has(id));
    }

    /// <summary>The same, by the number for those who watch.</summary>
    public bool IsWatchInterrupted(ulong watchId) => FindToWatch(watchId) == null && journals.HasWatched(watchId);

    /// <summary>Leads a player back into the match that was running when the server ended.</summary>
    /// <returns>False if the match is lost.</returns>
    public bool TryReturn(Account account)
    {
        var (id, rewarded) = (account.Save.LastPvpId, account.Save.RewardedPvpId);
        if (account.Room != null)
            return true;
        var isFirst = Find(id) == null;
        if ((Find(id) ?? Restore(id)) is not { } room)
            return account.Save.Entry == null || rewarded == id;
        if (room.IsOver)
            return true;
        if (isFirst && (!room.IsAwaited(account.Id) || room.IsAway(account.Id)))
            PutBack(room, account);
        else if (room.IsAwaited(account.Id))
            account.Room = room;
        return true;
    }

    /// <summary>The match goes on waiting for those who still play. Else they would have to come soon after this player.</summary>
    void PutBack(BattleRoom room, Account account)
    {
        Release(account, room);
        _rooms.Remove(room.Id);
        room.Dispose();
    }

    /// <summary>The match is over for this player, who can't lose it any more.</summary>
    public static void Release(Account account, BattleRoom room)
    {
        if (account.Room == room)
            account.Room = null;
        if (account.Save.LastPvpId == room.Id)
            account.Change(() =>
            {
                account.Save.Entry = null;
                return RESULT.Success;
            });
    }

    /// <summary>Goes on with a match that the end of the server has cut off.</summary>
    BattleRoom? Restore(ulong id)
    {
        if (!journals.Has(id))
            return null;
        if (journals.TryOpen(id, out var opening, out var journal))
        {
            var room = Open(opening, TimeSpan.Zero, journal);
            if (journal.Past.Count == 0 || room.TryRestore())
                return room;
            _rooms.Remove(id);
            room.Dispose();
        }
        journals.SetAside(id);
        return null;
    }

    MatchOpening Describe(ulong id, MatchKind kind, IReadOnlyList<Participant> participants, IReadOnlyList<TeamMember> onlookers,
        LocalSave looks, DateTimeOffset start, int? seed = null)
    {
        var players = Lineup.Describe(participants, cast, looks);
        var people = participants.Select(participant => participant.Account?.Save).OfType<LocalSave>().ToList();
        var rivals = maps.VariantOf(kind) is { Gentle: true }
            ? new([.. players.Select(player => player.IsRobot ? BotGrade.Gentle : BotGrade.Normal)], RivalTable.All)
            : Lineup.Grades(kind.Mode, players, people, data.Content.Rivals);
        return new()
        {
            Id = id,
            WatchId = people.Count == 0 ? id : NextId(id),
            Seed = seed ?? MatchEnvironment.Seed(),
            Mode = kind.Mode,
            SubMode = kind.SubMode,
            WeekRule = kind.WeekRule,
            Map = kind.Map,
            Variant = kind.Variant,
            Cup = kind.Cup,
            CupGame = kind.CupGame,
            Created = start.ToUnixTimeSeconds(),
            Players = { players },
            Onlookers = { Lineup.Describe(onlookers) },
            Grades = { rivals.Grades.Select(grade => (int)grade) },
            Attention = rivals.Attention,
            Numbers = { people.Concat(onlookers.Select(member => member.Account!.Save))
                .ToDictionary(person => person.Id, _ => NumberWithin(id)) },
        };
    }

    BattleRoom Open(MatchOpening opening, TimeSpan age, MatchJournal? journal)
    {
        var beans = maps.VariantOf(MatchKind.Of(opening))?.Beans;
        var match = new MatchHost(data.Content, new MatchSetup
        {
            Rules = data.Find(MatchKind.Of(opening))!,
            Seed = opening.Seed,
            Seats = Lineup.Seats(opening, beans),
            GambleScript = string.Join('\n', beans?.Rules ?? []),
            Referees = opening.Onlookers.Count(person => person.TeamGroup == TEAMGROUP.TypeReferee),
            CustomRoom = opening.Mode == PVPMODE.Custom,
        });
        var room = new BattleRoom(opening, match, journal, options, age);
        room.PlayerDone += (seat, result, deeds) => server.Post(() =>
        {
            if (!room.Kind.IsTutorial && accounts.Find(room.Players[seat].Id) is { } account)
                rewards.Give(account, room, result, deeds);
        });
        room.Over += result => server.Post(() => Close(room, result));
        _rooms.Add(opening.Id, room);
        return room;
    }

    /// <summary>Ends a match that nobody has entered. It counts for nobody.</summary>
    public void CallOff(BattleRoom room)
    {
        _rooms.Remove(room.Id);
        foreach (var account in room.People.Select(accounts.Find).OfType<Account>())
            Release(account, room);
        room.Dispose();
        journals.Delete(room.Id);
    }

    /// <returns>That of the latest match.</returns>
    public RoundPhase NextPhase()
    {
        var phase = RoundPhase.GameOver;
        foreach (var room in _rooms.Values)
            phase = room.NextPhase();
        return phase;
    }

    public void Dispose()
    {
        foreach (var room in _rooms.Values)
            room.Dispose();
    }

    void Close(BattleRoom room, CSDTPvpCampResult result)
    {
        var people = room.People.Select(accounts.Find).OfType<Account>().ToList();
        foreach (var account in people)
            MatchRewards.ShowWinners(account, room, result);
        foreach (var account in accounts.All.Where(account => account.Watched == room
            || account.Room == room && room.Onlookers.Any(person => person.Id == account.Id)))
        {
            var status = MatchReport.StatusOf(room, account.Id, result);
            status.Observer = true;
            rewards.ShowTo(account, room, result);
            (account.Battle ?? account.Lobby)?.Notify(CSMsgID.NtfPvpStatus, status);
            account.Watched = null;
        }
        // The client closes the link itself when it has this.
        room.TellEnd(result);
        // Who has just left as the last one still reads the results.
        foreach (var account in people.Where(account => account.Battle == null))
            account.Lobby?.Notify(CSMsgID.NtfPvpEnd, MatchReport.EndOf(room, account.Id, result));
        _rooms.Remove(room.Id);
        if (!room.Kind.IsTutorial)
        {
            foreach (var account in people.Where(account => room.Players.Any(player => player.Id == account.Id)))
                history.Add(account, room, result);
            Counted?.Invoke(result);
        }
        foreach (var account in people)
            Release(account, room);
        Closed?.Invoke(people, room.Kind, result);
        room.Dispose();
        saves.Afterwards(() => journals.Delete(room.Id)); // not before the rewards are on the disk
    }
}
