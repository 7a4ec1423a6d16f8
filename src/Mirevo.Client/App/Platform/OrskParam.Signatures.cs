namespace Mirevo.Client.App;

public static partial class OrskParam
{
    /// <summary>Game and platform at the membership club.</summary>
    public const string Gid = "1348";
    public const string Pid = "86";

    /// <summary>Signs what the login channel's messenger is asked; empty while the host has no key.</summary>
    public static string AppKey => (CHANELTYPE)CurrentType switch
    {
        CHANELTYPE.Parlo => Secret("parloAppKey"),
        CHANELTYPE.Cr => Secret("chirraAppKey"),
        _ => "",
    };

    /// <summary>Signs what the publishing platform is asked.</summary>
    public static string OrskKey => Secret("orskKey");

    internal static string ClubSalt => Secret("clubSalt");

    /// <param name="encode">"1" signs with <see cref="AppKey"/>, "2" with <see cref="OrskKey"/>.</param>
    /// <returns>Empty without a key: such a signature would prove nothing.</returns>
    public static string GetSig(string encode, string timestamp) => encode switch
    {
        "1" when AppKey is { Length: > 0 } key => Utility.GetMd5(key + timestamp),
        "2" when OrskKey is { Length: > 0 } key => Utility.GetMd5(key + timestamp),
        _ => "",
    };

    /// <param name="bflag">Seconds; else milliseconds.</param>
    public static long GetTimeStamp(bool bflag)
    {
        var passed = Util.Clock.GetUtcNow() - DateTimeOffset.UnixEpoch;
        return Convert.ToInt64(bflag ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    /// <summary>The platform can only share real files, so a packaged picture is written to the cache.</summary>
    /// <returns>Null when there is no such picture or no room for it.</returns>
    public static string? GetHalvexCacheImage(string sourcePath, string fileName)
    {
        var target = $"{Utility.CachePath}/halvex/temp/{fileName}";
        if (File.Exists(target))
            return target;
        var source = $"{sourcePath}/{fileName}";
        if (File.Exists(source) || Utility.ReadStreamingAssetsBytes(source) is not { } picture)
            return null;
        return Utility.SafeWriteAllBytes(target, picture) ? target : null;
    }

    static string Secret(string key) => AppUtil.GetBaseConfigValueByKey(key) ?? "";
}
