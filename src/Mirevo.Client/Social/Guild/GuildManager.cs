namespace Mirevo.Client.Social;

/// <summary>The player's guild.</summary>
[AutoCreateSingleton]
public class GuildManager : Singleton<GuildManager>, IPlayerData
{
    [Order(3)]
    void IPlayerData.Logout() => Logout();

    [Pending]
    public CGuild Guild { get; } = new();

    [Pending]
    public void Logout() { }

    [Pending]
    public bool HasRedPoint() => false;

    /// <summary>Invites players into the guild.</summary>
    [Pending]
    public void ReqGuildInvite(List<string> players, Action? done, string message) => PendingWindow.Tell();
}
