namespace Mirevo.Client.Config;

/// <summary>A page where players can follow the game.</summary>
public class ChannelFollowConfig
{
    public FollowType FollowType;
    public string Url = "";
}
