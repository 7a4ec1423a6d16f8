using static Mirevo.Client.Social.TournamentTimes;

namespace Mirevo.Client.Social;

/// <summary>A tournament with its classes, rounds and games, and how far the player is.</summary>
public class TournamentPackInfo
{
    TournamentStatusInfo? _statusInfo;

    public TournamentData? Data { get; init; }

    public SortedDictionary<ulong, TournamentClassPackInfo> ClassDataDict { get; } = [];

    /// <summary>Those of all classes.</summary>
    public SortedDictionary<ulong, TournamentRoundPackInfo> RoundDataDict { get; } = [];

    /// <summary>Those of all rounds.</summary>
    public SortedDictionary<ulong, TournamentGamesPackInfo> GamesDataDict { get; } = [];

    public ulong TournamentId => Data?.TournamentId ?? 0;

    public TOURNAMENT_TOURNAMENT_TYPE TournamentType => TournamentUtility.ConvertTournamentIdToType(TournamentId);

    public string TournamentName => Data == null ? "" : Localization.GetText(Data.TournamentName);

    public long BeginTime => SecondsOf(Data?.TournamentStartTime);

    public long TournamentEndTime => SecondsOf(Data?.TournamentEndTime);

    public long EnrollStartTime => SecondsOf(Data?.EnrollStartTime);

    public long EnrollEndTime => SecondsOf(Data?.EnrollEndTime);

    /// <summary>Nobody plays it.</summary>
    public bool IsCancel => ClassDataDict.Values.All(division => division.IsCancel);

    /// <summary>How often the player can still sign up.</summary>
    public int TournamentRemainJoinCount => Math.Max(0, (int)(Data?.AttendTimeLimit ?? 0) - (int)StatusInfo.JoinGameCount);

    public TournamentStatusInfo StatusInfo
    {
        get => _statusInfo ??= new(this);
        set => _statusInfo = value;
    }

    /// <summary>With everything that the tables tell of it. What has no row is left out.</summary>
    public static TournamentPackInfo Create(TournamentData data)
    {
        var (tables, pack) = (CfgDataMgr.Instance, new TournamentPackInfo { Data = data });
        foreach (var id in data.TournamentClassIds)
        {
            if (!tables.TryGetTournamentClassData(id, out var kind))
                continue;
            pack.ClassDataDict[id] = new(kind);
            foreach (var roundId in kind.TournamentRoundIds)
            {
                if (!tables.TryGetTournamentRoundData(roundId, out var round))
                    continue;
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
}
