namespace Mirevo.Client.Assets;

/// <summary>Other ways to the same servers, for players whose own way is slow.</summary>
public class AccelerateConfig
{
    public bool hallOpen;
    public bool battleOpen = true;
    /// <summary>Milliseconds within which a server's own address is good enough.</summary>
    public int threshold = 300;
    public AccelerateAddressData[] iplist = [];
}
