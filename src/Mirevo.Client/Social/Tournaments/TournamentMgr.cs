namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public class TournamentMgr : Singleton<TournamentMgr>, IPlayerData
{
    readonly Dictionary<ulong, TournamentPackInfo> _allTournamentPackInfoDict = [];

    /// <summary>The hint about a starting tournament was shown since the login.</summary>
    public static bool TournamentStartTipsLoggedUnOpen { get; set; }

    /// <summary>The tournament selected for the start button; 0 for none.</summary>
    public ulong CurTournamentIdInMode { get; set; }

    /// <param name="checkHasFinish">Whether a finished one counts as left.</param>
    public bool CheckTournamentValidAndEnrollById(ulong id, bool checkHasFinish) =>
        GetTournamentPackInfoById(id) is { } tournament && IsPlayed(tournament) && !(checkHasFinish && tournament.StatusInfo.IsFinishLastRound);

    [Pending]
    public List<TournamentPackInfo> GetAlreadyBeginTournamentByType(TOURNAMENTTYPE type, bool isSort) => [];

    /// <summary>Explains why a match of a tournament was refused.</summary>
    /// <returns>Whether the code is one of those of tournaments.</returns>
    [Pending]
    public bool HandleTournamentErrorCode(RESULT code) => false;

    /// <summary>Tournaments that run now and that the player has signed up for.</summary>
    public List<TournamentPackInfo> GetAlreadyEnrollTournaments() => [.. _allTournamentPackInfoDict.Values.Where(IsPlayed)];

    /// <summary>Whether there is a tournament to watch.</summary>
    [Pending]
    public bool IsTournamentGameOpen() => false;

    public TournamentPackInfo? GetTournamentPackInfoById(ulong id) => _allTournamentPackInfoDict.GetValueOrDefault(id);

    /// <summary>Rounds that can be watched later, or now.</summary>
    public IEnumerable<TournamentRoundPackInfo> AnnouncedRounds(long now) =>
        _allTournamentPackInfoDict.Values.SelectMany(tournament => tournament.RoundDataDict.Values).Where(round => round.RoundData.IsNotice && round.RoundEndTime > now);

    /// <summary>Starts the next match of a tournament.</summary>
    [Pending]
    public void ReqTournamentPVP(ulong id, Action<bool>? callback, bool showTips) => PendingWindow.Tell();

    /// <summary>Advertises open tournaments, if there are any.</summary>
    [Pending]
    public void ShowTournamentAdsPopup() { }

    /// <summary>Informs the player about starting tournaments.</summary>
    [Pending]
    public System.Collections.IEnumerator OpenTournamentTipsPopup()
    {
        yield break;
    }

    void IPlayerData.Logout()
    {
        TournamentStartTipsLoggedUnOpen = false;
        CurTournamentIdInMode = 0;
        _allTournamentPackInfoDict.Clear();
    }

    /// <summary>Replaces what was known of the tournament.</summary>
    internal void Learn(TournamentPackInfo tournament) => _allTournamentPackInfoDict[tournament.TournamentId] = tournament;

    static bool IsPlayed(TournamentPackInfo tournament) => tournament.StatusInfo.IsEnroll && TournamentUtility.CheckTournamentValid(tournament, out _);
}
