namespace Mirevo.LocalServer.Cups;

/// <summary>The cast plays cups among itself all day, to be watched. Like its other matches they follow from the clock.</summary>
sealed class CastCups(BattleData data, TimeProvider clock)
{
    const int Players = 32, GroupSize = 8, GoOn = 4, Rounds = 3;

    /// <summary>A new one begins while the one before is in the middle.</summary>
    static readonly TimeSpan between = TimeSpan.FromMinutes(45), round = TimeSpan.FromMinutes(30), later = TimeSpan.FromMinutes(4);

    readonly Dictionary<long, Cup> running = [];

    /// <summary>Matches to watch now, the most important first.</summary>
    public IEnumerable<ShownMatch> Current
    {
        get
        {
            var now = clock.GetUtcNow();
            return Running(now).SelectMany(cup => cup.Matches(data, now)).Where(match => match.Start <= now && now < match.End).OrderByDescending(match => match.Announcement % 10);
        }
    }

    /// <summary>The rounds that haven't ended.</summary>
    public IEnumerable<CSDTThirdPvpInfo> Announcements
    {
        get
        {
            var now = clock.GetUtcNow();
            return Running(now).SelectMany(cup => Enumerable.Range(0, Rounds).Select(cup.Announce)).Where(news => news.PvpEndTime > now.ToUnixTimeSeconds());
        }
    }

    /// <summary>Somebody may soon ask what there is to watch.</summary>
    public void Prepare()
    {
        var now = clock.GetUtcNow();
        foreach (var cup in Running(now))
            cup.Matches(data, now);
    }

    IEnumerable<Cup> Running(DateTimeOffset now)
    {
        var latest = (now - DateTimeOffset.UnixEpoch).Ticks / between.Ticks;
        foreach (var old in running.Keys.Where(number => number < latest - 1).ToList())
            running.Remove(old);
        for (var number = latest - 1; number <= latest; number++)
        {
            if (!running.TryGetValue(number, out var cup))
                running.Add(number, cup = new Cup(number));
            yield return cup;
        }
    }

    sealed class Cup
    {
        readonly long number;
        readonly DateTimeOffset start;
        ShownMatch[][] rounds;
        Task<ShownMatch[][]>? played;

        public Cup(long number)
        {
            this.number = number;
            start = DateTimeOffset.UnixEpoch + between * number;
            rounds = [Groups(0, CastList.Pick(Players, (int)(number % int.MaxValue)))];
        }

        public CSDTThirdPvpInfo Announce(int index) => new()
        {
            ID = AnnouncementOf(index),
            Title = "Cast_Cup",
            Content = $"Cast_Cup_Round_{index + 1}",
            PvpStartTime = (start + round * index).ToUnixTimeSeconds(),
            PvpEndTime = (start + round * index + later * (GroupsIn(index) - 1) + ShownMatch.LengthOf(PVPMODE.Mirevo)).ToUnixTimeSeconds(),
        };

        /// <summary>A later round needs the winners of the one before. Playing it takes a moment, and nobody waits for it.</summary>
        public IEnumerable<ShownMatch> Matches(BattleData data, DateTimeOffset now)
        {
            if (played is { IsCompleted: true } ready)
            {
                played = null;
                rounds = ready.Result;
            }
            var begun = Math.Min(Rounds, 1 + (int)((now - start) / round));
            if (rounds.Length < begun)
                played ??= Task.Run(() => PlayOn(data, begun));
            return rounds.SelectMany(matches => matches);
        }

        ShownMatch[][] PlayOn(BattleData data, int begun)
        {
            var all = rounds.ToList();
            while (all.Count < begun)
                all.Add(Groups(all.Count, all[^1].SelectMany(match => CastMatch.Play(data, match.Mode, match.Seed).Take(GoOn).Select(seat => match.Participants[seat].Cast!))));
            return [.. all];
        }

        ShownMatch[] Groups(int index, IEnumerable<CastMember> players) => [.. players.Chunk(GroupSize).Select((group, place) => Match(index, place, group))];

        ShownMatch Match(int index, int place, CastMember[] group)
        {
            // A number of its own among all matches of the cast: theirs grow by less than one a second.
            var unique = 0x2000_0000 + number * 10 + index * 4 + place;
            var seed = new Random((int)(unique % int.MaxValue)).Next();
            return new(ShownMatch.IdOf(unique, seed), PVPMODE.Mirevo, start + round * index + later * place, seed, [.. group.Select((member, seat) => new Participant(null, member, (uint)seat + 1))])
            {
                Announcement = AnnouncementOf(index),
            };
        }

        ulong AnnouncementOf(int index) => (ulong)number * 10 + (ulong)index;

        static int GroupsIn(int index) => Players / GroupSize >> index;
    }
}
