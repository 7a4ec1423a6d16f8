namespace Mirevo.LocalServer.Cups;

/// <summary>Draws the groups of a cup. People always share one.</summary>
sealed class CupDraw(CupCalendar calendar, CupBook book, CastCups alone, BattleData data, BattleList battles, ShownMatches shown,
    TeamList teams, AccountList accounts, ServerThread thread)
{
    const int GroupSize = 8;

    /// <summary>Matches that go on without people, and whose next round is drawn; each by the first who played.</summary>
    readonly HashSet<(MatchKind, Account)> _decided = [];

    /// <summary>Raised when somebody's groups have changed, except for those of a new round: the end of the old one tells them.</summary>
    public event Action<Account>? Drawn;

    /// <summary>The last match of a draw is over. Tells who was in it, and the winner's name if it is one of the cast.</summary>
    public event Action<TournamentData, IReadOnlyList<Account>, string?>? Decided;

    /// <summary>The player's own in the running round; null before it is drawn.</summary>
    public static CSDTBattleGroup? GroupOf(Account account, ulong cup) => account.Save.Cups.GetValueOrDefault(cup) is { Enroll: true } entry
        ? CupBook.StateOf(entry, entry.EnrollClass).Groups.Values
            .FirstOrDefault(group => group.Players.GetValueOrDefault(account.Id) == entry.Round) : null;

    /// <summary>Whether somebody still plays whom those who are out can watch.</summary>
    public bool IsPlayedOn(ulong cup) => alone.PlaysRestOf(cup) || accounts.All.Any(
        account => (account.Lobby ?? account.Battle) != null && book.Check(account.Save, cup, inRoom: true, out _) == RESULT.Success);

    /// <summary>
    /// Everybody who has signed up and is there begins together, with those of the cast who don't play yet. Who was away when others began
    /// meets people whose places aren't decided elsewhere, as long as there are any.
    /// </summary>
    public void Begin(CSDTTournament entry)
    {
        var players = accounts.All.Where(other => other.Lobby != null && other.Save.Cups.GetValueOrDefault(entry.Id)?.Round == entry.Round
            && GroupOf(other, entry.Id) == null).ToList();
        var cast = FreeCast(entry.Id).Take(PlayersIn(entry) - players.Count)
            .OrderBy(shown.IsPlaying); // the first of them meet people, who could see them somewhere else
        Draw(entry.Id, entry.Round, PeopleFirst(players, cast), players);
    }

    /// <summary>
    /// Whoever comes while others wait for the first match of the same round sits down with them, in place of one of the cast.
    /// </summary>
    /// <returns>False if there is no place, or if they were drawn into different groups.</returns>
    public bool TryJoin(Account account, Account host, ulong cup)
    {
        var groups = GroupsOf(host.Save.Cups[cup], host.Save.Cups[cup].Round).Select(static group => group.Value).ToList();
        if (calendar.Find(cup) is not { BattleGroupDistribution: BATTLEGROUPTYPE.BattlegroupFixed } || host.Save.Cups[cup].LastGameId != 0
            || groups.Exists(group => group.Players.ContainsKey(account.Id))
            || GroupOf(host, cup)!.Players.Keys.LastOrDefault(static id => CastList.Find(id) != null) is not { } left)
            return false;
        Replace(left, account.Id, host, cup);
        Release(account, cup);
        File(account, cup, groups);
        Drawn?.Invoke(account);
        return true;
    }

    /// <summary>Others of the cast come for those who have found another match since the draw.</summary>
    public void ReplaceBusy(Account host, ulong cup)
    {
        var players = GroupOf(host, cup)!.Players;
        foreach (var (busy, free) in players.Keys.Intersect(battles.ComputerPlayers).Zip(FreeCast(cup).Except(players.Keys)).ToList())
            Replace(busy, free, host, cup);
    }

    /// <summary>For everybody who knows the host's group, also those who are out.</summary>
    public void Replace(string left, string joined, Account host, ulong cup)
    {
        var round = host.Save.Cups[cup].Round;
        foreach (var other in accounts.All.Where(other => Group(other) != null).ToList())
        {
            other.Change(() =>
            {
                var players = Group(other)!.Players;
                players.Remove(left);
                players[joined] = round;
                return RESULT.Success;
            });
            Drawn?.Invoke(other);
        }

        CSDTBattleGroup? Group(Account other) => other.Save.Cups.GetValueOrDefault(cup) is { Enroll: true } entry
            ? GroupsOf(entry, round).Find(group => group.Value.Players.ContainsKey(host.Id)).Value : null;
    }

    /// <summary>Those first who have no group yet, and no team: the others play elsewhere, or soon will, or are out.</summary>
    public IEnumerable<string> FreeCast(ulong cup)
    {
        var drawn = accounts.All.Select(other => other.Save.Cups.GetValueOrDefault(cup)).OfType<CSDTTournament>()
            .Where(static other => other.Enroll).SelectMany(static other => CupBook.StateOf(other, other.EnrollClass).Groups.Values)
            .SelectMany(static group => group.Players.Keys).ToHashSet();
        return CupBook.CastOf(cup, int.MaxValue).Except(battles.ComputerPlayers).OrderBy(id => drawn.Contains(id) || teams.Has(id));
    }

    /// <summary>The own group didn't wait for a player who was away. Whoever is back plays the round with others.</summary>
    public void Release(Account account, ulong cup) => account.Change(() =>
    {
        var entry = account.Save.Cups[cup];
        foreach (var (number, _) in GroupsOf(entry, entry.Round))
            CupBook.StateOf(entry, entry.EnrollClass).Groups.Remove(number);
        return RESULT.Success;
    });

    /// <summary>
    /// All people are out of a match that goes on. Whoever has a good place needn't wait for its end: those who are still in it go on, too.
    /// </summary>
    public void Leave(IReadOnlyList<Account> played, MatchKind kind, CSDTPvpCampResult result)
    {
        var left = result.Camp.SelectMany(camp => camp.PlayerStat).Count(player => !player.IsDeath);
        if (played.Any(account => GoesOn(account, kind)) && RoundOf(kind) is { } round && left <= CupBook.PlacesToGoOn(round)
            && _decided.Add((kind, played[0])))
            DrawNext(played, kind, result);
    }

    public void End(IReadOnlyList<Account> played, MatchKind kind, CSDTPvpCampResult result)
    {
        if (kind.Cup != 0 && !_decided.Remove((kind, played[0])))
            DrawNext(played, kind, result);
    }

    /// <summary>
    /// Keeps those together who have more matches in a round. After the last one the other groups play theirs, beside the lobby, and the
    /// next round is drawn of those who go on. Without players among them the cast goes on alone.
    /// </summary>
    void DrawNext(IReadOnlyList<Account> played, MatchKind kind, CSDTPvpCampResult result)
    {
        var players = played.Where(account => GoesOn(account, kind)).ToList();
        if (calendar.Find(kind.Cup) is not { } cup || calendar.DivisionOf(cup) is not { } division
            || RoundOf(kind) is not { } round)
            return;
        if (round.TournamentGamesIds[^1] != kind.CupGame)
        {
            var all = result.Camp.SelectMany(camp => camp.PlayerStat).Select(player => player.Id);
            if (players.Count > 0 && GroupOf(players[0], kind.Cup) == null)
                Draw(kind.Cup, round.TournamentRoundId, PeopleFirst(players, all), players);
            return;
        }
        if (cup.BattleGroupDistribution != BATTLEGROUPTYPE.BattlegroupFixed
            || played[0].Save.Cups.GetValueOrDefault(kind.Cup) is not { } entry)
            return;
        var told = accounts.All.Where(other => other.Save.Cups.GetValueOrDefault(kind.Cup) is { Enroll: true } one
            && GroupsOf(one, round.TournamentRoundId).Exists(group => group.Value.Players.ContainsKey(played[0].Id))).ToList();
        if (division.TournamentRoundIds.SkipWhile(id => id != round.TournamentRoundId).Skip(1).ToList() is not [var next, ..] left)
        {
            Decided?.Invoke(cup, told, CastList.Find(result.Camp[0].PlayerStat[0].Id)?.Name);
            return;
        }
        var groups = GroupsOf(entry, round.TournamentRoundId).Select(static group => group.Value.Players.Keys.ToList())
            .Where(group => !group.Contains(played[0].Id)).ToList();
        var goOn = CupBook.PlacesToGoOn(round);
        var best = result.Camp.SelectMany(camp => camp.PlayerStat).Select(player => player.Id).Take(goOn)
            .Except(players.Select(account => account.Id)).ToList();
        Task.Run(() =>
        {
            var others = groups.SelectMany(
                group => CastMatch.Play(data, kind.Mode, Random.Shared.Next()).Take(goOn).Select(seat => group[seat])).ToList();
            thread.Post(() =>
            {
                if (players.Count > 0)
                    Draw(kind.Cup, next, PeopleFirst(players, best.Concat(others)), told, isNext: true);
                else
                    alone.PlayRest([.. left.Select(id => new TournamentDesc
                        { TournamentID = kind.Cup, TNClass = division.TournamentClassId, TNClassRound = id })],
                        CastFor(best.Concat(others)), (begun, ids) => Draw(kind.Cup, begun, ids, told, isNext: true),
                        winner => Decided?.Invoke(cup, told, winner));
            });
        });
    }

    /// <summary>By the numbers that they have for the player.</summary>
    static List<KeyValuePair<uint, CSDTBattleGroup>> GroupsOf(CSDTTournament entry, ulong round) =>
        [.. CupBook.StateOf(entry, entry.EnrollClass).Groups.Where(group => group.Value.Players.Values.First() == round)];

    bool GoesOn(Account account, MatchKind kind) => book.Check(account.Save, kind.Cup, inRoom: true, out _) == RESULT.Success;

    /// <summary>Null when the cup is over.</summary>
    TournamentRoundData? RoundOf(MatchKind kind) => calendar.Find(kind.Cup) == null ? null : calendar.RoundWith(kind.CupGame);

    /// <summary>Somebody of the cast for everybody who isn't of it, and has left early.</summary>
    static List<CastMember> CastFor(IEnumerable<string> ids)
    {
        var members = ids.Select(CastList.Find).ToList();
        var others = new Queue<CastMember>(CastList.All.Except(members.OfType<CastMember>()));
        return [.. members.Select(member => member ?? others.Dequeue())];
    }

    /// <summary>Each round has half of the groups of the one before.</summary>
    int PlayersIn(CSDTTournament entry) => calendar.Find(entry.Id) is { } cup && calendar.DivisionOf(cup) is { } division
        ? Math.Max(GroupSize, division.PlayerMaxLimit >> division.TournamentRoundIds.IndexOf(entry.Round)) : GroupSize;

    /// <summary>So they share a group.</summary>
    static IEnumerable<string> PeopleFirst(IEnumerable<Account> players, IEnumerable<string> all) =>
        players.Select(account => account.Id).Union(all);

    /// <param name="told">Also those who are out, or have missed their match, see who goes on.</param>
    /// <param name="isNext">Another round has ended with it.</param>
    void Draw(ulong cup, ulong round, IEnumerable<string> ids, IEnumerable<Account> told, bool isNext = false)
    {
        if (calendar.Find(cup) == null)
            return; // midnight has come while the other groups were playing
        List<CSDTBattleGroup> drawn =
            [.. ids.Chunk(GroupSize).Select(group => new CSDTBattleGroup { Players = { group.ToDictionary(id => id, _ => round) } })];
        foreach (var account in told)
        {
            if (account.Save.Cups.GetValueOrDefault(cup) is not { Enroll: true } entry || isNext && entry.RankInfo.Count == 0)
                continue; // has begun anew
            if (entry.Round == round && GroupOf(account, cup) != null)
                continue; // was faster than the other groups, and has a room
            var added = File(account, cup, drawn);
            if (isNext)
                account.Notify(CSMsgID.NtfRoundEnd, new CSNtfTournamentRoundEnd { TournamentId = cup, ClassId = entry.EnrollClass,
                    RoundId = calendar.RoundBefore(round), Groups = { added } });
            else
                Drawn?.Invoke(account);
        }
    }

    /// <returns>Copies, by the numbers that they have for this player.</returns>
    static Dictionary<uint, CSDTBattleGroup> File(Account account, ulong cup, List<CSDTBattleGroup> drawn)
    {
        Dictionary<uint, CSDTBattleGroup> added = [];
        account.Change(() =>
        {
            var entry = account.Save.Cups[cup];
            var groups = CupBook.StateOf(entry, entry.EnrollClass).Groups;
            var first = groups.Keys.DefaultIfEmpty().Max() + 1;
            for (var i = 0; i < drawn.Count; i++)
                added.Add(first + (uint)i, drawn[i].Clone()); // each player's changes by itself
            groups.Add(added);
            if (drawn.FindIndex(group => group.Players.ContainsKey(account.Id)) is >= 0 and var own)
                entry.GroupIdx = (int)first + own;
            return RESULT.Success;
        });
        return added;
    }
}
