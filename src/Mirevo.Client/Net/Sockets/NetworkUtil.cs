using System.Net;
using System.Net.Sockets;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Net;

public static partial class NetworkUtil
{
    /// <summary>Called with the host before every connect. Editions that need to translate addresses do it here.</summary>
    public static string GetIpV6(string host) => host;

    public static string FinalUrl(string url) => url;

    /// <summary>Whether the text contains an IPv4 address.</summary>
    public static bool IsIPAdress(string text) => Dotted().IsMatch(text);

    /// <summary>Resolves a name and blocks until done. Null without IPv6, empty if the name is unknown.</summary>
    public static string? GetIPV6Adress(string host)
    {
        if (!Socket.OSSupportsIPv6 || string.IsNullOrEmpty(host))
            return null;
        var address = "";
        try
        {
            address = Dns.GetHostAddresses(host)
                .LastOrDefault(found => found.AddressFamily is AddressFamily.InterNetwork or AddressFamily.InterNetworkV6)?.ToString()
                ?? "";
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            Log.Error($"{host} has no address: {error.Message}");
        }
        DebugLogger.Log("---connectIP--- " + address);
        return address;
    }

    [GeneratedRegex(@"\b\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\b")]
    private static partial Regex Dotted();
}
