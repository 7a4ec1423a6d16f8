namespace Mirevo.Client.Social;

/// <summary>The player's guild.</summary>
[AutoCreateSingleton]
public class GuildManager : Singleton<GuildManager>
{
    [Pending]
    public CGuild Guild { get; } = new();

    [Pending]
    public void Logout() { }

    [Pending]
    public bool HasRedPoint() => false;
}
