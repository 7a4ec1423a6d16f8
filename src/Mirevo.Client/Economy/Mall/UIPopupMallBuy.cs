namespace Mirevo.Client.Economy;

/// <summary>Asks how many to buy.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallBuy")]
[Until(Stay.Page)]
public class UIPopupMallBuy : HowManyPopup<UIPopupMallBuy>
{
    const int MostAtOnce = 99;

    public UIMallBoxBtn BuyBtn;

    MallConsume _curMallConsume;

    public static void OpenUI(MallConsume _mallConsume, int buyCount, string title)
    {
        if (_mallConsume is not { consumeData: not null, goodsData: { } goods })
            return;
        if (Left(_mallConsume) < 1)
        {
            UIPopupTips.ShowLocalized("HallMall_9");
            return;
        }
        ShowPopup();
        if (!HasInstance)
            return;
        Instance._curMallConsume = _mallConsume;
        Instance.Ask(goods, title, (int)Math.Min(Left(_mallConsume), MostAtOnce), buyCount);
    }

    protected override void ShowTotal() => BuyBtn.InitUI(_curMallConsume, CurCount, Buy);

    /// <summary>How many the player may still buy.</summary>
    static long Left(MallConsume offer) => offer.MallGoodsData is { MallGoods: { SellCountLimit: not 0 and var limit }, BuyCount: var bought }
        && MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.goodsData) ? (long)limit - bought : MostAtOnce;

    /// <summary>The purchase goes on as long as this window is open, because otherwise it would ask again.</summary>
    void Buy(MallConsume? offer, int count)
    {
        FunctionSkip.OnMallGoodsBuyClick(offer, count);
        Close();
    }
}
