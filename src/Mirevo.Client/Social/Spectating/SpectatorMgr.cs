namespace Mirevo.Client.Social;

/// <summary>Matches to watch, and rewards for watching.</summary>
[AutoCreateSingleton]
public partial class SpectatorMgr : Singleton<SpectatorMgr>, IPlayerData
{
    void IPlayerData.Login(CSRspLogin reply) => SpectatorSetting = reply.Extra.ObservePrivilege;

    /// <summary>Filter by mode and rank; negative values mean all.</summary>
    public int _curMode = -1, _curDan = -1;

    /// <summary>Who can watch the player's matches.</summary>
    public OBSERVEPRIVILEGE SpectatorSetting { get; set; }

    /// <summary>Resets the filter.</summary>
    public void ResetModeDan() => _curMode = _curDan = -1;

    /// <summary>Starts or stops counting the time spent watching.</summary>
    [Pending]
    public void AllBoxRecordTimer(bool isEnd) { }

    /// <summary>Asks the server for featured matches.</summary>
    [Pending]
    public void ReqHaveThirdPvp() { }

    /// <summary>Removes a finished match from the lists.</summary>
    [Pending]
    public void RemoveSpectatorData(ulong pvpId, string userId) { }

    /// <summary>The player was watching a match that is still running.</summary>
    [Pending]
    public bool HasCurrentSpectator => false;
}
