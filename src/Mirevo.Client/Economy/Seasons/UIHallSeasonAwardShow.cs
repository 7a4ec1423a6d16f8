namespace Mirevo.Client.Economy;

public class UIHallSeasonAwardShow : PendingMenu<UIHallSeasonAwardShow>
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData) => PendingWindow.Tell();
}
