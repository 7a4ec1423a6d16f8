namespace Mirevo.Client.Lobby;

/// <summary>Films about line-ups.</summary>
[Pending]
[AutoCreateSingleton]
public class VideoDataMgr : Singleton<VideoDataMgr>;
