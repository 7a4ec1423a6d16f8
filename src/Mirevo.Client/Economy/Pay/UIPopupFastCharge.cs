namespace Mirevo.Client.Economy;

public class UIPopupFastCharge : PendingMenu<UIPopupFastCharge>
{
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int _buyCount, Action? OnPayClick) => PendingWindow.Tell();
}
