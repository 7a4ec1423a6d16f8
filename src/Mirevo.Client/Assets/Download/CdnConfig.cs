using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Assets;

/// <summary>Base addresses of the content network. The first one of a list is the master, the last one the slave.</summary>
public static class CdnConfig
{
    static string[]? _resCdns, _zoneCdns;

    /// <summary>Addresses set by the host.</summary>
    public static string[] DefaultCdns => AppUtil.GetCdnUrls();

    /// <summary>Addresses for resources: those from the resource check, or else the host's.</summary>
    [AllowNull]
    public static string[] ResCdns
    {
        get => _resCdns ?? DefaultCdns;
        set => _resCdns = value;
    }

    /// <summary>Addresses for uploads by players: those from the version check, or else the host's.</summary>
    [AllowNull]
    public static string[] ZoneCdns
    {
        get => _zoneCdns ?? DefaultCdns;
        set => _zoneCdns = value;
    }

    /// <returns>Empty without addresses.</returns>
    public static string MasterCdn(string[]? cdns) => cdns?.FirstOrDefault() ?? "";

    /// <inheritdoc cref="MasterCdn"/>
    public static string SlaveCdn(string[]? cdns) => cdns?.LastOrDefault() ?? "";

    /// <summary>Returns the addresses in turn.</summary>
    /// <returns>Empty if there are no addresses or the index is negative.</returns>
    public static string GetCdnRepeat(string[]? cdns, int idx) => cdns is not { Length: > 0 } || idx < 0 ? "" : cdns[idx % cdns.Length];
}
