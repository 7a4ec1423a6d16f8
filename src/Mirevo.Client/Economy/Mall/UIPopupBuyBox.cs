namespace Mirevo.Client.Economy;

/// <summary>Asks how many chests to buy, and says what many of them save.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupBuyBox")]
[Until(Stay.Page)]
public class UIPopupBuyBox : BuyManyPopup<UIPopupBuyBox>
{
    const int Ten = 10;

    public Text txtDes2, ScrollText2;

    public static void OpenUI(MallConsume _mallConsume, int buyCount) => Open(_mallConsume, buyCount, Localization.GetText("HallMall_6", true));

    public void AddTen() => Choose(CurCount == 1 ? Ten : CurCount + Ten);

    protected override void ShowTotal()
    {
        base.ShowTotal();
        var (offer, count) = (Offer, CurCount);
        var (currency, step) = (offer.consumeData!.Name, offer.MoneyOffCount);
        txtDes2.Content = step < 1 ? "" : Localization.GetText("HallMall_34", step - count % step, offer.MoneyOff, currency);
        var saved = count * offer.OriginalPrice - offer.GetMallGoodsPrice(count);
        ScrollText2.Content = saved > 0 ? Localization.GetText("HallMall_32", saved, currency) : "";
    }
}
