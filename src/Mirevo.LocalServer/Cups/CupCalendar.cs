using System.Globalization;
using System.Security.Cryptography;

namespace Mirevo.LocalServer.Cups;

/// <summary>
/// The cups of this month and the next, and the last before them. The packaged tables describe one of each kind; each day, week and
/// month gets a copy.
/// </summary>
sealed class CupCalendar(Tables tables, TimeProvider clock)
{
    TournamentInfo _cups = new();
    TournamentClassInfo _divisions = new();
    TournamentRoundInfo _rounds = new();
    TournamentGamesInfo _games = new();
    DateTime _month;

    /// <summary>Clients know cups from their tables only. These replace the packaged ones.</summary>
    public IReadOnlyList<CSDTGDCommonBin> Files
    {
        get
        {
            Renew();
            return field;
        }
        private set;
    } = [];

    public IEnumerable<TournamentData> Current
    {
        get
        {
            Renew();
            var now = Calendar.Now(clock);
            return _cups.Datas.Where(cup => SecondsOf(cup.TournamentStartTime) <= now && now <= SecondsOf(cup.TournamentEndTime));
        }
    }

    /// <summary>Its points count in all cups of the month.</summary>
    public TournamentData? OfMonth => Current.FirstOrDefault(cup => cup.ChampionshipType == TournamentTimeType.Month);

    /// <summary>Players can sign up for it.</summary>
    public bool IsOpen(TournamentData cup) =>
        Calendar.Now(clock) is var now && SecondsOf(cup.EnrollStartTime) <= now && now <= SecondsOf(cup.EnrollEndTime);

    public TournamentData? Find(ulong id) => Current.FirstOrDefault(cup => cup.TournamentId == id);

    /// <summary>Also after its end: its last matches may still run.</summary>
    public TournamentData? FindKnown(ulong id)
    {
        Renew();
        return _cups.Datas.FirstOrDefault(cup => cup.TournamentId == id);
    }

    public TournamentClassData? DivisionOf(TournamentData cup) =>
        _divisions.Datas.FirstOrDefault(division => cup.TournamentClassIds.Contains(division.TournamentClassId));

    public TournamentRoundData? Round(ulong id) => _rounds.Datas.FirstOrDefault(round => round.TournamentRoundId == id);

    /// <summary>Of a game.</summary>
    public TournamentRoundData? RoundWith(ulong game) => _rounds.Datas.FirstOrDefault(round => round.TournamentGamesIds.Contains(game));

    /// <summary>Where a match belongs, also while it outlasts its cup; null outside of cups.</summary>
    public TournamentDesc? Describe(MatchKind match) => RoundWith(match.CupGame) is not { } round ? null : new()
    {
        TournamentID = match.Cup, TNClassRound = round.TournamentRoundId,
        TNClass = _divisions.Datas.First(division => division.TournamentRoundIds.Contains(round.TournamentRoundId)).TournamentClassId,
    };

    /// <summary>0 for a first one.</summary>
    public ulong RoundBefore(ulong round) => _divisions.Datas.Select(division => division.TournamentRoundIds)
        .Where(ids => ids.Contains(round)).Select(ids => ids.ElementAtOrDefault(ids.IndexOf(round) - 1)).FirstOrDefault();

    /// <summary>It decides its cup.</summary>
    public bool IsFinal(ulong round) => _divisions.Datas.Any(division => division.TournamentRoundIds.LastOrDefault() == round);

    /// <summary>Until when its matches can begin; null if they can't now.</summary>
    public DateTimeOffset? EndOf(ulong round)
    {
        var now = Calendar.Now(clock);
        return Round(round)?.ActivationTimeRanges.FirstOrDefault(
            hours => SecondsOf(hours.StartTime) <= now && now <= SecondsOf(hours.EndTime)) is { } open
            ? DateTimeOffset.FromUnixTimeSeconds(SecondsOf(open.EndTime)) : null;
    }

