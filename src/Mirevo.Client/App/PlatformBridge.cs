namespace Mirevo.Client.App;

/// <summary>Login, payment, sharing and statistics of the host.</summary>
[AutoCreateSingleton]
public class PlatformBridge : ComponentSingleton<PlatformBridge>
{
    string? _downloadChannelId;

    /// <summary>The channel through which the game was downloaded.</summary>
    [Pending]
    public string GetChannelID() => AppUtil.GetBuildChannelId();

    /// <summary>The login channel of the account in use.</summary>
    [Pending]
    public int CurrentChannelId { get; set; } = 1;

    /// <summary>Kept for the next start.</summary>
    [Pending]
    public int LastLoginChannelId { get; set; }

    /// <summary>The next start logs in without asking.</summary>
    [Pending]
    public bool AccountAutoLogin { get; set; }

    /// <summary>What the host's login gave; goes to the server as it is.</summary>
    [Pending]
    public Dictionary<string, string> AuthInfoDict { get; } = [];

    /// <summary>The login data have served a login; the next one needs new ones.</summary>
    [Pending]
    public void MarkAuthInfoUsed() { }

    /// <summary>The channel that downloads come from. "orsk" when the host does not tell.</summary>
    public string GetDownloadChannelId()
    {
        try
        {
            return _downloadChannelId ??= HostApi.Text("doGetDownloadChannelId") ?? "";
        }
        catch (HostCallException)
        {
            return _downloadChannelId = "orsk";
        }
    }

    /// <summary>Where the device is, in the host's words.</summary>
    public string GetProvince() => HostApi.Text("getProvince") ?? "";

    public string GetCountryCode() => HostApi.Text("getCountryCode") ?? "";

    public string GetDeviceID() => HostApi.Text("getImei") is { Length: > 0 } id ? id : Utility.DeviceUniqueId;

    public string GetPackageId() => HostApi.Text("getPackageId") ?? "";

    public string GetResolution() => HostApi.Text("getResolution") ?? "";

    public string GetLocationIp() => HostApi.Text("getLocationIp") ?? "";

    /// <summary>Names the device to a service against fraud.</summary>
    public string GetSMDeviceID() => HostApi.Text("getSMDeviceID") ?? "";

    public int GetPayChannelId() => (int)HostApi.Number("doGetPayChannelId");

    /// <summary>The gateway before a guarded server. No edition has one.</summary>
    public string GetYunCengAddress(string name, string port) => "";

    public void RegisterPushSubscribe(string topic) => HostApi.Do("registerPushSubscribe", topic);

    public void ReportOblin(string serialNumber) => HostApi.Do("ReportOblin", serialNumber);

    public void CallZQOpenFullScreenWebViewWithJson(string jsonStr) => HostApi.Do("callZQOpenFullScreenWebViewWithJson", jsonStr);

    /// <summary>The host traces the way to a server and keeps what it finds.</summary>
    public void ReportTraceroute(string identity, string url, int maxTtl, int timeoutMs) =>
        HostApi.Do("ReportTraceroute", identity, url, maxTtl.ToString(), timeoutMs.ToString());

    /// <summary>Counts something in the statistics. Nothing happens without values.</summary>
    [Pending]
    public void SetEvent(string eventName, IReadOnlyDictionary<string, string>? dataDic) { }

    public void SetDownloadFileFailed(string url, string reason, long responseCode) =>
        SetEvent("CDNFailed", new Dictionary<string, string> { ["Url"] = url, ["Reason"] = reason, ["Code"] = $"{responseCode}" });
}
