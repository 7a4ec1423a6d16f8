using System.Globalization;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

/// <summary>Statistics. An event has a name and pairs of keys and values; the last pair is the account.</summary>
public static class Usage
{
    /// <summary>Setting with the player of the last login.</summary>
    public const string LastUserKey = "LastLoginUserId";

    const string AccountKey = "accountId";

    /// <summary>The player of the last login; before the first one, the device.</summary>
    public static string Account => Prefs.GetText(LastUserKey) is { Length: > 0 } user ? user : DeviceId;

    public static string DeviceId => HostApi.Text(HostCalls.getImei) is { Length: > 0 } id ? id : Utility.DeviceUniqueId;

    /// <param name="pairs">Sent unchanged, without the account.</param>
    public static void Send(string eventName, string[] pairs) =>
        HostApi.Do(HostCalls.addCustomEvent, eventName, new JsonArray([.. pairs.Select(text => (JsonNode?)text)]));

    /// <param name="values">Keys and values in turn. A key without a value is ignored.</param>
    public static void Send(string eventName, params object[] values) =>
        Send(eventName, [.. values.Take(values.Length / 2 * 2).Select(Write), AccountKey, Account]);

    /// <summary>Nothing happens without values.</summary>
    public static void Send<TKey, TValue>(string eventName, IReadOnlyDictionary<TKey, TValue>? values)
    {
        if (values is not { Count: > 0 })
            return;
        var pairs = new List<string>();
        var namesAccount = false;
        foreach (var (key, value) in values)
        {
            pairs.AddRange([Write(key), Write(value)]);
            namesAccount |= pairs[^2] == AccountKey;
        }
        if (!namesAccount)
            pairs.AddRange([AccountKey, Account]);
        Send(eventName, [.. pairs]);
    }

    public static void DownloadFailed(string url, string reason, long responseCode) =>
        Send(StatisticsEventNames.CDNFailed,
            new Dictionary<string, string> { ["Url"] = url, ["Reason"] = reason, ["Code"] = $"{responseCode}" });

    static string Write(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
