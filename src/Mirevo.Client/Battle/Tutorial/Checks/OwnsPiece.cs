namespace Mirevo.Client.Battle;

/// <summary>The player has a certain piece, on the bench or the board. With more stars it counts, too.</summary>
public class OwnsPiece : StateCheck
{
    /// <summary>The hero, such as 1001.</summary>
    public uint Hero;

    public uint Stars = 1;

    /// <summary>The bench isn't enough.</summary>
    public bool IsOnBoard;

    public override bool IsMet
    {
        get
        {
            if (BattleLogicHelper.HostPlayer is not { } host || BattleWorld.instance is not { } world)
                return false;
            foreach (var entity in world.uiDataSystem.GetChessFromPlayer((int)host.ID,
                BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT | (IsOnBoard ? 0 : BattleMiddlewareDataSystem.ChessType.HAND_SHIFT)))
                if (new UIChessData(entity).Res is { } piece && piece.EntityResId / 1000 == Hero && piece.CardLvl >= Stars)
                    return true;
            return false;
        }
    }
}
