namespace Mirevo.Client.App;

public static partial class OrskParam
{
    /// <summary>Game and platform at the membership club.</summary>
    public const string Gid = "1348";
    public const string Pid = "86";

    /// <summary>Signs requests to the messenger of the login channel; empty if the host has no key.</summary>
    public static string AppKey => (CHANELTYPE)CurrentType switch
    {
        CHANELTYPE.Parlo => Secret("parloAppKey"),
        CHANELTYPE.Cr => Secret("chirraAppKey"),
        _ => "",
    };

    /// <summary>Signs requests to the publishing platform.</summary>
    public static string OrskKey => Secret("orskKey");

    internal static string ClubSalt => Secret("clubSalt");

    /// <summary>Signs the way to the gifts of a partner.</summary>
    internal static string PartnerSalt => Secret("partnerSalt");

    /// <param name="encode">"1" signs with <see cref="AppKey"/>, "2" with <see cref="OrskKey"/>.</param>
    /// <returns>Empty without a key, because the signature would prove nothing.</returns>
    public static string GetSig(string encode, string timestamp) => encode switch
    {
        "1" when AppKey is { Length: > 0 } key => Utility.GetMd5(key + timestamp),
        "2" when OrskKey is { Length: > 0 } key => Utility.GetMd5(key + timestamp),
        _ => "",
    };

    /// <param name="bflag">True for seconds, false for milliseconds.</param>
    public static long GetTimeStamp(bool bflag)
    {
        var passed = Util.Clock.GetUtcNow() - DateTimeOffset.UnixEpoch;
        return Convert.ToInt64(bflag ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    /// <summary>Writes a packaged picture to the cache, because the platform can only share real files.</summary>
    /// <returns>Null if the picture doesn't exist or can't be written.</returns>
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
