namespace Mirevo.Client.App;

/// <summary>The builds of the publishing platform.</summary>
public static class OrskParam
{
    public static bool IsOrskChannel => AppUtil.GetBuildChannelId() == "orsk";

    /// <summary>The platform's id of the player; empty before the platform's login.</summary>
    public static string OpenId => PlatformBridge.Instance.AuthInfoDict.GetValueOrDefault("openid", "");

    /// <summary>Areas of the platform's two services, by which it knows the server.</summary>
    public static int AreaIdCR, AreaIdParlo;

    /// <summary>The program that started the game; null when the player did.</summary>
    public static string? LaunchFrom { get; set; }
}
