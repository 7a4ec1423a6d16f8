namespace Mirevo.Client.Economy;

/// <summary>Leads to where awards lie now. Things of several kinds, or of a kind without a page, lead to the overview.</summary>
static class AwardStore
{
    public static void Open(IList<GoodsData> goods)
    {
        if (goods.Count > 0 && goods.All(one => one.Type == goods[0].Type) && Array.Exists(BagPage.All, page => page.Kinds.Contains(goods[0].Type)))
            UIHallBag.OpenUI(goods[0]);
        else
            UIHallInventory.OpenUI();
    }
}
