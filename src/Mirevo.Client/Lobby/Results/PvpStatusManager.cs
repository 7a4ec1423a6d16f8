namespace Mirevo.Client.Lobby;

/// <summary>How matches end, and the way back into one that was interrupted.</summary>
[Pending]
[AutoCreateSingleton]
public class PvpStatusManager : Singleton<PvpStatusManager>;
