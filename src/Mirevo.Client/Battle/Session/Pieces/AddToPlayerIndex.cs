namespace Mirevo.Client.Battle;

/// <summary>
/// On a piece that <see cref="BattleMiddlewareDataSystem"/> knows: its player. It outlives the piece, so that the system hears of its end.
/// </summary>
public struct AddToPlayerIndex : IStateData
{
    public int index;
}
