namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public class TournamentMgr : Singleton<TournamentMgr>, IPlayerData
{
    void IPlayerData.Logout() => TournamentStartTipsLoggedUnOpen = false;

    /// <summary>The hint about a starting tournament was shown since the login.</summary>
    public static bool TournamentStartTipsLoggedUnOpen { get; set; }

    /// <summary>The tournament selected for the start button; 0 for none.</summary>
    public ulong CurTournamentIdInMode { get; set; }

    [Pending]
    public bool CheckTournamentValidAndEnrollById(ulong id, bool bShowTips) => false;

    [Pending]
    public List<TournamentPackInfo> GetAlreadyBeginTournamentByType(TOURNAMENTTYPE type, bool isSort) => [];

    /// <summary>Explains why a match of a tournament was refused.</summary>
    /// <returns>Whether the code is one of those of tournaments.</returns>
    [Pending]
    public bool HandleTournamentErrorCode(RESULT code) => false;

    /// <summary>Tournaments that the player has entered.</summary>
    [Pending]
    public List<TournamentPackInfo> GetAlreadyEnrollTournaments() => [];

    /// <summary>Whether there is a tournament to watch.</summary>
    [Pending]
    public bool IsTournamentGameOpen() => false;

    [Pending]
    public TournamentPackInfo? GetTournamentPackInfoById(ulong id) => null;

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
}
