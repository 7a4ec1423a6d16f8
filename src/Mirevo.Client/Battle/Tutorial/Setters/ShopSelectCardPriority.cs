namespace Mirevo.Client.Battle;

/// <summary>For cards of the shop.</summary>
public class ShopSelectCardPriority : CardPriority
{
    protected override IEnumerable<Component> Cards => UIHeroSelectPanel.Instance is { } shop ? shop.HeroSelectList : [];
}
