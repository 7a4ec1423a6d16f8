namespace Mirevo.Client.Net;

/// <summary>Kind of network the device is connected to.</summary>
public enum Reachability
{
    NotReachable = 0,
    MobileData = 1,
    LocalNetwork = 2,
}
