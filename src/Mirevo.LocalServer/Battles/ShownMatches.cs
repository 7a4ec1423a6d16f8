namespace Mirevo.LocalServer.Battles;

/// <summary>
/// What the cast plays at the moment, and who has time for another match. What is played follows from the clock, so it goes on when the
/// server has ended and begun again.
/// </summary>
sealed class ShownMatches(People people, AccountList accounts, CastCups cups, CupBook book, BattleList battles, TeamList teams,
    IStateStore saves, Action<string> log, TimeProvider clock)
{
    const int Tables = 12, Places = 8;

    /// <summary>Friends of a player sit down only every so many matches: they have time for the player.</summary>
    const int FriendsPause = 3;

    /// <summary>Between two matches at a table.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromMinutes(1);
    static readonly PVPMODE[] _modes = [PVPMODE.Mirevo, PVPMODE.MirevoRank, PVPMODE.TeamBattle];

    readonly ShownMatch?[] _tables = new ShownMatch?[Tables];
    readonly Book<SeatBook> _seats = new(saves, "tables", () => new(), book => book.Tables.Count > 0, log);

    /// <summary>The latest first.</summary>
    public IEnumerable<ShownMatch> Current
    {
        get
        {
            var now = clock.GetUtcNow();
            for (var table = 0; table < Tables; table++)
                if (_tables[table] is not { } match || now >= match.End + _pause || now < match.Start)
                    _tables[table] = At(table, now);
            return _tables.OfType<ShownMatch>().Where(match => now < match.End).OrderByDescending(match => match.Start);
        }
    }

    public ShownMatch? Find(ulong id) => ShownMatch.IsId(id) ? Current.Concat(cups.Current).FirstOrDefault(match => match.Id == id) : null;

    /// <summary>What a member of the cast plays now, cups included.</summary>
    public ShownMatch? Of(string playerId) => Current.Concat(cups.Current).FirstOrDefault(match => match.Has(playerId));

    /// <summary>Whether a member of the cast is in a match, with players or without. For players the cast's own tables can wait.</summary>
    public bool IsPlaying(string playerId) => Of(playerId) != null && !teams.Has(playerId) || battles.ComputerPlayers.Contains(playerId);

    /// <summary>
    /// Who of the cast has time for a match, in any order. Nobody is in two at once, unless there are too few for another one.
    /// </summary>
    /// <param name="awaited">Those whose match is about to begin.</param>
    public IReadOnlyList<CastMember> Free(params IEnumerable<string> awaited)
    {
        var all = CastList.Pick(CastList.All.Count, Random.Shared.Next()).ToList();
        var busy = Current.SelectMany(MembersOf).Concat(Elsewhere()).Concat(awaited).ToHashSet();
        var free = all.FindAll(member => !busy.Contains(member.Id));
        return free.Count >= Places ? free : all;
    }

    ShownMatch At(int table, DateTimeOffset now)
    {
        var mode = _modes[table % _modes.Length];
        var turn = ShownMatch.LengthOf(mode) + _pause;
        var since = now - DateTimeOffset.UnixEpoch + turn * table / Tables;
        var number = since.Ticks / turn.Ticks * Tables + table;
        var seed = new Random((int)(number % int.MaxValue)).Next();
        return new(ShownMatch.IdOf(number, seed), mode, now - TimeSpan.FromTicks(since.Ticks % turn.Ticks), seed,
            Lineup.Fill([], mode == PVPMODE.TeamBattle ? 2 : 1, people, SeatedAt(table, number, seed)));
    }

    /// <summary>The same until the match ends, whoever has time meanwhile.</summary>
    IEnumerable<CastMember> SeatedAt(int table, long number, int seed)
    {
        var id = ShownMatch.IdOf(number, seed);
        if (_seats.Content.Tables.GetValueOrDefault(table) is not { } seated || seated.Match != id)
        {
            _seats.Content.Tables[table] = seated =
                new() { Match = id, Members = { SitDown(table, number, seed).Select(static member => member.Id) } };
            _seats.Store();
        }
        return seated.Members.Select(CastList.Find).OfType<CastMember>();
    }

    /// <summary>Nobody sits at two tables.</summary>
    IEnumerable<CastMember> SitDown(int table, long number, int seed)
    {
        var busy = Elsewhere().ToHashSet();
        return CastList.Pick(CastList.All.Count, seed).Where(member => member.Number % Tables == table)
            .OrderBy(member => busy.Contains(member.Id))
            .ThenBy(member => (member.Number + number / Tables) % FriendsPause != 0
                && accounts.All.Any(account => account.Save.Follows.ContainsKey(member.Id))).Take(Places);
    }

    /// <summary>Who is in a cup, in a match of players, or in a room or team where one begins.</summary>
    IEnumerable<string> Elsewhere() => cups.Current.SelectMany(MembersOf).Concat(book.Awaited).Concat(battles.ComputerPlayers)
        .Concat(teams.All.SelectMany(team => team.Members).Select(member => member.Cast?.Id).OfType<string>());

    static IEnumerable<string> MembersOf(ShownMatch match) => match.Participants.Select(player => player.Cast!.Id);
}
