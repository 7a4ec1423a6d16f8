namespace Mirevo.Client.Assets;

/// <summary>Alternative addresses of the servers, for players with a slow connection.</summary>
public class AccelerateConfig
{
    public bool hallOpen;
    public bool battleOpen = true;
    /// <summary>A server's own address is used if it answers within this many milliseconds.</summary>
    public int threshold = 300;
    public AccelerateAddressData[] iplist = [];
}
