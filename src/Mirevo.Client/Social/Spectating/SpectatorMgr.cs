namespace Mirevo.Client.Social;

/// <summary>Matches to watch, and what watching them earns.</summary>
[AutoCreateSingleton]
public partial class SpectatorMgr : Singleton<SpectatorMgr>
{
    /// <summary>What is listed: a mode and a rank; below 0 means all.</summary>
    public int _curMode = -1, _curDan = -1;

    /// <summary>Who may watch the player's matches.</summary>
    public OBSERVEPRIVILEGE SpectatorSetting { get; set; }

    /// <summary>Lists everything again.</summary>
    [Pending]
    public void ResetModeDan() => _curMode = _curDan = -1;

    /// <summary>Begins or ends to count the time that the player watches.</summary>
    [Pending]
    public void AllBoxRecordTimer(bool isEnd) { }

    /// <summary>Asks whether there are matches worth watching.</summary>
    [Pending]
    public void ReqHaveThirdPvp() { }

    /// <summary>Takes a match that is over from the lists.</summary>
    [Pending]
    public void RemoveSpectatorData(ulong pvpId, string userId) { }

    /// <summary>The player watched a match when the lobby was left.</summary>
    [Pending]
    public bool HasCurrentSpectator => false;
}
