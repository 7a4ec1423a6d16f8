namespace Mirevo.Client.Economy;

/// <summary>Something that a chest can hold, with its chance.</summary>
public class UIRandomBoxItem : UIBagCell
{
    public Text txtChance;

    public GoodsData? Goods { get; private set; }

    /// <param name="chance">From 0 to 1.</param>
    public void Show(RandChestAward row, float chance, bool isChosen, int place, Action<int> clicked)
    {
        Goods = GoodsData.Create(row.AwardItem.Id, row.AwardItem.Count);
        txtChance.Content = $"{chance * 100:0.##}%";
        if (Goods == null)
            return;
        Show(Goods, isChosen, IsOwned(Goods.ID), _ => clicked(place));
    }

    /// <summary>Whether another one would be a copy. What is used up never is.</summary>
    public static bool IsOwned(uint goods) => CfgDataMgr.Instance.GetItemType(goods) is var type && type != ITEMTYPE.Money && !BagDataMgr.PropsItemTypes.Contains(type)
        && BagDataMgr.Instance.GetGoodsCount(goods, "") > 0;
}
