/*
 * Forms the common part of the windows that ask before a purchase. OpenUI turns away offers that
 * can't be bought, shows the popup and stores offer, count and callback in the instance. UpdateUI
 * then works out the price anew each second and whenever the bag changes, and passes it to the
 * subclass through ShowOffer. OnClickOk either runs the callback or buys directly.
 */
namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something, and shows what it costs and what the player has.</summary>
public abstract class MallQuestion<T> : UIClosableMenu<T> where T : MallQuestion<T>
{
    const float Every = 1;

    public Text textCount, textAllCount;

    /// <summary>What else the player should know.</summary>
    public Text txtAbout;
    public Image picCost, picCost2;
    public Node Cell;

    MallConsume _mallConsume;
    Action? _onPayClick;
    UIGoodsItem? _cell;

    protected int BuyCount { get; private set; }

    /// <param name="OnPayClick">Null buys it.</param>
    public static void OpenUI(MallConsume _mallConsume, int buyCount, Action? OnPayClick)
    {
        // Checked before the popup opens, so a refused purchase shows its reason and no window.
        if (MallPurchase.Refusal(_mallConsume, buyCount) is { } reason)
        {
            MallPayment.Tell(reason);
            return;
        }
        ShowPopup();
        if (!HasInstance)
            return;
        (Instance._mallConsume, Instance.BuyCount, Instance._onPayClick) = (_mallConsume, buyCount, OnPayClick);
        UIGoodsItem.ShowAt(ref Instance._cell, Instance.Cell, _mallConsume.goodsData);
        Instance.txtAbout.Content = _mallConsume.goodsData is GoodsDataChessPieces { Wearer: { Length: > 0 } hero }
            ? Localization.GetText("Mall_AboutSkin", hero) : "";
        // The popup became visible before it had an offer, so the prices are drawn here and don't
        // wait for the next repeat.
        Instance.UpdateUI();
    }

    public void OnClickOk()
    {
        // Closes first, because the callback may open the next window.
        Close();
        if (_onPayClick != null)
            _onPayClick();
        else
            MallGoods.OnBuyMallGoods(_mallConsume, BuyCount);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Raised on leaving the mall page, among others, so the question closes without buying.
        When(MallPurchase.Ended, Close);
    }

    protected override void OnVisable()
    {
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
        Repeat(UpdateUI, Every, Every);
    }

    /// <param name="price">After all reductions.</param>
    protected abstract void ShowOffer(MallConsume offer, int price);

    /// <summary>A sale can end while the player thinks.</summary>
    public void UpdateUI()
    {
        // ShowPopup runs before OpenUI stores the offer, so a refresh in between finds none and
        // must do nothing.
        if (_mallConsume?.consumeData is not { } currency)
            return;
        picCost.SetSpriteDynamic(currency.ModelRes);
        picCost2.SetSpriteDynamic(currency.ModelRes);
        // Asked for again on each refresh, so the total for all pieces follows a sale that ends
        // while the window is open.
        var price = _mallConsume.GetMallGoodsPrice(BuyCount);
        textAllCount.Content = ((long)BagDataMgr.Instance.GetGoodsCount(currency.ID, currency.InstanceId)).ToGroupedString();
        textCount.Content = ((long)price).ToGroupedString();
        ShowOffer(_mallConsume, price);
    }
}
