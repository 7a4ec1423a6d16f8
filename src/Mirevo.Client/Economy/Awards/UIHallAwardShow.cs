namespace Mirevo.Client.Economy;

public class UIHallAwardShow : PendingMenu<UIHallAwardShow>
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData, bool canShare) => PendingWindow.Tell();
}
