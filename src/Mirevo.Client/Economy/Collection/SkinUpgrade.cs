namespace Mirevo.Client.Economy;

/// <summary>Copies of a skin become the next one of its series by themselves.</summary>
static class SkinUpgrade
{
    public static void Try(ChessSkinSeriesData series)
    {
        foreach (var skin in SkinSeriesData.Create(series).listSkinData)
            if (skin is { isCanUpLvBylv: true, composeData: { } recipe } && Pay(recipe) is { } price)
                ComposeGoodsManager.Instance.ReqComposeGoods(recipe.ComposeId, price, 1);
    }

    /// <summary>The cheapest first.</summary>
    /// <returns>Null if all that can be spared isn't enough.</returns>
    static List<Consume>? Pay(ComposeData recipe)
    {
        var price = new List<Consume>();
        var missing = (long)recipe.TotalComposeValue;
        foreach (var (goods, most) in recipe.Material
                     .Select(static material => (Goods: BagDataMgr.Instance.GetGoodsData(material.Id), material.MaxUseCount))
                     .Where(static material => material.Goods is { IsForGood: true } goods
                         && (goods.Type != ITEMTYPE.ChessSkin || goods.Count > 1))
                     .OrderBy(static material => material.Goods!.Quality).ThenBy(static material => material.Goods!.ID))
        {
            var worth = (long)(goods!.BaseData?.ComposeValue ?? 0);
            var count = worth == 0 ? 0 : Math.Min((missing + worth - 1) / worth, Math.Min(goods.CanSellCount, most));
            if (count <= 0)
                continue;
            price.Add(new Consume { Id = goods.ID, Count = (uint)count });
            missing -= count * worth;
            if (missing <= 0)
                return price;
        }
        return null;
    }
}
