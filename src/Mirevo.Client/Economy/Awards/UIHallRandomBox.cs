namespace Mirevo.Client.Economy;

public static class UIHallRandomBox
{
    [Pending]
    public static void OpenUI(GoodsData? data) => PendingWindow.Tell();
}
