namespace Mirevo.Client.App;

/// <summary>
/// Keeps one record per player. A record is returned immediately, perhaps still empty; its values are requested in the
/// background, for many players at once.
/// </summary>
[AutoCreateSingleton]
public partial class PlayerInfoManager : Singleton<PlayerInfoManager>
{
    const int maxReqNum = 20;

    /// <summary>Seconds between two requests for tournament points.</summary>
    const float TournamentInterval = 30;

    readonly Dictionary<string, PlayerInfo> _dicPlayerInfo = [];
    readonly HashSet<string> _baseInfoIdTable = [];
    readonly HashSet<string> _statusIdTable = [];

    readonly HashSet<string> _tournamentIdTable = [];

    // Seconds of real time.
    double _lastStatusReqTime;
    double _lastInfoReqTime;
    double _lastTournamentReqTime;

    /// <summary>Any record has changed.</summary>
    public readonly Signal PlayerBaseInfoUpdateDlg = new();
    public readonly Signal OnPlayerStatusChange = new();

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        Repeat(OnUpdate);
        var config = GlobalConfig.Instance;
        (_lastInfoReqTime, _lastStatusReqTime, _lastTournamentReqTime) =
            (-config.PlayerBaseInfoReqItvl, -config.PlayerStatusReqItvl, -config.PlayerTournamentReqItvl);
    }

    /// <param name="isCheckUpdateBaseInfo">Refreshes values that may be old.</param>
    /// <returns>Null for an empty id and for computer players.</returns>
    public PlayerInfo? GetPlayerInfo(string? userId, bool isCheckUpdateBaseInfo = true)
    {
        if (string.IsNullOrEmpty(userId) || PlayerInfo.IsComputer(userId))
            return null;
        if (SelfPlayerInfo.IsSelf(userId))
            return SelfPlayerInfo.PlayerInfo;
        var info = Known(userId);
        if (isCheckUpdateBaseInfo && !_baseInfoIdTable.Contains(userId))
            info.CheckUpdateBaseInfo(true);
        return info;
    }

    /// <summary>The player's name and other values have been asked for, and the answer isn't there yet.</summary>
    public bool IsAwaited(string userId) => _baseInfoIdTable.Contains(userId);

    /// <summary>Creates a record without adding it to the cache.</summary>
    public PlayerInfo NewPlayerInfo(string userId) => new() { UserId = userId, playerStatusInfo = new CSDTPlayerStatusInfo() };

    /// <param name="customKey">Key of a message that replaces the usual one.</param>
    public bool CheckIsPS4Only(string userId, bool showTips, string customKey = "")
    {
        if (GetPlayerInfo(userId) is not { Ps4Only: true })
            return false;
        if (showTips)
            UIPopupTips.Show(Localization.GetText(customKey == "" ? "PS_PsOnly" : customKey));
        return true;
    }

    public void ReqPlayerBaseInfo(string id) => Queue(_baseInfoIdTable, id);

    public void ReqPlayerStatusInfo(string id) => Queue(_statusIdTable, id);

    public void ReqTournamentInfo(string id) => Queue(_tournamentIdTable, id);

    public PlayerInfo? FillPlayerBaseInfo(CSDTPlayerBaseInfo data)
    {
        if (GetPlayerInfo(data.Id) is not { } info)
            return null;
        info.FillBaseInfo(data);
        _baseInfoIdTable.Remove(data.Id);
        info.NotifyChange();
        return info;
    }

    PlayerInfo Known(string userId)
    {
        if (!_dicPlayerInfo.TryGetValue(userId, out var info))
            _dicPlayerInfo.Add(userId, info = NewPlayerInfo(userId));
        return info;
    }

    static void Queue(HashSet<string> table, string id)
    {
        if (!string.IsNullOrEmpty(id) && !PlayerInfo.IsComputer(id) && !SelfPlayerInfo.IsSelf(id))
            table.Add(id);
    }
}
