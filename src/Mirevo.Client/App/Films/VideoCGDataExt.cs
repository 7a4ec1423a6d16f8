using Msg;

namespace Mirevo.Client.App;

/// <summary>What the client knows of a film beyond its row.</summary>
public static class VideoCGDataExt
{
    /// <summary>It is shown by itself once.</summary>
    [Pending]
    public static bool IsGameCGNeedAutoPlay(this VideoCGData film) => false;

    [Pending]
    public static void SetGameCGHasAutoPlayed(this VideoCGData film) { }

    /// <summary>The downloaded film, or else the packaged one.</summary>
    public static string CGPath(this VideoCGData film)
    {
        var name = "GameCGs/" + film.Cgname;
        return File.Exists(ResUtility.DataPath + name) ? ResUtility.DataPath + name : ResUtility.AppContentPath() + name;
    }
}
