namespace Mirevo.Client.Social;

/// <summary>Matches to watch, and what watching them earns.</summary>
[AutoCreateSingleton]
public class SpectatorMgr : Singleton<SpectatorMgr>
{
    /// <summary>Who may watch the player's matches.</summary>
    public OBSERVEPRIVILEGE SpectatorSetting { get; set; }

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
