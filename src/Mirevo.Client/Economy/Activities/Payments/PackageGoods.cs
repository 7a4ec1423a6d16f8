namespace Mirevo.Client.Economy;

/// <summary>What a package contains: an avatar or a board that it is bought for, and what comes with it.</summary>
readonly record struct PackageGoods(GoodsData? Best, IReadOnlyList<GoodsData> Others)
{
    public static PackageGoods Of(ChargeData package)
    {
        List<GoodsData> goods = [.. package.Awards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()];
        var best = goods.Find(static each => each.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene) ?? goods.FirstOrDefault();
        return new(best, [.. goods.Where(each => each != best)]);
    }
}
