namespace Mirevo.Client.Lobby;

/// <summary>Films about line-ups.</summary>
[Pending]
[AutoCreateSingleton]
public class VideoDataMgr : Singleton<VideoDataMgr>
{
    /// <summary>The player watches it.</summary>
    [Pending]
    public void ReqReportPlayVideo(uint id) { }
}
