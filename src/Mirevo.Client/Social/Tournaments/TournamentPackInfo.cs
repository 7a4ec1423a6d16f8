/*
 * Holds one tournament as a tree of divisions, rounds and games, flattened into three dictionaries
 * by id, together with the player's status in it. Create fills the dictionaries from the
 * configuration tables; later the server's records arrive through TournamentStatusInfo.Learn,
 * which calls back into SetClassGroup and Cancel. The status refers to this pack for its lookups,
 * so the two belong together. Times and names are read from Data at each access, and the members
 * that use Data allow for its being null.
 */
namespace Mirevo.Client.Social;

/// <summary>A tournament with its classes, rounds and games, and how far the player is.</summary>
public class TournamentPackInfo
{
    const string HourFormat = "HH:mm";
    /// <summary>
    /// HoursTag counts from 0, so 2 is the third label.
    /// </summary>
    const int HoursTag = 2, MostRules = 100;

    TournamentStatusInfo? _statusInfo;
    /// <summary>
    /// Sorted at the first reading of UntilChange and not rebuilt, so all rounds have to be in
    /// RoundDataDict before that.
    /// </summary>
    long[]? _moments;

    public TournamentData? Data { get; init; }

    /// <summary>
    /// Sorted by id, which need not be the order of the table; FirstClass therefore goes by Data.
    /// IsCancel relies on Values being readable by index.
    /// </summary>
    public SortedList<ulong, TournamentClassPackInfo> ClassDataDict { get; } = [];

    /// <summary>Whose conditions and rewards stand for the whole tournament.</summary>
    public TournamentClassPackInfo? FirstClass => GetClassPackInfoById(Data?.TournamentClassIds.FirstOrDefault() ?? 0);

    /// <summary>Those of all classes.</summary>
    public SortedDictionary<ulong, TournamentRoundPackInfo> RoundDataDict { get; } = [];

    /// <summary>Those of all rounds.</summary>
    public SortedDictionary<ulong, TournamentGamesPackInfo> GamesDataDict { get; } = [];

    public ulong TournamentId => Data?.TournamentId ?? 0;

    public TOURNAMENT_TOURNAMENT_TYPE TournamentType => TournamentUtility.ConvertTournamentIdToType(TournamentId);

    public string TournamentName => Data == null ? "" : Localization.GetText(Data.TournamentName);

    /// <summary>Where there is little room: what comes after the last colon.</summary>
    public string TournamentSampleName
    {
        get
        {
            // An ASCII colon takes precedence over the full-width one if the name has both. "Cup:
            // Spring: Final" gives "Final". Without a colon LastIndexOf returns -1, so the cut
            // starts at 0 and keeps the whole name; if nothing follows the colon, the full name is
            // returned as well.
            var (name, colon) = (TournamentName, TournamentName.Contains(':') ? ':' : '：');
            return name[(name.LastIndexOf(colon) + 1)..].Trim() is { Length: > 0 } end ? end : name;
        }
    }

    public long BeginTime => Util.ReadUtc(Data?.TournamentStartTime);

    public long TournamentEndTime => Util.ReadUtc(Data?.TournamentEndTime);

    public long EnrollStartTime => Util.ReadUtc(Data?.EnrollStartTime);

    public long EnrollEndTime => Util.ReadUtc(Data?.EnrollEndTime);

    /// <summary>Seconds until something of it begins or ends, for clocks.</summary>
    public long UntilChange
    {
        get
        {
            var now = Util.GetSvrUtcTime();
            // The moments ascend, so the first that isn't past is the nearest. With 100, 200 and
            // 300, a now of 150 gives 50, 200 gives 0, and 301 falls through to long.MaxValue,
            // meaning that no change is left.
            foreach (var moment in _moments ??= [.. Moments().Order()])
                if (moment >= now)
                    return moment - now;
            return long.MaxValue;
        }
    }

    /// <summary>Until when the player can sign up, or from when on.</summary>
    public string TournamentTipsStr
    {
        get
        {
            var now = Util.GetSvrUtcTime();
            // The end is tested first, since a sign-up that is over has also begun and would
            // otherwise show a deadline that has passed.
            return TournamentUtility.EnrollIsEnd(this, out _) ? Localization.GetText("Tournament_Championship_SignUp_UITips_End")
                : TournamentUtility.EnrollIsBegin(this, out _)
                ? Localization.GetText("Tournament_Championship_SignUp_UITips_Deadline", Util.GetTimeRemain(EnrollEndTime - now))
                : Localization.GetText("Tournament_Championship_SignUp_UITips_CountDown", Util.GetTimeRemain(EnrollStartTime - now));
        }
    }

    /// <summary>Who plays, how often, and when. The third line always tells the hours of a round.</summary>
    public IEnumerable<string> TagTexts => (Data?.TournamentLabelDes ?? []).Select((text, place) =>
        (place < Data!.TournamentLabel.Count ? $"<color=#afacac>{Localization.GetFact(Data.TournamentLabel[place], "")}</color>" : "")
        + (place == HoursTag && (StatusInfo.CurRoundInfo ?? RoundDataDict.Values.FirstOrDefault()) is { } round
            ? $"{Util.GetTimeDateFormat(round.RoundBeginTime, HourFormat)}-{Util.GetTimeDateFormat(round.RoundEndTime, HourFormat)}"
            : Localization.GetText(text)));

