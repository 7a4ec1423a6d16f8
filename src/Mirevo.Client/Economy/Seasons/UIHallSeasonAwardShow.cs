namespace Mirevo.Client.Economy;

public static class UIHallSeasonAwardShow
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData) => PendingWindow.Tell();
}
