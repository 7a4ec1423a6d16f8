namespace Mirevo.Client.Economy;

/// <summary>
/// The last step of a purchase: if the currency isn't enough, asks for another one or offers donuts, then sends the request.
/// </summary>
sealed class MallPayment(MallConsume? offer, int count)
{
    MallConsume Offer => offer!;

    GoodsData Currency => Offer.consumeData!;

    int Price => Offer.GetMallGoodsPrice(count);

    int Owned => BagDataMgr.Instance.GetGoodsCount(Currency.ID, Currency.InstanceId);

    public void Start()
    {
        if (offer?.consumeData == null)
            return;
        if (count < 1 || IsPastLimit)
        {
            Tell("HallMall_9");
            return;
        }
        switch (Currency.Type)
        {
            case ITEMTYPE.Money:
                PayInCandy();
                break;
            case ITEMTYPE.ExpiredSkinDebris:
                PayInShards(askAlways: false);
                break;
            case ITEMTYPE.Diamond:
                PayInDonuts();
                break;
            case var _ when Owned < Price:
                Tell("HallMall_7", Currency.Name);
                break;
            default:
                Buy();
                break;
        }
    }

    /// <param name="askAlways">False if the player has agreed to this price already.</param>
    public void PayInShards(bool askAlways)
    {
        if (!askAlways && Owned >= Price)
            Buy();
        else if (!MallGoods.CheckBuySkinDebris(Offer, count, out var common, out var own))
            Tell("HallMall_7", Currency.Name);
        else
            UIPopupCandyTips.OpenUIBySkin(Offer, own, common, Buy, Title,
                Comment(own, Currency.Name, common, Localization.GetText("item_piece_1142_name", true)));
    }

    public static void Tell(string key, params object[] args) =>
        UIPopupTips.Show(args.Length == 0 ? Localization.GetText(key, true) : Localization.GetText(key, args));

    static string Title => Localization.GetText("HallStoreBuy", true);

    bool IsPastLimit => Offer.MallGoodsData is { MallGoods: { SellCountLimit: not 0 and var limit }, BuyCount: var bought }
        && MallGoods.CanRepeatedBuy(Offer.MallGoodsData, Offer.goodsData) && bought + (long)count > limit;

    /// <summary>Many offers have a second price, for whoever is short of candy.</summary>
    MallConsume? PriceInDonuts => PayManager.OpenDonuts
        ? BagDataMgr.Instance.GetMallGoodsDataById(Offer.MallId,
            mallGoodId: true)?.ListMallConsume.Find(price => price.consumeData!.Type == ITEMTYPE.Diamond)
        : null;

    void PayInCandy()
    {
        if (Owned >= Price)
        {
            Buy();
            return;
        }
        if (PriceInDonuts is { } other)
        {
            var inDonuts = new MallPayment(other, count);
            if (inDonuts.Owned >= inDonuts.Price || PayManager.PayOpened)
                UIPopupCandyTips.OpenUI(0, inDonuts.Price, inDonuts.Start, Title, Localization.GetText("Mall_CandyShort", Price - Owned),
                    showDes: CandyTipType.CandyTipDonuts);
            else
                Tell("HallStoreNoCandy");
            return;
        }
        var canPay = BagDataMgr.Instance.CheckBuyEggConsume(Price, out var donuts, out var candy);
        var comment =
            Comment(candy, Localization.GetText("ItemType_MONEY", true), donuts, Localization.GetText("item_pay_candy_name", true));
        UIPopupCandyTips.OpenUI(candy, donuts, () =>
        {
            if (canPay)
                Buy();
            else if (PayManager.PayOpened)
                UIPopupFastCharge.OpenUI(Offer, count, BuyAfterTopUp);
            else
                Tell("HallStoreNoCandy");
        }, Title, comment);
    }

    void PayInDonuts()
    {
        if (Owned < Price && PayManager.PayOpened)
            UIPopupFastCharge.OpenUI(Offer, count, BuyAfterTopUp);
        else if (Owned < Price)
            Tell("HallCandy_DiamondBuyComment");
        else if (PayManager.OpenDonuts)
            Buy();
        else
            Tell("HallMall_8");
    }

    void BuyAfterTopUp()
    {
        if (Owned >= Price)
            Buy();
        else if (Currency.Type != ITEMTYPE.Diamond) // missing donuts are still on their way, and the payment says so itself
            Tell("HallStoreNoCandy");
    }

    void Buy() => BagDataMgr.Instance.OnBuyMallGoods(Offer, count);

    /// <summary>Describes how much is paid in each currency, and for what. Leaves out currencies that aren't needed.</summary>
    string Comment(int first, string firstName, int second, string secondName)
    {
        var one = first != 0 || second == 0 ? first + firstName : second + secondName;
        var other = first != 0 && second != 0 ? second + secondName : "";
        return Localization.GetText("HallStore_10", one, other, Offer.goodsData?.Name);
    }
}
