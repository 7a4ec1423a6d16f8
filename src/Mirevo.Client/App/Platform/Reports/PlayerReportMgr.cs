namespace Mirevo.Client.App;

/// <summary>Reports of players who disturb others.</summary>
[Pending]
[AutoCreateSingleton]
public class PlayerReportMgr : Singleton<PlayerReportMgr>, IPlayerData;
