/*
 * A named address; GlobalConfig.GetQRURLConfig returns the first exact match.
 */
namespace Mirevo.Client.Config;

public class QRUrl
{
    public string name = "";
    public string url = "";
}
