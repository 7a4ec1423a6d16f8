namespace Mirevo.Client.Config;

/// <summary>Art that one edition replaces, by parts of paths.</summary>
public class ChannelIdResourcesCfg
{
    public string ChannelId = "";
    public List<RegionalResourcesCfg> regionalResources = [];
}
