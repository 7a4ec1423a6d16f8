namespace Mirevo.Client.Economy;

/// <summary>Asks how many copies to sell, and says what they bring.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupBagSellSelect")]
[Until(Stay.Page)]
public class UIPopupBagSellSelect : HowManyPopup<UIPopupBagSellSelect>
{
    public Image picCandy;
    public Text textSum;

    GoodsData _goods;

    /// <summary>Of things to wear, one always stays.</summary>
    public static int SpareOf(GoodsData goods) => goods.BaseData is { CanSell: true } row && goods.ExpireTime == 0 ? Math.Max(0, goods.Count - (int)row.SellLimit) : 0;

    public static void OpenUI(GoodsData goods)
    {
        if (SpareOf(goods) == 0)
            return;
        ShowPopup();
        if (!HasInstance)
            return;
        Instance._goods = goods;
        Instance.Ask(goods, Localization.GetText("Bag_5", true), SpareOf(goods), SpareOf(goods));
    }

    public void OnClickOk()
    {
        BagDataMgr.Instance.ReqSellGoods([new CSDTItem { Id = _goods.ID, InstanceId = _goods.InstanceId, Count = (uint)CurCount }], null);
        Close();
    }

    protected override void ShowTotal()
    {
        if (_goods.BaseData?.ConvertAwards is not [var award, ..])
            return;
        textSum.Content = (award.Count * (long)CurCount).ToGroupedString();
        picCandy.SetSpriteDynamic(GoodsData.Create(award.Id, 0)?.ModelRes ?? "");
    }
}
