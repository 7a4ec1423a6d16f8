namespace Mirevo.Client.Assets;

/// <summary>A server address and others that lead to it, each list with ',' between them.</summary>
public class AccelerateAddressData
{
    public string origin = "";
    public string akamai = "";
    public string aws = "";
    public string appa = "";
}
