namespace Mirevo.LocalServer.Battles;

/// <summary>
/// What the cast plays at the moment. It follows from the clock, so it is the same after the server has ended and begun again.
/// </summary>
sealed class ShownMatches(People people, AccountList accounts, CastCups cups, TimeProvider clock)
{
    const int Tables = 12, Places = 8;

    /// <summary>Friends of a player sit down only every so many matches: they have time for the player.</summary>
    const int FriendsPause = 3;

    /// <summary>Between two matches at a table.</summary>
    static readonly TimeSpan pause = TimeSpan.FromMinutes(1);
    static readonly PVPMODE[] modes = [PVPMODE.Mirevo, PVPMODE.MirevoRank, PVPMODE.TeamBattle];

    readonly ShownMatch?[] tables = new ShownMatch?[Tables];

    /// <summary>The latest first.</summary>
    public IEnumerable<ShownMatch> Current
    {
        get
        {
            var now = clock.GetUtcNow();
            for (var table = 0; table < Tables; table++)
                if (tables[table] is not { } match || now >= match.End + pause || now < match.Start)
                    tables[table] = At(table, now);
            return tables.OfType<ShownMatch>().Where(match => now < match.End).OrderByDescending(match => match.Start);
        }
    }

    public ShownMatch? Find(ulong id) => ShownMatch.IsId(id) ? Current.Concat(cups.Current).FirstOrDefault(match => match.Id == id) : null;

    /// <summary>What a member of the cast plays now, cups included.</summary>
    public ShownMatch? Of(string playerId) => Current.Concat(cups.Current).FirstOrDefault(match => match.Has(playerId));

    /// <summary>All of the cast whose match can be watched now.</summary>
    public HashSet<string> Players() =>
        [.. Current.Concat(cups.Current).SelectMany(match => match.Participants).Select(player => player.Cast).OfType<CastMember>()
            .Select(member => member.Id)];

    ShownMatch At(int table, DateTimeOffset now)
    {
        var mode = modes[table % modes.Length];
        var turn = ShownMatch.LengthOf(mode) + pause;
        var since = now - DateTimeOffset.UnixEpoch + turn * table / Tables;
        var number = since.Ticks / turn.Ticks * Tables + table;
        var seed = new Random((int)(number % int.MaxValue)).Next();
        return new(ShownMatch.IdOf(number, seed), mode, now - TimeSpan.FromTicks(since.Ticks % turn.Ticks), seed,
            Lineup.Fill([], mode == PVPMODE.TeamBattle ? 2 : 1, people, SeatedAt(table, number, seed)));
    }

    /// <summary>Nobody sits at two tables.</summary>
    IEnumerable<CastMember> SeatedAt(int table, long number, int seed) =>
        CastList.Pick(CastList.All.Count, seed).Where(member => member.Number % Tables == table)
        .OrderBy(member => (member.Number + number / Tables) % FriendsPause != 0
            && accounts.All.Any(account => account.Save.Follows.ContainsKey(member.Id))).Take(Places);
}
