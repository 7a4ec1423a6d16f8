namespace Mirevo.Client.Economy;

/// <summary>Asks how many cards to use, and warns if they would be wasted.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupBagPropsSelect")]
[Until(Stay.Page)]
public class UIPopupBagPropsSelect : HowManyPopup<UIPopupBagPropsSelect>
{
    public Text txtCanGet;

    BagPropsData _data;

    public static void Show(BagPropsData data)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        Instance._data = data;
        Instance.Ask(data.goodsData, Localization.GetText("Bag_31", true), data.goodsData.Count, 1);
    }

    public void OnClickOk()
    {
        if (Warning() is not { } warning)
            Use();
        else
            UIPopupDialog.Confirm(Localization.GetText(warning), () =>
            {
                if (HasInstance)
                    Use();
            }, title: "Bag_34", yes: "Common_Ok", no: "Common_Cancel");
    }

    protected override void ShowTotal() => txtCanGet.Content = _data.goodsData.Type switch
    {
        ITEMTYPE.ExpBonusCard => Localization.GetText("Bag_Tips_3001", CurCount * _data.time),
        ITEMTYPE.CandyBonusCard => Localization.GetText("Bag_Tips_3051", CurCount * _data.time),
        _ => "",
    };

    /// <returns>Text key, or null.</returns>
    string? Warning()
    {
        var (bag, player) = (BagDataMgr.Instance, SelfPlayerInfo.playerProperty);
        return _data.goodsData.Type switch
        {
            ITEMTYPE.CandyBonusCard when player.GetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT)
                >= player.GetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT) => "Bag_35",
            ITEMTYPE.CandyBonusCard when bag.GetHasCandyBuffStart(out _) => "Bag_36",
            ITEMTYPE.ExpBonusCard when player.GetProperty(PropertyType.PROPERTY_WEEKEXPCOUNT)
                >= (CfgDataMgr.Instance.CommonCfgInfo?.WeekExpLimit ?? uint.MaxValue) => "Bag_37",
            ITEMTYPE.ExpBonusCard when bag.GetHasEXPBuffStart(out _) => "Bag_38",
            _ => null,
        };
    }

    void Use()
    {
        var goods = _data.goodsData;
        if (goods.Type == ITEMTYPE.ExperienceCard)
            BagDataMgr.Instance.ReqUseGoodsExp(goods.ID, (uint)CurCount);
        else
            BagDataMgr.Instance.ReqUseGoodsBonus(goods.ID, (uint)CurCount);
        Close();
    }
}
