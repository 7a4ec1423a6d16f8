namespace Mirevo.Client.Economy;

public static class UIHallAwardShow
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData, bool canShare) => PendingWindow.Tell();
}
