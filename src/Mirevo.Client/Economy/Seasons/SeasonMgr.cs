namespace Mirevo.Client.Economy;

/// <summary>Seasons and their awards.</summary>
[AutoCreateSingleton]
public class SeasonMgr : Singleton<SeasonMgr>
{
    [Pending]
    public Action? DataChgDlg;

    /// <summary>The season's award can be collected.</summary>
    [Pending]
    public bool GetSeasonRedPonit => false;

    /// <summary>The season that has ended, or begun, since the player was here last.</summary>
    public CloneRankSeason? cloneRankSeason;

    /// <summary>Number of the current season.</summary>
    public uint seasonIndex;

    /// <summary>Whether there is such a change to show. Takes up one that was kept at the last logout.</summary>
    [Pending]
    public bool CheckRankSeasonByIOAndData => cloneRankSeason != null;

    /// <summary>Asks how the player did in a season.</summary>
    [Pending]
    public void OnReqRankSeasonEval(uint index) { }
}
