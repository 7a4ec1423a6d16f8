namespace Mirevo.Client.Economy;

/// <summary>Pieces the player has unlocked, with the highest star level reached.</summary>
public class ChessUnlockInfo
{
    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void Logout() { }

    /// <summary>Adds what the player reached in a match: stars by piece.</summary>
    [Pending]
    public void SetChessIdAndStar(IDictionary<uint, uint> stars) { }
}
