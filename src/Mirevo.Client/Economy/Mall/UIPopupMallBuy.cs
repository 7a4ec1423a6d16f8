namespace Mirevo.Client.Economy;

public static class UIPopupMallBuy
{
    /// <summary>Whether it is open.</summary>
    [Pending]
    public static bool HasInstance => false;

    [Pending]
    public static void OpenUI(MallConsume _mallConsume, int buyCount, string title) => PendingWindow.Tell();
}
