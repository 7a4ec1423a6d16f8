namespace Mirevo.Client.Economy;

/// <summary>Awards of the pass as goods.</summary>
static class PassGoods
{
    /// <summary>As the player gets it: some editions give candy in place of donuts.</summary>
    public static GoodsData? Create(Award award) => Create(award.Id, (int)award.Count);

    /// <returns>Null if there is no such item.</returns>
    public static GoodsData? Create(uint id, int count) => GoodsData.Create(id, count) is not { } goods ? null
        : BattlePassportMgr.IsCovertDiamond && goods.Type == ITEMTYPE.Diamond
            ? FirstOf(ITEMTYPE.Money, (int)MathF.Ceiling(SelfPlayerInfo.DiamondCoefficient * count)) ?? goods
            : goods;

    /// <summary>For kinds that have a single thing, such as currencies.</summary>
    public static GoodsData? FirstOf(ITEMTYPE type, int count) =>
        CfgDataMgr.Instance.GetItemBaseDatasByType(type)?.FirstOrDefault() is { } row ? GoodsData.Create(row.Id, count) : null;

    /// <summary>The best first.</summary>
    public static int Compare(GoodsData a, GoodsData b) =>
        (b.Quality, a.PassportSortTypeValue, b.Count, b.ID).CompareTo((a.Quality, b.PassportSortTypeValue, a.Count, a.ID));

    /// <inheritdoc cref="Compare"/>
    public static List<GoodsData> Sorted(IEnumerable<GoodsData?> goods)
    {
        List<GoodsData> sorted = [.. goods.OfType<GoodsData>()];
        sorted.Sort(Compare);
        return sorted;
    }
}
