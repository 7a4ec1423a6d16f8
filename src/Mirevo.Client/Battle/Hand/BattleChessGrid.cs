namespace Mirevo.Client.Battle;

/// <summary>A cell of the board that is being watched, as pointers find it.</summary>
public class BattleChessGrid : Component
{
    /// <summary>Number of the player whose board it is.</summary>
    [NotAuthored] public uint OwnId;

    /// <summary>Column and row, as the player counts them: the own half has the rows 0 to 3.</summary>
    [NotAuthored] public int GridX, GridY;

    public bool IsOwnHalf => GridY < BattleContextData.BATTLE_SELF_CAMP_GRID_COUNT;
}
