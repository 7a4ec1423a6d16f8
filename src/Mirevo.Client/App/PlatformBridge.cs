namespace Mirevo.Client.App;

/// <summary>Login, payment, sharing and statistics of the host.</summary>
[AutoCreateSingleton]
public class PlatformBridge : ComponentSingleton<PlatformBridge>
{
    /// <summary>The channel through which the game was downloaded.</summary>
    [Pending]
    public string GetChannelID() => AppUtil.GetBuildChannelId();

    public string GetCountryCode() => HostApi.Text("getCountryCode") ?? "";

    /// <summary>Counts something in the statistics. Nothing happens without values.</summary>
    [Pending]
    public void SetEvent(string eventName, IReadOnlyDictionary<string, string>? dataDic) { }
}
