namespace Mirevo.Client.Config;

/// <summary>Which edition a downloaded package is marked as.</summary>
public class ChannelIdRewriteInfo
{
    public string OriginChannelId = "";
    public string WriteChannelId = "";
}
