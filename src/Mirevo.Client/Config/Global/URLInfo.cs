/*
 * A named address; GlobalConfig.GetURLConfig returns the first exact match.
 */
namespace Mirevo.Client.Config;

public class URLInfo
{
    public string name = "";
    public string url = "";
}
