namespace Mirevo.Client.Economy;

/// <summary>Something that a chest can hold, with its chance.</summary>
public class UIRandomBoxItem : UILink
{
    public Node Parent, Select, picIsGet;
    public Text txtChance;

    UIGoodsItem? _goodsItem;

    public GoodsData? Goods { get; private set; }

    /// <param name="chance">From 0 to 1.</param>
    public void InitUI(RandChestAward row, float chance, bool isChosen, Action clicked)
    {
        DoInitIfDont();
        Goods = GoodsData.Create(row.AwardItem.Id, row.AwardItem.Count);
        txtChance.Content = $"{chance * 100:0.##}%";
        Select.SetActive(isChosen);
        picIsGet.SetActive(IsOwned(row.AwardItem.Id));
        UIGoodsItem.ShowAt(ref _goodsItem, Parent, Goods, _ => clicked());
    }

    /// <summary>Whether another one would be a copy. What is used up never is.</summary>
    public static bool IsOwned(uint goods) =>
        CfgDataMgr.Instance.GetItemType(goods) is var type && type != ITEMTYPE.Money && !BagDataMgr.PropsItemTypes.Contains(type)
        && BagDataMgr.Instance.GetGoodsCount(goods) > 0;
}
