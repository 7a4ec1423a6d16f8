namespace Mirevo.Client.Config;

/// <summary>Words that some editions call otherwise.</summary>
[Authored]
public class ChannelReplaceCfg
{
    /// <summary>Ids of the editions.</summary>
    public string[] Channels = [];
    public ReplaceCfgItem[] Items = [];
}