    /// <summary>Its rules, line by line.</summary>
    public List<string> TournamentDesStrArray
    {
        get
        {
            var lines = new List<string>();
            // Only the first entry of TournamentDes is used, as the prefix of the text keys.
            // Without Data or entries the list stays empty.
            if (Data is { TournamentDes: [var rules, ..] })
                Localization.QueryTextByPrefix(rules, lines, true, MostRules);
            return lines;
        }
    }

    /// <summary>Nobody plays it.</summary>
    public bool IsCancel
    {
        get
        {
            var divisions = ClassDataDict.Values;
            for (var i = 0; i < divisions.Count; i++) // asked for each second, so nothing is made for it
                if (!divisions[i].IsCancel)
                    return false;
            // Also reached without any division, so a pack for which no class row was found counts
            // as cancelled.
            return true;
        }
    }

    /// <summary>How often the player can still sign up.</summary>
    public int TournamentRemainJoinCount => Math.Max(0, (int)(Data?.AttendTimeLimit ?? 0) - (int)StatusInfo.JoinGameCount);

    public TournamentStatusInfo StatusInfo
    {
        // Made on first use, so a tournament of which the server has told nothing still has a
        // status, with the player not signed up.
        get => _statusInfo ??= new(this);
        set => _statusInfo = value;
    }

    /// <summary>With everything that the tables tell of it. What has no row is left out.</summary>
    public static TournamentPackInfo Create(TournamentData data)
    {
        var (tables, pack) = (CfgDataMgr.Instance, new TournamentPackInfo { Data = data });
        foreach (var id in data.TournamentClassIds)
        {
            // A missing class row also drops the rounds and games below it, as they are reached
            // only through their parent. The same holds for a round and its games.
            if (!tables.TryGetTournamentClassData(id, out var kind))
                continue;
            pack.ClassDataDict[id] = new(kind);
            foreach (var roundId in kind.TournamentRoundIds)
            {
                if (!tables.TryGetTournamentRoundData(roundId, out var round))
                    continue;
                // Keyed by round id alone, with the division kept in the round as BelongClass. If
                // two divisions list the same round, the later one replaces the earlier.
                pack.RoundDataDict[roundId] = new(round, id);
                foreach (var gameId in round.TournamentGamesIds)
                {
                    if (tables.TryGetTournamentGamesData(gameId, out var game))
                        pack.GamesDataDict[gameId] = new(game, roundId);
                }
            }
        }
        return pack;
    }

    public TournamentClassPackInfo? GetClassPackInfoById(ulong classId) => ClassDataDict.GetValueOrDefault(classId);

    public TournamentRoundPackInfo? GetRoundPackInfoById(ulong roundId) => RoundDataDict.GetValueOrDefault(roundId);

    public TournamentGamesPackInfo? GetGamesPackInfoById(ulong gameId) => GamesDataDict.GetValueOrDefault(gameId);

    /// <summary>Takes over what the server tells of a division.</summary>
    internal void SetClassGroup(CSDTTournamentClass record)
    {
        // A division without a table row is ignored, in keeping with Create.
        if (GetClassPackInfoById(record.ClassId) is not { } division)
            return;
        division.IsCancel = record.Cancel;
        AddBattleGroupsData(division, record.Groups);
    }

    internal void AddBattleGroupsData(TournamentClassPackInfo division, IReadOnlyCollection<KeyValuePair<uint, CSDTBattleGroup>> groups)
    {
        division.SetBattleGroups(groups);
        // Looks for the player's own group. Players maps a user to a round, so with current round
        // 12, group 3 is taken if it lists the player with 12. Learn must set CurRoundInfo,
        // EnrollClass and GroupIdx before it passes on the divisions, as it does: the first two
        // are needed here, and a group found here replaces the number from the record. Without a
        // match GroupIdx stays as it is.
        if (StatusInfo is { EnrollClass: not null, CurRoundInfo: { } round })
            foreach (var (number, group) in groups)
                if (group.Players.GetValueOrDefault(SelfPlayerInfo.UserId ?? "") == round.Id)
                    StatusInfo.GroupIdx = (int)number;
    }

    /// <summary>
    /// Unsorted and possibly with duplicates; UntilChange puts them in order.
    /// </summary>
    IEnumerable<long> Moments() =>
        RoundDataDict.Values.SelectMany(static round => round.RoundData.ActivationTimeRanges)
            .SelectMany(static range => (long[])[Util.ReadUtc(range.StartTime), Util.ReadUtc(range.EndTime)])
            .Concat(RoundDataDict.Values.SelectMany(static round => (long[])[round.RoundBeginTime, round.RoundEndTime]))
            .Concat([BeginTime, TournamentEndTime, EnrollStartTime, EnrollEndTime]);

    /// <summary>
    /// IsCancel is derived from the divisions, so each one is marked. Learn calls this after
    /// SetClassGroup, which would otherwise overwrite the marks.
    /// </summary>
    internal void Cancel()
    {
        foreach (var division in ClassDataDict.Values)
            division.IsCancel = true;
    }
}
