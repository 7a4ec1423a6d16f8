namespace Mirevo.Client.Battle;

/// <summary>The piece has a sign above it.</summary>
public struct ChessmanInfoData : IStateData
{
    /// <summary>Handle of its <see cref="UIChessmanMountElement"/>.</summary>
    public ulong uiIndex;
}
