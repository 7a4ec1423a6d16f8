namespace Mirevo.Client.Config;

/// <summary>Words that differ in some editions.</summary>
[Authored]
public class ChannelReplaceCfg
{
    /// <summary>Ids of the editions.</summary>
    public string[] Channels = [];
    public ReplaceCfgItem[] Items = [];
}
