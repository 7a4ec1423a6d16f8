namespace Mirevo.Client.Economy;

/// <summary>Asks how many pieces of an offer to buy, as far as its limit allows.</summary>
public abstract class BuyManyPopup<T> : HowManyPopup<T> where T : BuyManyPopup<T>
{
    const int MostAtOnce = 99;

    public UIMallBoxBtn BuyBtn;

    protected MallConsume Offer { get; private set; }

    protected static void Open(MallConsume offer, int count, string title)
    {
        if (offer is not { consumeData: not null, goodsData: { } goods })
            return;
        var left = Left(offer);
        if (left < 1)
        {
            UIPopupTips.ShowLocalized("HallMall_9");
            return;
        }
        ShowPopup();
        if (!HasInstance)
            return;
        Instance.Offer = offer;
        Instance.Ask(goods, title, (int)Math.Min(left, MostAtOnce), count);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(MallPurchase.Ended, Close);
    }

    protected override void OnTooMany()
    {
        if (Offer.MallGoodsData?.MallGoods.SellCountLimit > 0)
            UIPopupTips.ShowLocalized("HallMall_35");
    }

    protected override void ShowTotal() => BuyBtn.InitUI(Offer, CurCount, Buy);

    /// <summary>How many the player may still buy.</summary>
    static long Left(MallConsume offer) =>
        offer.MallGoodsData is { MallGoods: { SellCountLimit: not 0 and var limit }, BuyCount: var bought }
        && MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.goodsData) ? (long)limit - bought : MostAtOnce;

    /// <summary>The purchase goes on as long as this window is open, because otherwise it would ask again.</summary>
    void Buy(MallConsume? offer, int count)
    {
        FunctionSkip.OnMallGoodsBuyClick(offer, count);
        Close();
    }
}
