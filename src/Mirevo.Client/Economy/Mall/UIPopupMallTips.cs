namespace Mirevo.Client.Economy;

public class UIPopupMallTips : PendingMenu<UIPopupMallTips>
{
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int buyCount, Action? OnPayClick) => PendingWindow.Tell();
}
