using System.Net;
using System.Net.NetworkInformation;

namespace Mirevo.Desktop;

/// <summary>
/// Tells the client when this machine changes networks, so that it connects again at once and needn't wait until the old connection
/// counts as silent. A server on this machine is reached without any network.
/// </summary>
sealed class NetworkWatch : IDisposable
{
    readonly bool _isNeeded;

    /// <param name="server">"host:port"; null for the server of this program.</param>
    public NetworkWatch(string? server)
    {
        _isNeeded = server != null
            && !(IPAddress.TryParse(server[..server.LastIndexOf(':')], out var address) && IPAddress.IsLoopback(address));
        if (!_isNeeded)
            return;
        if (IsMobile)
            Retries.NoteMove(Reachability.MobileData);
        NetworkChange.NetworkAddressChanged += Tell;
        NetworkChange.NetworkAvailabilityChanged += Tell;
    }

    public void Dispose()
    {
        if (!_isNeeded)
            return;
        NetworkChange.NetworkAddressChanged -= Tell;
        NetworkChange.NetworkAvailabilityChanged -= Tell;
    }

    /// <summary>Only a modem leads out.</summary>
    static bool IsMobile
    {
        get
        {
            var ways = NetworkInterface.GetAllNetworkInterfaces().Where(static way => way.OperationalStatus == OperationalStatus.Up
                && way.NetworkInterfaceType is not NetworkInterfaceType.Loopback and not NetworkInterfaceType.Tunnel).ToArray();
            return ways.Length > 0 && Array.TrueForAll(ways,
                static way => way.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2);
        }
    }

    static void Tell(object? sender, EventArgs change) => Retries.NoteMove(
        !NetworkInterface.GetIsNetworkAvailable() ? Reachability.NotReachable
        : IsMobile ? Reachability.MobileData : Reachability.LocalNetwork);
}
