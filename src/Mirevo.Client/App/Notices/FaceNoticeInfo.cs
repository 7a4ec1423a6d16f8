namespace Mirevo.Client.App;

/// <summary>How often a notice of the web pops up.</summary>
public class FaceNoticeInfo
{
    public uint noticeID;

    /// <summary>0 for no limit.</summary>
    public uint MaxShowCount, EveryDayShowCount;
    public bool IsCarousel;

    /// <summary>The player can hide it for the rest of the day.</summary>
    public bool CanPops;
}
