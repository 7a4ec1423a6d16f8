namespace Mirevo.Client.Economy;

/// <summary>A button with a price, which begins the purchase.</summary>
public abstract class UIMallBaseBtn : UILink
{
    /// <summary>The currency.</summary>
    public Image imgBuyGood;
    public Text txtCount;

    /// <summary>The price before reductions, struck through.</summary>
    [Optional] public Text? txtOriginal;

    /// <summary>How many pieces it buys.</summary>
    [Optional] public Text? txtSale;
    [Optional] public Node? picSale;
    [Optional] public UIDiscount? uiDiscount;

    /// <summary>Paler, but no alarm: most of a mall is too dear for a new player, who learns what is missing by pressing.</summary>
    static readonly Color _tooDear = Palette.Of("bark").WithAlpha(.8f);

    protected MallConsume? _mallConsume;

    Action<MallConsume?, int>? _onBtnClick;
    Color? _usualColor;
    int _buyCount;

    public override void Initialize() => SetClickEvent(() => (_onBtnClick ?? FunctionSkip.OnMallGoodsBuyClick)(_mallConsume, _buyCount));

    /// <param name="onBtnClick">Null for the usual purchase.</param>
    public virtual void InitUI(MallConsume? mallConsume, int buyCount, Action<MallConsume?, int>? onBtnClick)
    {
        DoInitIfDont();
        (_mallConsume, _buyCount, _onBtnClick) = (mallConsume, buyCount, onBtnClick);
        Node.SetActive(mallConsume != null && IsOffered(mallConsume));
        uiDiscount?.InitUI(mallConsume);
        if (!Node.ActiveSelf)
            return;
        var (price, before) = PriceOf(mallConsume!, buyCount);
        imgBuyGood.SetSpriteDynamic(mallConsume!.consumeData!.ModelRes);
        txtCount.Content = ((long)price).ToGroupedString();
        txtCount.Color = CanPay(price) ? _usualColor!.Value : _tooDear;
        txtOriginal?.Node.SetActive(before != price);
        if (txtOriginal != null)
            txtOriginal.Content = ((long)before).ToGroupedString();
        picSale?.SetActive(PiecesSold > 1);
        if (txtSale != null)
            txtSale.Content = $"X{PiecesSold}";
    }

    protected virtual bool IsOffered(MallConsume offer) => MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.goodsData);

    protected virtual int PiecesSold => _mallConsume?.goodsData?.Count ?? 0;

    /// <summary>What is to be paid, and what it would be without reductions.</summary>
    protected virtual (int Price, int Before) PriceOf(MallConsume offer, int count) =>
        (offer.GetMallGoodsPrice(count),
            count * (offer.MoneyOffCount >= 1 && count >= offer.MoneyOffCount ? offer.CurSellPrice : offer.OriginalPrice));

    bool CanPay(int price)
    {
        _usualColor ??= txtCount.Color;
        return BagDataMgr.Instance.GetGoodsCount(_mallConsume!.consumeData!.ID) >= price;
    }
}
