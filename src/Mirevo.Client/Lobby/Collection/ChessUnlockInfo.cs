namespace Mirevo.Client.Lobby;

/// <summary>Pieces that the player has had, and their highest stars.</summary>
public class ChessUnlockInfo
{
    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void Logout() { }
}
