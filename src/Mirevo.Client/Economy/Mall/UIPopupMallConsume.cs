namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something, with a bill of all reductions.</summary>
public class UIPopupMallConsume : PendingMenu<UIPopupMallConsume>
{
    /// <summary>Asks without the bill.</summary>
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int _buyCount, Action? OnPayClick) => UIPopupMallTips.OpenUI(_mallConsume, _buyCount, OnPayClick);
}
