using System.Globalization;
using Msg;

namespace Mirevo.Client.App;

/// <summary>What the client knows of a film beyond its row.</summary>
public static class VideoCGDataExt
{
    const string TimeFormat = "yyyy.MM.dd HH:mm:ss";

    /// <summary>It has a file and its time has come and not gone. Before the server has told the time, that of the device counts.</summary>
    public static bool CGPlayable(this VideoCGData film)
    {
        var now = UILogin.HasInstance ? Math.Max(Util.GetSvrUtcTime(), DateTimeOffset.UtcNow.ToUnixTimeSeconds()) : Util.GetSvrUtcTime();
        return film.Cgname != "" && SecondsOf(film.CgStarttime) <= now && now <= SecondsOf(film.CgEndtime);
    }

    /// <summary>It is shown by itself once to each player, and once more when the film or its time changes.</summary>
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

    /// <returns>Since 1970; 0 for what is no time.</returns>
    static long SecondsOf(string time) =>
        DateTimeOffset.TryParseExact(time, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var moment) ? moment.ToUnixTimeSeconds() : 0;
}
