namespace Mirevo.Client.Battle;

/// <summary>A piece, a place of the bench or one of the shop, as windows hand it on. The default value is none.</summary>
public struct UIChessData
{
    public ChessCardRes? Res;

    /// <summary>Place on the bench, from the left.</summary>
    [Pending]
    public int PosX;

    public readonly bool IsNull => Res is null;
    public readonly bool IsNotNull => !IsNull;
}
