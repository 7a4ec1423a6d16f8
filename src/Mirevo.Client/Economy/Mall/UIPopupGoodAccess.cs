namespace Mirevo.Client.Economy;

public class UIPopupGoodAccess : PendingMenu<UIPopupGoodAccess>
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData, bool mallGo, bool showTips, string SkipMainName, uint attachType, Action<SkipAccessData>? AccessClick) => PendingWindow.Tell();
}
