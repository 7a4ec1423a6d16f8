namespace Mirevo.Client.App;

/// <summary>What is known of players, by their ids.</summary>
[AutoCreateSingleton]
public class PlayerInfoManager : Singleton<PlayerInfoManager>
{
    /// <param name="isCheckUpdateBaseInfo">Asks the server when nothing is known yet.</param>
    [Pending]
    public PlayerInfo? GetPlayerInfo(string userId, bool isCheckUpdateBaseInfo) => null;
}
