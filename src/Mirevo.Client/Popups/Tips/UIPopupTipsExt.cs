namespace Mirevo.Client.Popups;

/// <summary>Tells name and description of an item beside a control.</summary>
public static class UIPopupTipsExt
{
    /// <summary>Hides the tip when there is no control or no item.</summary>
    [Pending]
    public static void ShowItem(Node? obj, GoodsData? gd, eTipsPos tp, bool isNeedShade = false) { }

    /// <summary>A text of one's own.</summary>
    [Pending]
    public static void ShowItem(Node? obj, string title, string content, eTipsPos tp, bool isNeedShade = false, float offsetX = 0) { }

    [Pending]
    public static void DestroyInstance() { }
}
