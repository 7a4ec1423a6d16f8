namespace Mirevo.Client.Framework;

/// <summary>What the host knows about the player's place and the package.</summary>
public static class HostFacts
{
    static string? _downloadChannel;

    /// <summary>Where the player got the game from. Asked once; "orsk" if the host doesn't know it.</summary>
    public static string DownloadChannel => _downloadChannel ??= AskForChannel();

    public static string Country => HostApi.Text(HostCalls.getCountryCode) ?? "";

    public static string Province => HostApi.Text(HostCalls.getProvince) ?? "";

    /// <summary>For tests that change the host.</summary>
    internal static void Forget() => _downloadChannel = null;

    static string AskForChannel()
    {
        try
        {
            return HostApi.Text(HostCalls.doGetDownloadChannelId) ?? "";
        }
        catch (HostCallException exception)
        {
            Log.Warning(exception.Message);
            return "orsk";
        }
    }
}
