namespace Mirevo.Client.Economy;

/// <summary>The cell of an item: its picture on its rank, how many there are, its name.</summary>
[Pending]
public class UIGoodsItem : UILink
{
    /// <param name="useDefaultClick">A click explains the item; else the caller gets it.</param>
    public void InitUI(GoodsData? goods, Action<UIGoodsItem>? callback, bool useDefaultClick) { }

    public void SetShowName(bool show) { }

    public void SetNameColor(Color color) { }

    public void SetShowCount(bool show, string text) { }
}
