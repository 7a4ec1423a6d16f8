namespace Mirevo.Client.Battle;

/// <summary>The shop has what brings a synergy to its highest tier.</summary>
public class ShopCardsToActiveMaxIdentityChecker : NeverChecker
{
    public int minPriceLimit = 3;
}
