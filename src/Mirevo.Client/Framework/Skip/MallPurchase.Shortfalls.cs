using Msg;

namespace Mirevo.Client.Framework;

/// <summary>What happens when the player lacks the currency and another one can stand in.</summary>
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
            return; // the top-up has not arrived yet, and says so itself
        else if (BagDataMgr.Instance.CheckBuyEggConsume(need, out _, out _))
            Buy();
        else
            Tell("HallStoreNoCandy");
    }

    /// <param name="mayOwnAll">The player has seen the price in detail: no second question when the shards suffice.</param>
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

    /// <summary>What is paid in which currency, and for what. A currency that is not needed is left out.</summary>
    string Comment(int first, string firstName, int second, string secondName)
    {
        var one = first != 0 || second == 0 ? first + firstName : second + secondName;
        var other = first != 0 && second != 0 ? second + secondName : "";
        return Localization.GetText("HallStore_10", one, other, offer.goodsData?.Name);
    }
}
