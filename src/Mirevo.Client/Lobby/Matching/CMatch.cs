namespace Mirevo.Client.Lobby;

/// <summary>Looks for a match, asks for the player's consent if the server wants it, and leads to the battle server.</summary>
public partial class CMatch : CActivity
{
    const float MusicFade = .4f;

    /// <summary>
    /// A search begins or ends, with the time and the expected duration in seconds, or 0. Like all of these it isn't a member of the
    /// object, because each login makes a new one.
    /// </summary>
    public static readonly Signal<float, int> MatchActionState = new();

    /// <summary>The player has agreed to the match that was found.</summary>
    public static readonly Signal MatchAction = new();

    /// <summary>Anybody has agreed to it.</summary>
    public static readonly Signal ConfirmAction = new();

    /// <summary>A match begins.</summary>
    public static readonly Signal MatchSuccess = new();

    /// <summary>A request for a match was answered; true if the search begins.</summary>
    public static readonly Signal<bool> OnMatchCallback = new();

    /// <summary>A request for a match or team was refused.</summary>
    public static readonly Signal<RESULT> OnMatchResult = new();

    /// <summary>The players of the match that was found.</summary>
    public readonly List<PlayerConfirm> listPlayerConfirm = [];

    /// <summary>Those who have agreed, by <see cref="PlayerConfirm.index"/>.</summary>
    readonly HashSet<uint> _listIndex = [];

    float _startMatchingTime;
    int _expectSec;
    PVPMODE _mode;

    /// <summary>The player has agreed to the match that was found.</summary>
    public bool isStart { get; private set; }

    public override int ATType => ActivityType.Match;
    public override bool IsShow => true;

    /// <summary>Expected duration in seconds; 0 when not searching.</summary>
    public static int ExpectSec => Current?._expectSec ?? 0;

    /// <summary>What is searched for. A melee begins in a window of its own, while the lobby keeps the chosen mode.</summary>
    public static PVPMODE? Mode => Current is { _expectSec: > 0 } match ? match._mode : null;

    /// <summary>When the search started, in seconds since program start.</summary>
    public static float StartMatchingTime => Current?._startMatchingTime ?? 0;

    /// <summary>The player searches, or goes to the match that was found. A room's match begins without a search.</summary>
    internal static bool IsOnTheWay =>
        ExpectSec > 0 || Current?._handOver is { IsOver: false } || BattleConnector.Instance.LoginParam != null;

    static CMatch? Current => ActivityManager.Instance.GetFromAT(ActivityType.Match) as CMatch;

    /// <summary>Starts the search.</summary>
    public static void ReqPvpMatchMessage(PVPMODE mode) => Current?.ReqPvpMatch(mode);

    /// <summary>Starts the match of a custom room.</summary>
    public static void ReqCustomPVPMessage(PVPMODE mode, uint subMode) => Current?.ReqCustomPVP(mode, subMode);

    /// <summary>Looks for the next match of a tournament.</summary>
    public static void ReqTournamentMatchMessage(ulong tournamentId) => Current?.ReqTournamentPVP(tournamentId);

    public static void ReqCancelMatch() => Current?.ReqCancelMatching();

    /// <summary>Ends the search on this client, without telling the server.</summary>
    /// <param name="keepsMusic">The match begins: its loading screen is shown to the tune of the search.</param>
    public static void StopMatch(bool keepsMusic = false) => Current?.StopMatching(keepsMusic);

    public override void Login(CSRspLogin rsp)
    {
        Scheduler.Instance.AddLoopTask(OfferWiderSearch, -1, 0, 0);
        StopMatching();
    }

    protected override void Dispose(bool disposing)
    {
        Scheduler.Instance.RemoveTask(OfferWiderSearch);
        Scheduler.Instance.StopRoutine(ref _handOver);
        UIHallMatching.DestroyInstance();
    }

    public bool IsStartByIndex(uint index) => _listIndex.Contains(index);

    public int GetStartCount() => _listIndex.Count;

    void StopMatching(bool keepsMusic = false)
    {
        if (_expectSec > 0)
        {
            isStart = false;
            if (!keepsMusic)
                PlayAny(GlobalConfig.Instance.HallBgm);
            (_startMatchingTime, _expectSec) = (0, 0);
            MatchActionState.Invoke(0, 0);
        }
        UIHallMatch.DestroyInstance();
        OnMatchEnd();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpMatch)]
    void OnNtfStartMatching(CSNtfPvpMatch match)
    {
        ArmWiderSearch(match);
        if (_expectSec > 0)
            return;
        PlayAny(GlobalConfig.Instance.MatchingBgm);
        (_startMatchingTime, _expectSec, _mode) = ((float)Time.Real, (int)match.ExceptSecs, match.Mode);
        MatchActionState.Invoke(_startMatchingTime, _expectSec);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpMatchCancel)]
    void OnNtfMatchingCancel(CSTcpMsg msg)
    {
        if (msg.Ntf.PvpMatchCancel?.Id is { } id)
            TellWhoCancelled(id);
        Scheduler.Instance.StopRoutine(ref _handOver); // it can be cancelled to the last
        UIHallMatching.DestroyInstance();
        StopMatching();
        foreach (var member in TeamManager.Instance.RealPlayerList)
            PlayerInfoManager.Instance.GetPlayerInfo(member)?.CheckUpdateStatus(false); // they counted as playing already
    }

    static void TellWhoCancelled(string id)
    {
        if (SelfPlayerInfo.IsSelf(id))
        {
            UIPopupTips.ShowLocalized("Match_2");
            return;
        }
        if (!TeamManager.Instance.HasTeam)
            return;
        var name = PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.UserName;
        UIPopupTips.Show(Localization.GetText("Match_1", string.IsNullOrEmpty(name) ? id : name), negativeFeedbackAudio: true);
        ChatMgr.Instance.AddTeamTipsMsgData(id, ETeamTipsMsgType.Cancel);
    }

    static void PlayAny(List<string> tunes)
    {
        if (tunes.Count > 0 && AudioManager.HasInstance)
            AudioManager.Instance.SetBgmFadeInOut(tunes[Rand.Shared.Range(0, tunes.Count)], MusicFade);
    }
}
