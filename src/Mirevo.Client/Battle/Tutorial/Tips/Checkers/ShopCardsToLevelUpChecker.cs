namespace Mirevo.Client.Battle;

/// <summary>The shop has what completes a star of a dear piece. Only the first such card counts.</summary>
public class ShopCardsToLevelUpChecker : IChecker
{
    /// <summary>The player can't pay for it.</summary>
    [Authored] bool _isCheckMoneyNotEnough = true;
    public int minPriceLimit = 3;

    public bool Check()
    {
        if (BattleLogicHelper.HostPlayer is not { } host)
            return false;
        for (var place = 0; place < host.playerCPPCore.shop_contents.Count; place++)
            if (host.GetShopCardByPos(place) is { IsNotNull: true, Res: { } card } && card.BuyPrice >= minPriceLimit
                && CheckHelper.IsNeededForAssembleChess(card.EntityResId))
                return !_isCheckMoneyNotEnough || host.playerCPPCore.current_gold < card.BuyPrice;
        return false;
    }
}
