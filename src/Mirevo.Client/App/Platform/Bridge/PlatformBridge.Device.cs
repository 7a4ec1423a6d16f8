namespace Mirevo.Client.App;

/// <summary>Information about the device, and the channel that the game was downloaded from.</summary>
public partial class PlatformBridge
{
    string? _channel_id;

    /// <summary>No current edition follows the rules of the mainland.</summary>
    public static bool IsForceChineseMainland => false;

    /// <summary>The preview edition follows the mainland's rules if the phone's network or language is from there.</summary>
    public static bool IsPreviewChineseMainland => GetDownloadChannelId() == "google_p1"
        && (HostApi.Text(HostCalls.getMNC) == "460" || SystemLanguage.Current == LanguageType.ChineseSimplified);

    public static string GetDownloadChannelId() => HostFacts.DownloadChannel;

    public string GetChannelID() => _channel_id ??= GetDownloadChannelId();

    public bool IsCbChannelID() => IsChannelID("cb");

    public bool IsChannelID(string id) => GetChannelID() == id;

    public string GetDeviceID() => Usage.DeviceId;

    public string GetPackageId() => HostApi.Text(HostCalls.getPackageId) ?? "";

    public string GetResolution() => HostApi.Text(HostCalls.getResolution) ?? "";

    public string GetCountryCode() => HostFacts.Country;

    public string GetProvince() => HostFacts.Province;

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
}
