namespace Mirevo.Client.Battle;

/// <summary>A piece, or a slot on the bench or in the shop. The default value means none.</summary>
public struct UIChessData
{
    public ChessCardRes? Res;

    /// <summary>Position on the bench, from the left.</summary>
    [Pending]
    public int PosX;

    public readonly bool IsNull => Res is null;
    public readonly bool IsNotNull => !IsNull;
}
