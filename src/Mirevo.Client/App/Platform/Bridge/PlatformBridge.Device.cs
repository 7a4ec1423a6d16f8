namespace Mirevo.Client.App;

/// <summary>Information about the device, and the channel that the game was downloaded from.</summary>
public partial class PlatformBridge
{
    static string? _downloadChannelId;

    string? _channel_id;

    /// <summary>No current edition follows the rules of the mainland.</summary>
    public static bool IsForceChineseMainland => false;

    /// <summary>The preview edition follows the mainland's rules if the phone's network or language is from there.</summary>
    public static bool IsPreviewChineseMainland => GetDownloadChannelId() == "google_p1"
        && (HostApi.Text(HostCalls.getMNC) == "460" || SystemLanguage.Current == LanguageType.ChineseSimplified);

    /// <summary>The download channel, asked once. "orsk" if the host doesn't know it.</summary>
    public static string GetDownloadChannelId() => _downloadChannelId ??= Try(() => HostApi.Text(HostCalls.doGetDownloadChannelId), "orsk") ?? "";

    public string GetChannelID() => _channel_id ??= GetDownloadChannelId();

    public bool IsCbChannelID() => IsChannelID("cb");

    public bool IsChannelID(string id) => GetChannelID() == id;

    public string GetDeviceID() => HostApi.Text(HostCalls.getImei) is { Length: > 0 } id ? id : Utility.DeviceUniqueId;

    public string GetPackageId() => HostApi.Text(HostCalls.getPackageId) ?? "";

    public string GetResolution() => HostApi.Text(HostCalls.getResolution) ?? "";

    public string GetCountryCode() => HostApi.Text(HostCalls.getCountryCode) ?? "";

    public string GetProvince() => HostApi.Text(HostCalls.getProvince) ?? "";

    public string GetLocationIp() => HostApi.Text(HostCalls.getLocationIp) ?? "";

    /// <summary>The device's id for the fraud protection service.</summary>
    public string GetSMDeviceID() => HostApi.Text(HostCalls.getSMDeviceID) ?? "";

    /// <summary>1 and 2 are phones.</summary>
    public int GetPlatform() => -1;

    /// <summary>The gateway in front of a protected server. No current edition has one.</summary>
    public string GetYunCengAddress(string sname, string port) => "";

    /// <summary>Lets the host trace the route to a server and record it.</summary>
    public void ReportTraceroute(string identity, string url, int maxTtl, int timeoutMs) =>
        HostApi.Do(HostCalls.ReportTraceroute, identity, url, maxTtl, timeoutMs);

    /// <summary>Forgets the channel. For tests that change the host.</summary>
    internal static void Reset() => _downloadChannelId = null;
}
