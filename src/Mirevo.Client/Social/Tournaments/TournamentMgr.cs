namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public class TournamentMgr : Singleton<TournamentMgr>
{
    /// <summary>The hint that a tournament begins was shown since the login.</summary>
    public static bool TournamentStartTipsLoggedUnOpen { get; set; }

    /// <summary>The tournament whose games the start button starts; 0 for none.</summary>
    public ulong CurTournamentIdInMode { get; set; }

    [Pending]
    public bool CheckTournamentValidAndEnrollById(ulong id, bool bShowTips) => false;

    [Pending]
    public List<TournamentPackInfo> GetAlreadyBeginTournamentByType(TOURNAMENTTYPE type, bool isSort) => [];

    /// <summary>There is a tournament to watch.</summary>
    [Pending]
    public bool IsTournamentGameOpen() => false;

    [Pending]
    public TournamentPackInfo? GetTournamentPackInfoById(ulong id) => null;

    /// <summary>Begins the next game of a tournament.</summary>
    [Pending]
    public void ReqTournamentPVP(ulong id, Action<bool>? callback, bool showTips) => PendingWindow.Tell();

    /// <summary>Shows the tournaments that want players, if there are any.</summary>
    [Pending]
    public void ShowTournamentAdsPopup() { }

    /// <summary>Tells the player of tournaments that begin.</summary>
    [Pending]
    public System.Collections.IEnumerator OpenTournamentTipsPopup()
    {
        yield break;
    }
}
