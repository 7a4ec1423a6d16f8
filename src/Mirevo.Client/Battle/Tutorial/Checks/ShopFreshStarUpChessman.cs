namespace Mirevo.Client.Battle;

/// <summary>The open shop offers what completes a star.</summary>
public class ShopFreshStarUpChessman : StateCheck
{
    /// <summary>Only counts cards with a price.</summary>
    public bool IsCanBuy;

    /// <summary>Nothing on the bench can be combined already.</summary>
    public bool IsNeedNoExitStarUp;

    public override bool IsMet => UIHeroSelectPanel.Instance is { IsOpen: true } shop
        && (IsCanBuy
            ? shop.HeroSelectList.Exists(static card => card is { IsCanStarUp: true, Data.IsNotNull: true } && card.Data.Res!.BuyPrice > 0)
            && !(IsNeedNoExitStarUp && GuideSight.IsStarUpOffered)
            : shop.HeroSelectList.Exists(static card => card.IsCanStarUp));
}
