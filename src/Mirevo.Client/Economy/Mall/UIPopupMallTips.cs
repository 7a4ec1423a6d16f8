namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something, and names what makes it cheaper.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallTips")]
[Until(Stay.Page)]
public class UIPopupMallTips : UIClosableMenu<UIPopupMallTips>
{
    public Text txtDes, txtBill, textCount, textAllCount;
    public Image picCost, picCost2;
    public Node Cell;

    MallConsume _mallConsume;
    Action? _onPayClick;
    UIGoodsItem? _cell;
    int _buyCount;

    /// <param name="OnPayClick">Null buys it.</param>
    public static void OpenUI(MallConsume _mallConsume, int buyCount, Action? OnPayClick)
    {
        if (MallPurchase.Refusal(_mallConsume, buyCount) is { } reason)
        {
            MallPayment.Tell(reason);
            return;
        }
        ShowPopup();
        if (HasInstance)
            Instance.Fill(_mallConsume, buyCount, OnPayClick);
    }

    public void OnClickOk()
    {
        Close();
        if (_onPayClick != null)
            _onPayClick();
        else
            MallGoods.OnBuyMallGoods(_mallConsume, _buyCount);
    }

    protected override void OnVisable() => Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);

    void Fill(MallConsume offer, int count, Action? pay)
    {
        (_mallConsume, _buyCount, _onPayClick) = (offer, count, pay);
        if ((_cell ??= UIBattleHelper.GetUIGoodsItem()) is { } cell)
        {
            cell.Node.ResetTransfrom(Cell);
            cell.InitUI(offer.goodsData, null, bDefCB: false);
            cell.SetShowTypeMark(false);
        }
        UpdateUI();
    }

    void UpdateUI()
    {
        if (_mallConsume?.consumeData is not { } currency)
            return;
        picCost.SetSpriteDynamic(currency.ModelRes);
        picCost2.SetSpriteDynamic(currency.ModelRes);
        var price = _mallConsume.GetMallGoodsPrice(_buyCount);
        textAllCount.Content = ((long)BagDataMgr.Instance.GetGoodsCount(currency.ID, currency.InstanceId)).ToGroupedString();
        textCount.Content = ((long)price).ToGroupedString();
        txtBill.Content = string.Join('\n', _mallConsume.Reductions(_buyCount).Select(line => $"{Localization.GetText(line.Reason)} −{line.Amount}"));
        txtDes.Content = Localization.GetText("HallMall_5", textCount.Content, currency.Name, GlobalConfig.Instance.GetQualityColorStr((int)_mallConsume.goodsData!.Quality), _mallConsume.goodsData.Name);
    }
}
