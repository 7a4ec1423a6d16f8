namespace Mirevo.Client.Assets;

/// <summary>A server address and its alternatives, each list separated by commas.</summary>
public class AccelerateAddressData
{
    public string origin = "";
    public string akamai = "";
    public string aws = "";
    public string appa = "";
}
