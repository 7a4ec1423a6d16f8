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
}
