namespace Mirevo.Client.Lobby;

[AutoCreateSingleton]
public class ChessSkinManager : Singleton<ChessSkinManager>
{
    /// <summary>The chess piece that a skin belongs to; 0 when unknown.</summary>
    [Pending]
    public uint GoodsId2ChessId(uint goodId) => 0;

    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void _ClearChessSkinSeriesDatas() { }
}