    /// <summary>Its players have met in a room: opponents are searched for at most once in a round.</summary>
    public bool HasRoom(MatchKind match) => FindKnown(match.Cup) is { } cup
        && (cup.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed
            || !_rounds.Datas.Any(round => round.TournamentGamesIds.FirstOrDefault() == match.CupGame));

    public TournamentGamesData? Game(ulong id) => _games.Datas.FirstOrDefault(game => game.TournamentGamesId == id);

    public IEnumerable<TournamentAwardsData> Awards(IEnumerable<uint> ids) =>
        tables.TournamentAwards.Datas.Where(row => ids.Contains(row.TournamentAwardId));

    public static long SecondsOf(string moment) => new DateTimeOffset(Parse(moment), TimeSpan.Zero).ToUnixTimeSeconds();

    static DateTime Parse(string moment) => DateTime.ParseExact(moment, Calendar.Format, CultureInfo.InvariantCulture);

    void Renew()
    {
        var today = clock.GetLocalNow().Date;
        var current = today.AddDays(1 - today.Day);
        if (current == _month)
            return;
        _month = current;
        (_cups, _divisions, _rounds, _games) = (new(), new(), new(), new());
        foreach (var cup in tables.Tournaments.Datas)
            foreach (var (begin, end) in Periods(cup.ChampionshipType))
                Add(cup, new CupEdition(cup, begin, end, clock));
        Files = _cups.Datas.Count == 0
            ? [] : [File("tournament", _cups), File("tournamentclass", _divisions), File("tournamentround", _rounds),
                File("tournamentgame", _games), File("seasoninfo", SeasonsInUtc())];
    }

    /// <summary>Clients read these dates in UTC, and the player's seasons begin at midnight.</summary>
    SeasonInfo SeasonsInUtc()
    {
        var seasons = tables.Seasons.Clone();
        foreach (var season in seasons.Datas)
            (season.BeginDate, season.EndDate) = (InUtc(season.BeginDate), InUtc(season.EndDate));
        return seasons;

        string InUtc(string date) => Calendar.Text(Calendar.Seconds(date, clock));
    }

    void Add(TournamentData cup, CupEdition edition)
    {
        var moved = edition.Move(cup);
        moved.ChampionshipGroup = (uint)moved.TournamentId; // clients show whole groups, not only the cup of today
        _cups.Datas.Add(moved);
        foreach (var division in tables.TournamentClasses.Datas.Where(row => cup.TournamentClassIds.Contains(row.TournamentClassId)))
        {
            _divisions.Datas.Add(edition.Move(division));
            var own = tables.TournamentRounds.Datas.Where(row => division.TournamentRoundIds.Contains(row.TournamentRoundId)).ToList();
            _rounds.Datas.Add(own.Select(edition.Move));
            _games.Datas.Add(
                tables.TournamentGames.Datas.Where(row => own.Any(round => round.TournamentGamesIds.Contains(row.TournamentGamesId)))
                    .Select(edition.Move));
        }
    }

    IEnumerable<(DateTime Begin, DateTime End)> Periods(TournamentTimeType kind)
    {
        var begin = kind switch // from the last one that has ended: its last matches may still run
        {
            TournamentTimeType.Week => _month.AddDays(-7 - ((int)_month.DayOfWeek + 6) % 7),
            TournamentTimeType.Month => _month.AddMonths(-1),
            _ => _month.AddDays(-1),
        };
        while (begin < _month.AddMonths(2))
        {
            var next = kind switch
            {
                TournamentTimeType.Week => begin.AddDays(7),
                TournamentTimeType.Month => begin.AddMonths(1),
                _ => begin.AddDays(1),
            };
            yield return (begin, next.AddSeconds(-1));
            begin = next;
        }
    }

    static CSDTGDCommonBin File(string name, IMessage table)
    {
        var bytes = table.ToByteArray();
        return new() { Name = name + ".bin", Md5Sum = Convert.ToHexStringLower(MD5.HashData(bytes)), ConfTyp = GDBinType.CommonFile,
            Datas = ByteString.CopyFrom(bytes) };
    }
}
