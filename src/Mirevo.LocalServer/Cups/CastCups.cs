namespace Mirevo.LocalServer.Cups;

/// <summary>
/// The cast plays cups among itself all day, to be watched. Like its other matches they follow from the clock. It also ends those that
/// no player is in any more.
/// </summary>
sealed class CastCups(BattleData data, TimeProvider clock)
{
    const int Players = 32;

    /// <summary>What is left of players' cups has numbers of its own, far behind those that follow from the clock.</summary>
    const long FirstRest = 10_000_000;

    /// <summary>A new one begins while the one before is in the middle.</summary>
    static readonly TimeSpan _between = TimeSpan.FromMinutes(45);

    readonly Dictionary<long, CastCup> _running = [];
    readonly List<(CastCup Cup, Action<string> Won)> _rests = [];

    /// <summary>Matches to watch now, the most important first.</summary>
    public IEnumerable<ShownMatch> Current
    {
        get
        {
            var now = clock.GetUtcNow();
            return Running(now).Concat(_rests.Select(static rest => rest.Cup)).SelectMany(cup => cup.Matches(data, now))
                .Where(match => match.Start <= now && now < match.End)
                .OrderByDescending(match => match.Cup != null).ThenByDescending(match => match.Announcement % 10);
        }
    }

    /// <summary>The rounds that haven't ended.</summary>
    public IEnumerable<CSDTThirdPvpInfo> Announcements
    {
        get
        {
            var now = clock.GetUtcNow();
            return Running(now).SelectMany(cup => cup.Announcements).Where(news => news.PvpEndTime > now.ToUnixTimeSeconds());
        }
    }

    /// <summary>Who has won a cup of the cast's own, each once.</summary>
    public IEnumerable<(string Cup, string Winner)> TakeWinners()
    {
        if (!data.Exists)
            yield break;
        var now = clock.GetUtcNow();
        foreach (var cup in Running(now))
            if (cup.TakeWinner(data, now) is { } winner)
                yield return (cup.Name, winner);
    }

    /// <summary>Somebody may soon ask what there is to watch.</summary>
    public void Prepare()
    {
        var now = clock.GetUtcNow();
        foreach (var cup in Running(now))
            cup.Matches(data, now);
    }

    /// <summary>Whoever was in a cup hears of its next round and of its winner, also when nobody watches. Once a second.</summary>
    public void Tick()
    {
        var now = clock.GetUtcNow();
        foreach (var (rest, won) in _rests)
        {
            rest.Matches(data, now);
            if (rest.TakeWinner(data, now) is { } winner)
                won(winner);
        }
    }

    /// <summary>Whether it plays the rest of a cup that players were in.</summary>
    public bool PlaysRestOf(ulong cup) => _rests.Exists(rest => rest.Cup.Of == cup && rest.Cup.End > clock.GetUtcNow());

    /// <summary>Lets the cast play the rounds that are left of a cup when all players are out of it.</summary>
    /// <param name="roundBegan">Hears who plays in each of them, group by group.</param>
    /// <param name="won">Hears the winner's name.</param>
    public void PlayRest(IReadOnlyList<TournamentDesc> rounds, IReadOnlyList<CastMember> members,
        Action<ulong, IEnumerable<string>> roundBegan, Action<string> won)
    {
        var now = clock.GetUtcNow();
        _rests.RemoveAll(rest => rest.Cup.End < now);
        _rests.Add((new(FirstRest + Random.Shared.Next((int)FirstRest), now, members, rounds, roundBegan), won));
    }

    IEnumerable<CastCup> Running(DateTimeOffset now)
    {
        var latest = (now - DateTimeOffset.UnixEpoch).Ticks / _between.Ticks;
        foreach (var old in _running.Keys.Where(number => number < latest - 1).ToList())
            _running.Remove(old);
        for (var number = latest - 1; number <= latest; number++)
        {
            if (!_running.TryGetValue(number, out var cup))
                _running.Add(number,
                    cup = new CastCup(number, DateTimeOffset.UnixEpoch + _between * number,
                        CastList.Pick(Players, (int)(number % int.MaxValue)).ToList()));
            yield return cup;
        }
    }
}
