/*
 * Counts how many copies of a piece the host owns, for the checkers that ask whether another one
 * would complete a star.
 */
namespace Mirevo.Client.Battle;

static class CheckHelper
{
    public const BattleMiddlewareDataSystem.ChessType Owned = BattleMiddlewareDataSystem.ChessType.HAND_SHIFT
        | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT;

    /// <summary>The player has two of them.</summary>
    public static bool IsNeededForAssembleChess(uint entityResID)
    {
        if (BattleLogicHelper.HostPlayer is not { } host || BattleWorld.instance is not { } world)
            return false;
        var copies = 0;
        // A piece without a row yields null here, which equals no id, so it isn't counted.
        foreach (var entity in world.uiDataSystem.GetChessFromPlayer((int)host.ID, Owned))
            if (new UIChessData(entity).Res?.EntityResId == entityResID)
                copies++;
        return copies >= 2;
    }
}
