namespace Mirevo.Client.Battle;

/// <summary>The player can afford a card that completes a star.</summary>
public class CanBuyAssemblyCard : StateCheck
{
    public override bool IsMet => UIHeroSelectPanel.Instance is { } shop && BattleLogicHelper.HostPlayer is { } host
        && shop.HeroSelectList.Exists(card => card is { IsCanStarUp: true, Data.IsNotNull: true }
            && card.Data.Res!.BuyPrice <= host.playerCPPCore.current_gold);
}
