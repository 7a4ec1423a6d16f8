namespace Mirevo.Client.Economy;

/// <summary>Seasons and their awards.</summary>
[Pending]
[AutoCreateSingleton]
public class SeasonMgr : Singleton<SeasonMgr>;
