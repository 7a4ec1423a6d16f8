namespace Mirevo.Client.Social;

/// <summary>The cups that run now, and how far the player is in them.</summary>
[AutoCreateSingleton]
public partial class TournamentMgr : Singleton<TournamentMgr>, IPlayerData
{
    /// <summary>Points that count in all cups of a month.</summary>
    public const uint TournamentPointId = 4100;

    readonly Dictionary<ulong, TournamentPackInfo> _allTournamentPackInfoDict = [];
    uint _globalPoint;

    /// <summary>Raised after all news. Records are new objects then: look them up again by their ids.</summary>
    public readonly Signal OnTournamentStatusChange = new();

    /// <summary>The player wants no more hints about cups until the next login.</summary>
    public static bool TournamentStartTipsLoggedUnOpen { get; set; }

    /// <summary>The tournament selected for the start button; 0 for none.</summary>
    public ulong CurTournamentIdInMode { get; set; }

    public override void Initialize() => HallConnector.Instance.Network.RegisterMsgCallback(this);

    public override void Uninitialize() => HallConnector.Instance.Network.UnregisterMsgCallback(this);

    public TournamentPackInfo? GetTournamentPackInfoById(ulong id) => _allTournamentPackInfoDict.GetValueOrDefault(id);

    public uint GetGlobalPoint() => _globalPoint;

    /// <param name="checkHasFinish">Whether one counts as left in which the player has nothing more to play.</param>
    public bool CheckTournamentValidAndEnrollById(ulong id, bool checkHasFinish) =>
        GetTournamentPackInfoById(id) is { } tournament && IsPlayed(tournament)
        && !(checkHasFinish && tournament.StatusInfo is { IsFinishLastRound: true } or { OutState: true });

    /// <summary>Those for the player's country, in the order of the server.</summary>
    public List<TournamentPackInfo> GetMatchTournamentByType(TOURNAMENTTYPE type) =>
        [.. _allTournamentPackInfoDict.Values.Where(tournament => tournament.Data?.TournamentType == type
            && TournamentUtility.EqualTournamentCountry(tournament, out _))];

    public List<TournamentPackInfo> GetAlreadyBeginTournamentByType(TOURNAMENTTYPE type, bool isSort)
    {
        var running = GetMatchTournamentByType(type).Where(tournament => TournamentUtility.CheckTournamentValid(tournament, out _));
        return [.. isSort ? running.OrderBy(tournament => tournament.TournamentId) : running];
    }

    /// <summary>Tournaments that run now and that the player has signed up for.</summary>
    public List<TournamentPackInfo> GetAlreadyEnrollTournaments() => [.. _allTournamentPackInfoDict.Values.Where(IsPlayed)];

    /// <summary>Whether this edition and the server have tournaments.</summary>
    public static bool IsOpen =>
        ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Tournament)
        && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchTournament, bShowTips: false);

    public bool IsTournamentOpen() => SpectatorMgr.Instance.HaveThirdPvp
        || IsOpen && GetAlreadyBeginTournamentByType(TOURNAMENTTYPE.TournamentTournament, false).Count > 0;

    /// <summary>Whether there is a tournament to watch.</summary>
    public bool IsTournamentGameOpen() => SpectatorMgr.Instance.HaveThirdPvp
        || IsTournamentOpen()
        && GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament)
        .Exists(tournament => tournament.RoundDataDict.Values.Any(round => round.IsActivityRound));

    /// <summary>Rounds that can be watched later, or now.</summary>
    public IEnumerable<TournamentRoundPackInfo> AnnouncedRounds(long now) =>
        _allTournamentPackInfoDict.Values.SelectMany(tournament => tournament.RoundDataDict.Values)
            .Where(round => round.RoundData.IsNotice && round.RoundEndTime > now);

    void IPlayerData.Logout()
    {
        TournamentStartTipsLoggedUnOpen = false;
        CurTournamentIdInMode = 0;
        _globalPoint = 0;
        _allTournamentPackInfoDict.Clear();
    }

    /// <summary>Replaces what was known of the tournament.</summary>
    internal void Learn(TournamentPackInfo tournament) => _allTournamentPackInfoDict[tournament.TournamentId] = tournament;

    static bool IsPlayed(TournamentPackInfo tournament) =>
        tournament.StatusInfo.IsEnroll && TournamentUtility.CheckTournamentValid(tournament, out _);
}
