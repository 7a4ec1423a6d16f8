namespace Mirevo.Client.Economy;

/// <summary>Asks how many chests to open.</summary>
public class UIPopupBagUseBox : PendingMenu<UIPopupBagUseBox>
{
    [Pending]
    public static void OpenUI(GoodsData? goods, string title, Action<uint, int>? onSure) => BagDataMgr.Instance.OnOpenRandBox(goods as GoodsDataBox, 1);
}
