namespace Mirevo.Client.Economy;

/// <summary>What the links to windows know about goods.</summary>
public static partial class GoodsLinks
{
    extension(FunctionSkip)
    {
        /// <summary>Called by every button that buys something in the shop.</summary>
        public static void OnMallGoodsBuyClick(MallConsume? _mallConsume, int _buyCount)
        {
            if (MallPurchase.Refusal(_mallConsume, _buyCount) is { } reason)
                MallPayment.Tell(reason);
            else
                new MallPurchase(_mallConsume!, _buyCount).Start();
        }

        /// <summary>Records that the player followed the link to an item.</summary>
        public static void SetGoodDataClickEvent(string SkipMainName, uint attachType, SkipAccessData? skipAccess)
        {
            if (skipAccess?.GoodsData is { } goods)
                FunctionSkip.Count(SkipMainName, attachType, $"{SkipMainName}{attachType}{goods.ID}",
                    ("itemId", $"{goods.ID}"), ("step", "2"));
        }
    }
}
