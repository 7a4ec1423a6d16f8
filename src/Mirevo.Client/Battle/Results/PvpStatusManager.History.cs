using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Past matches. Each is a file on the content network, loaded when somebody looks at the list.</summary>
public partial class PvpStatusManager
{
    const float RequestInterval = .1f;
    const int Attempts = 3;
    const int GuideReport = 1;

    readonly Dictionary<string, List<PvpCombatSettlement>> _dicPvPCombat = [];

    /// <summary>New matches that came while the list was being loaded.</summary>
    readonly List<CSNtfPvpHistory> _waiting = [];

    /// <summary>Players some of whose matches couldn't be loaded.</summary>
    readonly HashSet<string> _incomplete = [];

    Routine? _routine;

    /// <summary>Loads what isn't known yet. <see cref="OnPvpDataDlg"/> tells of each result.</summary>
    public void LoadPvpCombatSettlement(PlayerInfo? player)
    {
        if (player != null)
            Scheduler.Instance.StartRoutine(LoadHistoryPvp(player), ref _routine);
    }

    /// <summary>An empty list then doesn't say that the player has played nothing.</summary>
    public bool IsIncomplete(PlayerInfo player) => _incomplete.Contains(player.UserId);

    /// <summary>What is known, the latest match first. The server limits the number.</summary>
    public List<PvpCombatSettlement> GetHistoryPvpDataByPlayer(PlayerInfo player)
    {
        var list = HistoryOf(player.UserId);
        list.Sort(static (a, b) => b.MainPlayCampData!.PvpId.CompareTo(a.MainPlayCampData!.PvpId));
        return [.. list.Take((int)SelfPlayerInfo.playerProperty.GetProperty(PropertyType.PROPERTY_MAXPVPCOMBAT))];
    }

    /// <summary>The same match as the history has it, if it is known there.</summary>
    public PvpCombatSettlement GetHistoryPvpCombatSettlement(PvpCombatSettlement match) =>
        HistoryOf(match.PlayerUserId).Find(other => other.MainPlayCampData?.PvpId == match.MainPlayCampData?.PvpId) ?? match;

    List<PvpCombatSettlement> HistoryOf(string userId)
    {
        if (!_dicPvPCombat.TryGetValue(userId, out var list))
            _dicPvPCombat.Add(userId, list = []);
        return list;
    }

    IEnumerator LoadHistoryPvp(PlayerInfo player)
    {
        _incomplete.Remove(player.UserId);
        foreach (var (id, path) in player.historyPvp.ToArray())
        {
            if (HistoryOf(player.UserId).Exists(known => known.MainPlayCampData!.PvpId == id)
                || !SafePath.TryJoin(Utility.CachePath, path, out _))
                continue;
            CdnPbData<PvpHistoryData>.ReqFileData(CdnConfig.ZoneCdns, path, match => Add(player, match), inCache: true, Attempts);
            yield return Wait.RealSeconds(RequestInterval);
        }
        foreach (var match in _waiting)
            SelfPlayerInfo.PlayerInfo.historyPvp[match.PvpId] = match.Path;
        _waiting.Clear();
    }

    /// <summary>Files come from outside: they may be damaged, or of somebody else.</summary>
    void Add(PlayerInfo player, PvpHistoryData? match)
    {
        var list = HistoryOf(player.UserId);
        if (match?.CampResult == null && _incomplete.Add(player.UserId))
            OnPvpDataDlg.Invoke();
        if (match?.CampResult == null || list.Exists(known => known.MainPlayCampData!.PvpId == match.PvpId))
            return;
        var result = PvpCombatSettlement.CreatData(match, player);
        if (result.MainPlayCampData == null || result.PlayerUserId != player.UserId)
            return;
        list.Add(result);
        OnPvpDataDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfNewPvpHistory)]
    void OnNtfPvpHistory(CSNtfPvpHistory match)
    {
        var history = SelfPlayerInfo.PlayerInfo.historyPvp;
        if (history.Count == 0)
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.ForceBattleGuide, QuorrParamList = { GuideReport } }, quiet: true);
        if (_routine is { IsOver: false })
            _waiting.Add(match);
        else
            history[match.PvpId] = match.Path;
    }
}
