namespace Mirevo.Client.Battle;

/// <summary>Films about line-ups.</summary>
[Pending]
[AutoCreateSingleton]
public class VideoDataMgr : Singleton<VideoDataMgr>, IPlayerData
{
    /// <summary>Reports that the player watches a video.</summary>
    [Pending]
    public void ReqReportPlayVideo(uint id) { }
}
