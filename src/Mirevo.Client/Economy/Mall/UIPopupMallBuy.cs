namespace Mirevo.Client.Economy;

public class UIPopupMallBuy : PendingMenu<UIPopupMallBuy>
{
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int buyCount, string title) => PendingWindow.Tell();
}
