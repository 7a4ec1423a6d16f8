using System.Globalization;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Statistics. An event has a name and pairs of keys and values; the last pair is the account.</summary>
public partial class PlatformBridge
{
    const string AccountKey = "accountId";

    /// <summary>The player of the last login; before the first one, the device.</summary>
    public string AccountId => SelfPlayerInfo.LastLoginUserId is { Length: > 0 } user ? user : GetDeviceID();

    /// <param name="datas">Sent unchanged, without the account.</param>
    public void SetEvent(string eventName, string[] datas) =>
        HostApi.Do(HostCalls.addCustomEvent, eventName, new JsonArray([.. datas.Select(data => (JsonNode?)data)]));

    /// <param name="values">Keys and values in turn. A key without a value is ignored.</param>
    public void SetEvent(string eventName, params object[] values) =>
        SetEvent(eventName, [.. values.Take(values.Length / 2 * 2).Select(Write), AccountKey, AccountId]);

    /// <summary>Nothing happens without values.</summary>
    public void SetEvent<TKey, TValue>(string eventName, IReadOnlyDictionary<TKey, TValue>? dataDic)
    {
        if (dataDic is not { Count: > 0 })
            return;
        var datas = new List<string>();
        var namesAccount = false;
        foreach (var (key, value) in dataDic)
        {
            datas.AddRange([Write(key), Write(value)]);
            namesAccount |= datas[^2] == AccountKey;
        }
        if (!namesAccount)
            datas.AddRange([AccountKey, AccountId]);
        SetEvent(eventName, [.. datas]);
    }

    public void SetFailedJson(string url, string content) =>
        SetEvent(StatisticsEventNames.JsonFailed, new Dictionary<string, string> { ["Url"] = url, ["Content"] = content });

    public void SetDownloadFileFailed(string url, string reason, long responseCode) =>
        SetEvent(StatisticsEventNames.CDNFailed, new Dictionary<string, string> { ["Url"] = url, ["Reason"] = reason, ["Code"] = $"{responseCode}" });

    public void SetWriteFileFailed(string path) => SetEvent(StatisticsEventNames.FileWriteFailed, "File", path);

    public void TrackEvent(string evt) => HostApi.Do(HostCalls.addTrackEvent, evt);

    /// <summary>Counted in one edition only.</summary>
    public void FirebaseLogEvent(string evt, string param)
    {
        if (IsChannelID("vietnam"))
            HostApi.Do(HostCalls.addTrackFirebaseEvent, evt, param);
    }

    static string Write(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
