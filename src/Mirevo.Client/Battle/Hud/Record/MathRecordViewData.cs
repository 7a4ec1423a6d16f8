namespace Mirevo.Client.Battle;

/// <summary>A row of the match record.</summary>
/// <param name="RoundIndex">From 1.</param>
/// <param name="Player">Whose fight it tells; null for the head of the round.</param>
public sealed record MathRecordViewData(int RoundIndex, ChessPlayerBridge? Player)
{
    public bool IsHead => Player is null;
}
