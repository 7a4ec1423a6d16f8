namespace Mirevo.Client.Economy;

/// <summary>Handles purchases where the player doesn't have enough of the currency, but can use another one.</summary>
sealed partial class MallPurchase
{
    void TopUpMoney()
    {
        var canPay = BagDataMgr.Instance.CheckBuyEggConsume(price, out var second, out var main);
        var comment = Comment(main, Localization.GetText("ItemType_MONEY", true), second, Localization.GetText("item_pay_candy_name", true));
        if (isDiscounted)
            UIPopupMallConsume.OpenUI(offer, count, AskForMoney);
        else
            AskForMoney();

        void AskForMoney() => UIPopupCandyTips.OpenUI(main, second, Confirm, Localization.GetText("HallStoreBuy", true), comment);

        void Confirm()
        {
            if (canPay)
                Buy();
            else if (!PayManager.PayOpened)
                Tell("HallStoreNoCandy");
            else
                UIPopupFastCharge.OpenUI(offer, count, BuyAfterTopUp);
        }
    }

    void BuyAfterTopUp()
    {
        if (offer.consumeData == null)
            return;
        var need = offer.GetMallGoodsPrice(count);
        if (Owned >= need)
            Buy();
        else if (Currency.Type == ITEMTYPE.Diamond)
            return; // the payment hasn't arrived yet and reports that itself
        else if (BagDataMgr.Instance.CheckBuyEggConsume(need, out _, out _))
            Buy();
        else
            Tell("HallStoreNoCandy");
    }

    /// <param name="mayOwnAll">The player has already seen the detailed price. Doesn't ask again if there are enough shards.</param>
    void PayInShards(bool mayOwnAll)
    {
        if (mayOwnAll && Owned >= price)
        {
            Buy();
            return;
        }
        if (!MallGoods.Instance.CheckBuySkinDebris(offer, count, out var common, out var own))
        {
            Tell("HallMall_7", Currency.Name);
            return;
        }
        var comment = Comment(own, Currency.Name, common, Localization.GetText("item_piece_1142_name", true));
        UIPopupCandyTips.OpenUIBySkin(offer, own, common, Buy, Localization.GetText("HallStoreBuy", true), comment);
    }

    /// <summary>Describes how much is paid in each currency, and for what. Leaves out currencies that aren't needed.</summary>
    string Comment(int first, string firstName, int second, string secondName)
    {
        var one = first != 0 || second == 0 ? first + firstName : second + secondName;
        var other = first != 0 && second != 0 ? second + secondName : "";
        return Localization.GetText("HallStore_10", one, other, offer.goodsData?.Name);
    }
}
