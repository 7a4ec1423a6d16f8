namespace Mirevo.Client.Economy;

/// <summary>Asks once more before rare things are sold.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupSellConfrim")]
[Until(Stay.Page)]
public class UIPopupSellConfrim : UIClosableMenu<UIPopupSellConfrim>
{
    /// <summary>Contains the cells.</summary>
    public Node ContentH;

    Action? _confirmed;

    public static void Show(IList<SellItemData> rare, Action confirmed)
    {
        DestroyInstance();
        ShowPopup();
        if (!HasInstance)
            return;
        Instance._confirmed = confirmed;
        foreach (var row in rare)
        {
            if (SceneObjectPoolMgr.Alloc<UIGoodsItem>() is not { } cell)
                return;
            cell.Node.SetParent(Instance.ContentH, keepWorld: false);
            cell.InitUI(row.Data, null, bDefCB: true);
            cell.SetCount($"{row.tmpCnt}");
        }
    }

    public void Sell()
    {
        Close();
        _confirmed?.Invoke();
    }
}
