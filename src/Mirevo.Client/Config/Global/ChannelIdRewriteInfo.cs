namespace Mirevo.Client.Config;

/// <summary>A downloaded program is marked as another edition.</summary>
public class ChannelIdRewriteInfo
{
    public string OriginChannelId = "";
    public string WriteChannelId = "";
}
