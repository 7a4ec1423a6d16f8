/*
 * Takes part in login and logout as player data, but both handlers are empty, so it holds no
 * state.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Line-ups that the player has collected.</summary>
[AutoCreateSingleton]
public class FormationRecommendManager : Singleton<FormationRecommendManager>, IPlayerData
{
    [Order(-1)]
    void IPlayerData.Login(CSRspLogin reply) => Login(reply);

    [Order(2)]
    void IPlayerData.Logout() => Clear();

    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void Clear() { }
}
