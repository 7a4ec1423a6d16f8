namespace Mirevo.Client.Economy;

/// <summary>Seasons and their awards.</summary>
[AutoCreateSingleton]
public class SeasonMgr : Singleton<SeasonMgr>, IPlayerData
{
    [Pending]
    public readonly Signal DataChgDlg = new();

    /// <summary>Whether a season award can be collected.</summary>
    [Pending]
    public bool GetSeasonRedPonit => false;

    /// <summary>The season change since the player's last visit.</summary>
    public CloneRankSeason? cloneRankSeason;

    /// <summary>Number of the current season.</summary>
    public uint seasonIndex;

    /// <summary>Whether there is a season change to show.</summary>
    public bool CheckRankSeasonByIOAndData => cloneRankSeason != null;

    /// <summary>Requests the player's results of a season.</summary>
    [Pending]
    public void OnReqRankSeasonEval(uint index) { }
}
