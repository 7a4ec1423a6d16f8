namespace Mirevo.Client.Config;

/// <summary>Settings of the whole game.</summary>
[AutoCreateSingleton]
public class GlobalConfig : Singleton<GlobalConfig>
{
    [Pending]
    public SkillDesc2Config SkillDesc2Config = new();

    readonly ChannelConfig channel = new();

    [Pending]
    public ChannelConfig? GetChannelConfig() => channel;

    /// <summary>Hexadecimal digits for a colour tag.</summary>
    [Pending]
    public string GetQualityColorStr(int quality) => "FFFFFF";

    [Pending]
    public NetworkConfigInfo NetworkConfig = new();

    /// <summary>Which voices a country may hear.</summary>
    [Pending]
    public void UpdateRoleVoiceNameAppend() { }
}
