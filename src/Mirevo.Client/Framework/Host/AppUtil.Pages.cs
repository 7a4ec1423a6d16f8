namespace Mirevo.Client.Framework;

public static partial class AppUtil
{
    /// <summary>Opens a page in the publisher's own browser, or in the system's browser if that fails.</summary>
    public static void OpenUrl(string? url, int type)
    {
        if (!string.IsNullOrEmpty(url) && !OpenOrskUrl(url, $"{type}"))
            Device.Open(url);
    }

    /// <summary>Whether an address stands for a site that the publisher doesn't have yet. Nothing should lead there.</summary>
    public static bool IsPlaceholder(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var page) && page.Host.EndsWith(".invalid", StringComparison.OrdinalIgnoreCase);

    /// <returns>Whether the publisher's browser has opened it.</returns>
    public static bool OpenOrskUrl(string openUrl, string type) => HostApi.Flag(HostCalls.callZQOpenURL, openUrl, type);

    public static void OpenSlugUrl(string openUrl) => HostApi.Do(HostCalls.openSlugWeb, openUrl);

    /// <param name="addTimeStamp">Adds the time to the address, so the browser doesn't show a cached page.</param>
    public static void OpenUrlFromBrowser(string url, bool addTimeStamp = false) => Device.Open(addTimeStamp ? Stamped(url) : url);

    internal static string Stamped(string url) => $"{url}{(url.Contains('?') ? '&' : '?')}openUrlTs={DateTime.UtcNow.Ticks}";
}
