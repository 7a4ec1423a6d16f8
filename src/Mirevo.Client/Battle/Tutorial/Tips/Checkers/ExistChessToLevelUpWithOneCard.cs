/*
 * Searches the host's pieces for one that meets the price and level limits and is owned at least
 * twice.
 */
namespace Mirevo.Client.Battle;

/// <summary>One more copy would complete a star of a dear piece.</summary>
public class ExistChessToLevelUpWithOneCard : IChecker
{
    public int minPriceLimit = 3, levelLimit = 1;

    public bool Check()
    {
        if (BattleLogicHelper.HostPlayer is not { } host || BattleWorld.instance is not { } world)
            return false;
        // The price and level come first because the copy count goes through all owned pieces
        // again for each candidate.
        foreach (var entity in world.uiDataSystem.GetChessFromPlayer((int)host.ID, CheckHelper.Owned))
            if (new UIChessData(entity).Res is { } piece && piece.BuyPrice >= minPriceLimit && piece.CardLvl >= levelLimit
                && CheckHelper.IsNeededForAssembleChess(piece.EntityResId))
                return true;
        return false;
    }
}
