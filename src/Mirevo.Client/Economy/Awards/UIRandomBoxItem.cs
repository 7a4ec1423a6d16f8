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
        var isOwned = !BagDataMgr.PropsItemTypes.Contains(Goods.Type) && Goods.Type != ITEMTYPE.Money && BagDataMgr.Instance.GetGoodsCount(Goods.ID, "") > 0;
        Show(Goods, isChosen, isOwned, _ => clicked(place));
    }
}
