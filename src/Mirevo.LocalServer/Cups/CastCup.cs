namespace Mirevo.LocalServer.Cups;

/// <summary>A cup that the cast plays among itself: half an hour for each round, and half as many groups in the next.</summary>
sealed class CastCup
{
    const int GroupSize = 8, GoOn = 4;
    static readonly TimeSpan round = TimeSpan.FromMinutes(30), later = TimeSpan.FromMinutes(4);

    readonly long number;
    readonly DateTimeOffset start;
    readonly IReadOnlyList<TournamentDesc>? names;
    readonly Action<ulong, IEnumerable<string>>? roundBegan;
    readonly int groups;
    ShownMatch[][] rounds;
    Task<ShownMatch[][]>? played;
    Task<string>? winner;
    bool isWinnerTold;

    /// <param name="number">No other cup has it.</param>
    /// <param name="names">The rounds of a cup that players were in before; null for a cup of the cast's own, which is announced.</param>
    /// <param name="roundBegan">Hears who plays in a round of them, group by group.</param>
    public CastCup(long number, DateTimeOffset start, IReadOnlyList<CastMember> players, IReadOnlyList<TournamentDesc>? names = null,
        Action<ulong, IEnumerable<string>>? roundBegan = null)
    {
        (this.number, this.start, this.names, this.roundBegan, groups) = (number, start, names, roundBegan, players.Count / GroupSize);
        rounds = [Groups(0, players)];
        TellFrom(0);
    }

    /// <summary>Whose rest it is; 0 for a cup of the cast's own.</summary>
    public ulong Of => names?[0].TournamentID ?? 0;

    public DateTimeOffset End => start + round * Rounds;

    public IEnumerable<CSDTThirdPvpInfo> Announcements => Enumerable.Range(0, Rounds).Select(index => new CSDTThirdPvpInfo
    {
        ID = AnnouncementOf(index),
        Title = "Cast_Cup",
        Content = $"Cast_Cup_Round_{index + 1}",
        PvpStartTime = (start + round * index).ToUnixTimeSeconds(),
        PvpEndTime = (start + round * index + later * (GroupsIn(index) - 1) + ShownMatch.LengthOf(PVPMODE.Mirevo)).ToUnixTimeSeconds(),
    });

    int Rounds => int.Log2(groups) + 1;

    /// <summary>A later round needs the winners of the one before. Playing it takes a moment, and nobody waits for it.</summary>
    public IEnumerable<ShownMatch> Matches(BattleData data, DateTimeOffset now)
    {
        if (played is { IsCompleted: true } ready)
        {
            played = null;
            var known = rounds.Length;
            rounds = ready.Result;
            TellFrom(known);
        }
        var begun = Math.Min(Rounds, 1 + (int)((now - start) / round));
        if (rounds.Length < begun)
            played ??= Task.Run(() => PlayOn(data, begun));
        return rounds.SelectMany(matches => matches);
    }

    /// <summary>Who has won, once: after the final, as soon as that has been played.</summary>
    public string? TakeWinner(BattleData data, DateTimeOffset now)
    {
        if (isWinnerTold || now < start + round * (Rounds - 1) + ShownMatch.LengthOf(PVPMODE.Mirevo))
            return null;
        if (winner == null)
        {
            var final = Matches(data, now).Last();
            if (rounds.Length == Rounds)
                winner = Task.Run(() => final.Participants[CastMatch.Play(data, final.Mode, final.Seed)[0]].Cast!.Name);
        }
        isWinnerTold = winner is { IsCompletedSuccessfully: true };
        return isWinnerTold ? winner!.Result : null;
    }

    void TellFrom(int first)
    {
        for (var index = first; index < rounds.Length; index++)
            roundBegan?.Invoke(names![index].TNClassRound,
                rounds[index].SelectMany(match => match.Participants).Select(seat => seat.Cast!.Id));
    }

    ShownMatch[][] PlayOn(BattleData data, int begun)
    {
        var all = rounds.ToList();
        while (all.Count < begun)
            all.Add(Groups(all.Count,
                all[^1].SelectMany(
                    match => CastMatch.Play(data, match.Mode, match.Seed).Take(GoOn).Select(seat => match.Participants[seat].Cast!))));
        return [.. all];
    }

    ShownMatch[] Groups(int index, IEnumerable<CastMember> players) =>
        [.. players.Chunk(GroupSize).Select((group, place) => Match(index, place, group))];

    ShownMatch Match(int index, int place, CastMember[] group)
    {
        // A number of its own among all matches of the cast: theirs grow by less than one a second.
        var unique = 0x2000_0000 + number * 10 + index * 4 + place;
        var seed = new Random((int)(unique % int.MaxValue)).Next();
        return new(ShownMatch.IdOf(unique, seed), PVPMODE.Mirevo, start + round * index + later * place, seed,
            [.. group.Select((member, seat) => new Participant(null, member, (uint)seat + 1))])
            {
                Announcement = names == null ? AnnouncementOf(index) : 0,
                Cup = names?[index],
            };
    }

    ulong AnnouncementOf(int index) => (ulong)number * 10 + (ulong)index;

    int GroupsIn(int index) => groups >> index;
}
