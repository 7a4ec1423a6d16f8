namespace Mirevo.Client.Economy;

/// <summary>Asks how many to buy.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallBuy")]
[Until(Stay.Page)]
public class UIPopupMallBuy : BuyManyPopup<UIPopupMallBuy>
{
    public static void OpenUI(MallConsume _mallConsume, int buyCount, string title) => Open(_mallConsume, buyCount, title);
}
