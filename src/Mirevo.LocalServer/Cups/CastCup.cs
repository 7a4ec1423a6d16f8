namespace Mirevo.LocalServer.Cups;

/// <summary>A cup that the cast plays among itself: half an hour for each round, and half as many groups in the next.</summary>
sealed class CastCup
{
    const int GroupSize = 8, GoOn = 4;
    static readonly TimeSpan _round = TimeSpan.FromMinutes(30);

    readonly long _number;
    readonly DateTimeOffset _start;
    readonly IReadOnlyList<TournamentDesc>? _names;
    readonly Action<ulong, IEnumerable<string>>? _roundBegan;
    readonly int _groups;
    ShownMatch[][] _rounds;
    Task<ShownMatch[][]>? _played;
    Task<string>? _winner;
    bool _isWinnerTold;

    /// <param name="number">No other cup has it.</param>
    /// <param name="names">The rounds of a cup that players were in before; null for a cup of the cast's own, which is announced.</param>
    /// <param name="roundBegan">Hears who plays in a round of them, group by group.</param>
    public CastCup(long number, DateTimeOffset start, IReadOnlyList<CastMember> players, IReadOnlyList<TournamentDesc>? names = null,
        Action<ulong, IEnumerable<string>>? roundBegan = null)
    {
        (_number, _start, _names, _roundBegan, _groups) = (number, start, names, roundBegan, players.Count / GroupSize);
        _rounds = [Groups(0, players)];
        TellFrom(0);
    }

    /// <summary>Whose rest it is; 0 for a cup of the cast's own.</summary>
    public ulong Of => _names?[0].TournamentID ?? 0;

    /// <summary>The end of its texts' keys. Two run at a time, each with a name of its own.</summary>
    public string Name => _number % 2 == 0 ? "Star" : "Comet";

    public DateTimeOffset End => _start + _round * Rounds;

    public IEnumerable<CSDTThirdPvpInfo> Announcements => Enumerable.Range(0, Rounds).Select(index => new CSDTThirdPvpInfo
    {
        ID = AnnouncementOf(index),
        Title = $"Cast_Cup_{Name}",
        Content = $"Cast_Cup_Round_{index + 1}",
        PvpStartTime = (_start + _round * index).ToUnixTimeSeconds(),
        PvpEndTime = (_start + _round * index + ShownMatch.LengthOf(PVPMODE.Mirevo)).ToUnixTimeSeconds(),
    });

    int Rounds => int.Log2(_groups) + 1;

    /// <summary>A later round needs the winners of the one before. Playing it takes a moment, and nobody waits for it.</summary>
    public IEnumerable<ShownMatch> Matches(BattleData data, DateTimeOffset now)
    {
        if (_played is { IsCompleted: true } ready)
        {
            _played = null;
            var known = _rounds.Length;
            _rounds = ready.Result;
            TellFrom(known);
        }
        var begun = Math.Min(Rounds, 1 + (int)((now - _start) / _round));
        if (_rounds.Length < begun)
            _played ??= Task.Run(() => PlayOn(data, begun));
        return _rounds.SelectMany(matches => matches);
    }

    /// <summary>Who has won, once: after the final, as soon as that has been played.</summary>
    public string? TakeWinner(BattleData data, DateTimeOffset now)
    {
        if (_isWinnerTold || now < _start + _round * (Rounds - 1) + ShownMatch.LengthOf(PVPMODE.Mirevo))
            return null;
        if (_winner == null)
        {
            var final = Matches(data, now).Last();
            if (_rounds.Length == Rounds)
                _winner = Task.Run(() => final.Participants[CastMatch.Play(data, final.Mode, final.Seed)[0]].Cast!.Name);
        }
        _isWinnerTold = _winner is { IsCompletedSuccessfully: true };
        return _isWinnerTold ? _winner!.Result : null;
    }

    void TellFrom(int first)
    {
        for (var index = first; index < _rounds.Length; index++)
            _roundBegan?.Invoke(_names![index].TNClassRound,
                _rounds[index].SelectMany(match => match.Participants).Select(seat => seat.Cast!.Id));
    }

    ShownMatch[][] PlayOn(BattleData data, int begun)
    {
        var all = _rounds.ToList();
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
        var unique = 0x2000_0000 + _number * 10 + index * 4 + place;
        var seed = new Random((int)(unique % int.MaxValue)).Next();
        return new(ShownMatch.IdOf(unique, seed), PVPMODE.Mirevo, _start + _round * index, seed,
            [.. group.Select((member, seat) => new Participant(null, member, (uint)seat + 1))])
            {
                Announcement = _names == null ? AnnouncementOf(index) : 0,
                Cup = _names?[index],
            };
    }

    ulong AnnouncementOf(int index) => (ulong)_number * 10 + (ulong)index;
}
