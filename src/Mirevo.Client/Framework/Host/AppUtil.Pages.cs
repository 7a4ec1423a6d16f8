namespace Mirevo.Client.Framework;

public static partial class AppUtil
{
    /// <summary>Lets the publisher's own pages open a page, else the system's browser.</summary>
    public static void OpenUrl(string? url, int type)
    {
        if (!string.IsNullOrEmpty(url) && !OpenOrskUrl(url, $"{type}"))
            Device.Open(url);
    }

    /// <returns>Whether the publisher's pages took it.</returns>
    public static bool OpenOrskUrl(string openUrl, string type) => HostApi.Flag(HostCalls.callZQOpenURL, openUrl, type);

    public static void OpenSlugUrl(string openUrl) => HostApi.Do(HostCalls.openSlugWeb, openUrl);

    /// <param name="addTimeStamp">Makes the address a new one, so that no old copy of the page is shown.</param>
    public static void OpenUrlFromBrowser(string url, bool addTimeStamp = false) => Device.Open(addTimeStamp ? Stamped(url) : url);

    internal static string Stamped(string url) => $"{url}{(url.Contains('?') ? '&' : '?')}openUrlTs={DateTime.Now.Ticks}";
}
