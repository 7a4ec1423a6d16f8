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

    /// <summary>Whether the player has the price, or can get what is missing of it.</summary>
    public bool IsWithinReach =>
        Owned >= Price || PriceInDonuts is { } inDonuts && (PayManager.PayOpened || inDonuts.Owned >= inDonuts.Price);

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
    MallPayment? PriceInDonuts => PayManager.OpenDonuts
        && BagDataMgr.Instance.GetMallGoodsDataById(Offer.MallId, mallGoodId: true)?.ListMallConsume
            .Find(price => price.consumeData!.Type == ITEMTYPE.Diamond) is { } inDonuts ? new MallPayment(inDonuts, count) : null;

    void PayInCandy()
    {
        if (Owned >= Price)
            Buy();
        else if (IsWithinReach && PriceInDonuts is { } inDonuts)
            UIPopupCandyTips.OpenUI(0, inDonuts.Price, inDonuts.Start, Title, Localization.GetText("Mall_CandyShort", Price - Owned),
                showDes: CandyTipType.CandyTipDonuts);
        else
            Tell("HallStoreNoCandy");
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
        if (Owned >= Price) // else the donuts are still on their way, and the payment says so itself
            Buy();
    }

    void Buy() => BagDataMgr.Instance.OnBuyMallGoods(Offer, count);

    /// <summary>Describes how much is paid in each currency, and for what. Leaves out currencies that aren't needed.</summary>
    string Comment(int first, string firstName, int second, string secondName)
    {
        var (firstPart, secondPart) = ($"{first} {Localization.Within(firstName)}", $"{second} {Localization.Within(secondName)}");
        var one = first != 0 || second == 0 ? firstPart : secondPart;
        var other = first != 0 && second != 0 ? $"+ {secondPart}" : "";
        return Localization.GetText("HallStore_10", one, other, Offer.goodsData?.Name);
    }
}
