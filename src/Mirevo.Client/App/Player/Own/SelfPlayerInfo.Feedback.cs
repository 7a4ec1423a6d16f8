namespace Mirevo.Client.App;

/// <summary>The key for the feedback service, which expires after a while.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>A key is renewed this many seconds before it expires.</summary>
    const int SpareTime = 180;

    public static string FBToken { get; set; } = "";

    /// <summary>How long the key is valid, in seconds.</summary>
    public static int FBExpiredTime { get; set; }

    /// <summary>When the key was issued, in server time.</summary>
    public static long FBGotTime { get; set; }

    public static string FBApiUrl { get; set; } = "";
    public static string FBImUrl { get; set; } = "";

    public static bool IsFBExpired => FBToken == "" || FBExpiredTime - SpareTime < Util.GetSvrUtcTime() - FBGotTime;
}
