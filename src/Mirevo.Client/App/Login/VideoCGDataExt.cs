using System.Globalization;

namespace Mirevo.Client.App;

/// <summary>When and from where a film of the table is played.</summary>
public static class VideoCGDataExt
{
    const string TimeFormat = "yyyy.MM.dd HH:mm:ss";

    /// <summary>The film has a file and now is within its dates. Until the server has sent its time, the device's clock is used.</summary>
    public static bool CGPlayable(this VideoCGData film)
    {
        var now = UILogin.HasInstance ? Math.Max(Util.GetSvrUtcTime(), DateTimeOffset.UtcNow.ToUnixTimeSeconds()) : Util.GetSvrUtcTime();
        return film.Cgname != "" && SecondsOf(film.CgStarttime) <= now && now <= SecondsOf(film.CgEndtime);
    }

    /// <summary>Each player sees a film automatically once, and again when the film or its dates change.</summary>
    public static bool IsGameCGNeedAutoPlay(this VideoCGData film) => Prefs.GetInt(KeyOf(film)) != 1 && film.CGPlayable();

    public static void SetGameCGHasAutoPlayed(this VideoCGData film)
    {
        Prefs.SetInt(KeyOf(film), 1);
        Prefs.Save();
    }

    /// <summary>The downloaded film, or else the packaged one.</summary>
    public static string CGPath(this VideoCGData film)
    {
        var name = "GameCGs/" + film.Cgname;
        return File.Exists(ResUtility.DataPath + name) ? ResUtility.DataPath + name : ResUtility.AppContentPath() + name;
    }

    static string KeyOf(VideoCGData film) => $"{film.Cgtype}{film.Cgname}{film.CgStarttime}{film.CgEndtime}{SelfPlayerInfo.UserId}";

    /// <returns>Seconds since 1970; 0 for text that isn't a time.</returns>
    static long SecondsOf(string time) =>
        DateTimeOffset.TryParseExact(time, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var moment)
            ? moment.ToUnixTimeSeconds() : 0;
}
