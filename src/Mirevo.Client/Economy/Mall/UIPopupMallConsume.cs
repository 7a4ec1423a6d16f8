namespace Mirevo.Client.Economy;

public static class UIPopupMallConsume
{
    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int _buyCount, Action? OnPayClick) => PendingWindow.Tell();
}
