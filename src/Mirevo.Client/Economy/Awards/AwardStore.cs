namespace Mirevo.Client.Economy;

/// <summary>Leads to where awards lie now. Things of several kinds, or of a kind without a page, lead to the overview.</summary>
static class AwardStore
{
    public static void Open(IList<GoodsData> goods)
    {
        if (goods.Count == 0 || goods.Any(one => one.Type != goods[0].Type))
            UIHallInventory.OpenUI();
        else if (goods[0].Type == ITEMTYPE.ChessSkin)
            FunctionSkip.OpenUI(goods[0]);
        else if (BagPage.Of(goods[0].Type) != null)
            UIHallBag.OpenUI(goods[0]);
        else
            UIHallInventory.OpenUI();
    }
}
