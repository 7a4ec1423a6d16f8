namespace Mirevo.Client.Battle;

/// <summary>Row of the pieces; -1 for none.</summary>
public struct ChessInfoConfigIndex : IEntityData
{
    public int configIndex;
}
