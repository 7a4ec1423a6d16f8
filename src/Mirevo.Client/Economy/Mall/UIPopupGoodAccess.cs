namespace Mirevo.Client.Economy;

/// <summary>Leads to where something can be got.</summary>
public class UIPopupGoodAccess : PendingMenu<UIPopupGoodAccess>
{
    /// <summary>Knows only the mall.</summary>
    [Pending]
    public static void OpenUI(GoodsData? goodsData, bool mallGo, bool showTips, string SkipMainName, uint attachType, Action<SkipAccessData>? AccessClick) =>
        UIHallMallAwardShow.OpenUI(goodsData?.ID);
}
