namespace Mirevo.Client.Lobby;

/// <summary>The cards to show, and the one to begin with.</summary>
public class ShowHeroCardItemData
{
    public List<ChessCardRes>? ListChessRes;
    public ChessCardRes? CurCardRes;
    public uint Attach;
}
