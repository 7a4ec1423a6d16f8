namespace Mirevo.Client.Economy;

/// <summary>Shows several items beside a control.</summary>
public static class UIPopupTipsGoodsExt
{
    [Pending]
    public static void ShowItem(Node? obj, eTipsPos tp, bool isNeedShade, float offsetX, float scale, bool showCount, GoodsData?[] goodsDatas) { }
}
