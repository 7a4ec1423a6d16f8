/*
 * Switches the extras around the shop's cards on or off, each from its own flag.
 */
namespace Mirevo.Client.Battle;

/// <summary>What the shop has beside its cards.</summary>
public class ShopSelectPanel : InstantSet
{
    public bool FreshButton, LockButton, TotemShow, ChessmanProb, ChessmanRecommend, VoiceButton;

    protected override void Apply()
    {
        if (UIBattleInfoPanel.Instance is { } info)
            info.Rect_NVoiceBtns.SetActive(VoiceButton);
        // The voice buttons belong to the info panel and are set even without a shop; the rest
        // needs the shop.
        if (UIHeroSelectPanel.Instance is not { } shop)
            return;
        (shop.IsForbiddenFreshButton, shop.IsForbiddenLockButton) = (!FreshButton, !LockButton);
        shop.FreshButtons();
        shop.SetRecommendEnable(ChessmanRecommend);
        shop.SetProbabilityEnable(ChessmanProb);
        // Reaches the cards listed now, and skips those without a totem point.
        foreach (var card in shop.HeroSelectList)
            card.TotemShopPoint?.SetActive(TotemShow);
    }
}
