namespace Mirevo.Client.Battle;

/// <summary>A card as it is shown.</summary>
public class ChessCardData(ChessCardRes? res)
{
    public ChessCardRes? Res => res;
}
