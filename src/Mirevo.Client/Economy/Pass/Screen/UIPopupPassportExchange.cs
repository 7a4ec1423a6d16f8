/*
 * Lets the player choose a number of pieces of one pass offer and pays for them with the currency
 * of that offer. Show stores the offer and starts the question with what is left as its limit;
 * OnClickOk then sends the exchange, or explains what is missing.
 */
namespace Mirevo.Client.Economy;

/// <summary>Asks how many pieces of an offer to buy from the pass.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportExchange")]
[Until(Stay.Page)]
public class UIPopupPassportExchange : HowManyPopup<UIPopupPassportExchange>
{
    public Image Icon;
    public Text NumText;

    BPShopData _data;

    protected override int WithoutNumber => CurCount;

    /// <summary>
    /// Price of one piece times the chosen number: 4 pieces at 30 each make 120.
    /// </summary>
    uint Price => _data.Consume.Count * (uint)CurCount;

    public static void Show(BPShopData data)
    {
        if (data.GoodsData is not { } goods)
            return;
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIPopupPassportExchange)), true);
        if (!HasInstance)
            return;
        Instance._data = data;
        Instance.Icon.SetSpriteDynamic(GoodsData.Create(data.Consume.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
        Instance.Ask(goods, Localization.GetText("BattlePassport_12"), data.Left, 1);
    }

    public void OnClickOk()
    {
        // Copied before Close, because the offer, the number and the price are all read from the
        // popup that is about to go.
        var (offer, count, price) = (_data, (uint)CurCount, (int)Price);
        Close();
        var currency = CfgDataMgr.Instance.GetItemType(offer.Consume.Id);
        if (BagDataMgr.Instance.GetGoodsCount(offer.Consume.Id, "") is var owned && owned >= price)
            BattlePassportMgr.Instance.ReqPasportShopExchange(offer, count);
        else if (currency == ITEMTYPE.Diamond)
            UIPopupDialog.Confirm(Localization.GetText("HallCandy_AskBuyComment2"), static () => UIHallCharge.OpenUI(),
                "HallCandy_DiamondBuyComment2");
        else
            UIPopupTips.ShowLocalized(currency == ITEMTYPE.Money ? "BattlePassport_Shop_5" : "BattlePassport_Shop_1");
    }

    protected override void ShowTotal() => NumText.Content = $"{Price}";
}
