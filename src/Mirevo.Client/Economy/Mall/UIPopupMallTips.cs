namespace Mirevo.Client.Economy;

public static class UIPopupMallTips
{
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int buyCount, Action? OnPayClick) => PendingWindow.Tell();
}
