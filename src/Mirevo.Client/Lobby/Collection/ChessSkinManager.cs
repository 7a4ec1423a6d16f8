/*
 * Ties a singleton to the player's session: login hands the reply to the public method, and logout
 * calls the clearing method before it destroys the instance.
 */
namespace Mirevo.Client.Lobby;

[AutoCreateSingleton]
public class ChessSkinManager : Singleton<ChessSkinManager>, IPlayerData
{
    [Order(1)]
    void IPlayerData.Login(CSRspLogin reply) => Login(reply);

    [Order(-7)]
    void IPlayerData.Logout()
    {
        _ClearChessSkinSeriesDatas();
        DestroyInstance();
    }

    /// <summary>The chess piece that a skin belongs to; 0 when unknown.</summary>
    [Pending]
    public uint GoodsId2ChessId(uint goodId) => 0;

    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void _ClearChessSkinSeriesDatas() { }
}
