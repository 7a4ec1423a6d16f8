namespace Mirevo.Client.Economy;

/// <summary>Chooses and sorts what the pages of the bag show, and which coupons a purchase can use.</summary>
static class BagLists
{
    /// <summary>What the player could sell, as copies. Of things that don't stack, the first one stays out.</summary>
    /// <param name="type"><see cref="ITEMTYPE.Null"/> for all.</param>
    /// <param name="quality"><see cref="ITEMQUALITY.MaxNum"/> for all.</param>
    public static List<GoodsData> Sellable(OwnedGoods owned, ITEMTYPE type, ITEMQUALITY quality)
    {
        var met = new HashSet<uint>();
        IEnumerable<ITEMTYPE> types = type == ITEMTYPE.Null ? BagDataMgr.CanSellItemTypes.Skip(1) : [type];
        return [.. types.SelectMany(each => Sellable(owned.OfType(each), met, quality))
            .OrderByDescending(static goods => goods.Quality).ThenBy(static goods => goods.Type).ThenBy(static goods => goods.ID)];
    }

    /// <param name="met">Ids of single things met so far; grows.</param>
    public static List<GoodsData> Sellable(IEnumerable<GoodsData> all, HashSet<uint> met, ITEMQUALITY quality)
    {
        var found = new List<GoodsData>();
        foreach (var goods in all)
        {
            if (!ABHelper.IsInWhiteResByData(goods) || goods.BaseData is not { Visible: true }
                || quality != ITEMQUALITY.MaxNum && goods.Quality != quality)
                continue;
            if (goods.IsMultiply ? goods.Count < 1 : met.Add(goods.ID))
                continue;
            var copy = GoodsData.Create(goods.ID, goods.IsMultiply ? goods.Count : 1)!;
            (copy.InstanceId, copy.ExpireTime) = (goods.InstanceId, goods.IsMultiply ? goods.ExpireTime : 0);
            found.Add(copy);
        }
        return found;
    }

    public static ITEMQUALITY AnyIfNone(ITEMQUALITY quality) => quality == ITEMQUALITY.Null ? ITEMQUALITY.MaxNum : quality;

    public static List<GoodsData> Props(OwnedGoods owned, bool onlyVisible) =>
    [
        .. BagDataMgr.PropsItemTypes.SelectMany(type => owned.OfType(type))
            .Where(goods => (!onlyVisible || goods.BaseData is { Visible: true }) && ABHelper.IsInWhiteResByData(goods))
            .OrderBy(static goods => goods.Type).ThenByDescending(static goods => goods.Quality).ThenBy(static goods => goods.ID),
    ];

    /// <summary>Rows for the page of props.</summary>
    /// <param name="selected">The selected row, which may be gone; null for the first one.</param>
    /// <param name="rows">Null if the player has none.</param>
    /// <returns>The row that is selected now.</returns>
    public static BagPropsData? PropRows(OwnedGoods owned, BagPropsData? selected, out List<BagPropsData>? rows)
    {
        rows = null;
        var props = Props(owned, onlyVisible: true);
        if (props.Count == 0)
            return null;
        var chosen = props.Find(goods => selected?.goodsData is { } old && goods.ID == old.ID && goods.InstanceId == old.InstanceId)
            ?? props[0];
        rows = props.ConvertAll(goods => BagPropsData.CreatItem(goods, goods == chosen, goods.IsNewGet, true));
        return rows.Find(static row => row.isChoose);
    }

    /// <summary>Coupons for the pass that are good now.</summary>
    /// <param name="isSorted">The smallest first.</param>
    public static List<GoodsDataDeduction> PassCoupons(OwnedGoods owned, DEDUCTIONTYPE type, bool isSorted)
    {
        var now = Util.GetSvrUtcTime();
        var coupons = owned.OfType(ITEMTYPE.DeductionCoupon).OfType<GoodsDataDeduction>()
            .Where(coupon => coupon.PropData?.DeductionType == type && now >= coupon.EffectBeginTime && now < coupon.EffectEndTime);
        return [.. isSorted
            ? coupons.OrderBy(static coupon => coupon.DeductionNum).ThenBy(static coupon => coupon.EffectEndTime) : coupons];
    }

    public static List<GoodsDataMallDeduction> MallCoupons(OwnedGoods owned)
    {
        var coupons = new List<GoodsDataMallDeduction>();
        foreach (var goods in owned.OfType(ITEMTYPE.DeductionMall))
        {
            if (goods is GoodsDataMallDeduction { PropData: not null } coupon)
                coupons.Add(coupon);
            else
                Log.Error($"The coupon {goods.ID} has no row in the table of props, so it takes nothing off.");
        }
        return coupons;
    }
}
