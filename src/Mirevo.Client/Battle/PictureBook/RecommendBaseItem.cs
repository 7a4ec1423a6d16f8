namespace Mirevo.Client.Battle;

/// <summary>A line-up that a player recommends.</summary>
public class RecommendBaseItem
{
    public string id = "";
    /// <summary>Numbers of pieces.</summary>
    public List<string> chessIds = [];

    [Pending]
    public virtual List<ChessCardRes> GetChessCardRes => [];

    /// <summary>The synergies of the pieces.</summary>
    [Pending]
    public virtual List<IdentityData> GetIdentityDatas => [];
}
