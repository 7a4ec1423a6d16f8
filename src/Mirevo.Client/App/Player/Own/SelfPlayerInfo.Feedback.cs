namespace Mirevo.Client.App;

/// <summary>The key to the feedback service, which hands it out for a while.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>Seconds before its end in which a key is no longer used.</summary>
    const int SpareTime = 180;

    public static string FBToken { get; set; } = "";

    /// <summary>How long it is good, in seconds.</summary>
    public static int FBExpiredTime { get; set; }

    /// <summary>When it was handed out, in server time.</summary>
    public static long FBGotTime { get; set; }

    public static string FBApiUrl { get; set; } = "";
    public static string FBImUrl { get; set; } = "";

    public static bool IsFBExpired => FBToken == "" || FBExpiredTime - SpareTime < Util.GetSvrUtcTime() - FBGotTime;
}
