namespace Mirevo.Client.Net;

/// <summary>By what the device is connected.</summary>
public enum Reachability
{
    NotReachable = 0,
    MobileData = 1,
    LocalNetwork = 2,
}
