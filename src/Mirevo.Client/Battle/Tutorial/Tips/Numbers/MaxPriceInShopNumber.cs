namespace Mirevo.Client.Battle;

/// <summary>The dearest card of the shop.</summary>
public class MaxPriceInShopNumber : NumberBase
{
    protected override int RawValue
    {
        get
        {
            var most = 0;
            for (var place = 0; place < (Host?.playerCPPCore.shop_contents.Count ?? 0); place++)
                if (Host!.GetShopCardByPos(place) is { IsNotNull: true, Res: { } card })
                    most = Math.Max(most, (int)card.BuyPrice);
            return most;
        }
    }
}
