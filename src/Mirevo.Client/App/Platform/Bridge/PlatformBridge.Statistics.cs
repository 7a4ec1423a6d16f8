namespace Mirevo.Client.App;

/// <summary>Statistics. An event has a name and pairs of keys and values; the last pair is the account.</summary>
public partial class PlatformBridge
{
    /// <inheritdoc cref="Usage.Account"/>
    public string AccountId => Usage.Account;

    /// <inheritdoc cref="Usage.Send(string, string[])"/>
    public void SetEvent(string eventName, string[] datas) => Usage.Send(eventName, datas);

    /// <inheritdoc cref="Usage.Send(string, object[])"/>
    public void SetEvent(string eventName, params object[] values) => Usage.Send(eventName, values);

    /// <inheritdoc cref="Usage.Send{TKey, TValue}"/>
    public void SetEvent<TKey, TValue>(string eventName, IReadOnlyDictionary<TKey, TValue>? dataDic) => Usage.Send(eventName, dataDic);

    public void SetFailedJson(string url, string content) =>
        SetEvent(StatisticsEventNames.JsonFailed, new Dictionary<string, string> { ["Url"] = url, ["Content"] = content });

    public void SetDownloadFileFailed(string url, string reason, long responseCode) =>
        Usage.DownloadFailed(url, reason, responseCode);

    public void SetWriteFileFailed(string path) => SetEvent(StatisticsEventNames.FileWriteFailed, "File", path);

    public void TrackEvent(string evt) => HostApi.Do(HostCalls.addTrackEvent, evt);

    /// <summary>Counted in one edition only.</summary>
    public void FirebaseLogEvent(string evt, string param)
    {
        if (IsChannelID("vietnam"))
            HostApi.Do(HostCalls.addTrackFirebaseEvent, evt, param);
    }
}
