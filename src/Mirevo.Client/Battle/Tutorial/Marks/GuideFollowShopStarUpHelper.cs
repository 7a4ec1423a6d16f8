namespace Mirevo.Client.Battle;

/// <summary>Marks the cards of the shop that complete a star.</summary>
public class GuideFollowShopStarUpHelper : GuideMarks
{
    protected override void MarkAll()
    {
        if (UIHeroSelectPanel.Instance is { } shop)
            foreach (var card in shop.HeroSelectList)
                if (card.IsCanStarUp)
                    Mark(card.Node);
    }
}
