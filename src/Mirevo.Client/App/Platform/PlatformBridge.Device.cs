namespace Mirevo.Client.App;

/// <summary>What the host knows of the device, and the channel that the game came through.</summary>
public partial class PlatformBridge
{
    static string? _downloadChannelId;

    string? _channel_id;

    /// <summary>No edition follows the rules of the mainland.</summary>
    public static bool IsForceChineseMainland => false;

    /// <summary>A try-out edition behaves as on the mainland when the telephone or its language is from there.</summary>
    public static bool IsPreviewChineseMainland => GetDownloadChannelId() == "google_p1"
        && (HostApi.Text(HostCalls.getMNC) == "460" || SystemLanguage.Current == LanguageType.ChineseSimplified);

    /// <summary>The channel that downloads come from, asked once. "orsk" when the host does not tell.</summary>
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

    /// <summary>Names the device to a service against fraud.</summary>
    public string GetSMDeviceID() => HostApi.Text(HostCalls.getSMDeviceID) ?? "";

    /// <summary>1 and 2 are telephones.</summary>
    public int GetPlatform() => -1;

    /// <summary>The gateway before a guarded server. No edition has one.</summary>
    public string GetYunCengAddress(string sname, string port) => "";

    /// <summary>The host traces the way to a server and keeps what it finds.</summary>
    public void ReportTraceroute(string identity, string url, int maxTtl, int timeoutMs) =>
        HostApi.Do(HostCalls.ReportTraceroute, identity, url, maxTtl, timeoutMs);

    /// <summary>Forgets the channel, for another host.</summary>
    internal static void Reset() => _downloadChannelId = null;
}
