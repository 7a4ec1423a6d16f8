namespace Mirevo.LocalServer;

/// <summary>
/// Coupons of the mall, one for each piece that is bought. The client chooses them in the same way, and shows the price with them.
/// </summary>
sealed class MallCoupons(Tables tables, TimeProvider clock)
{
    /// <param name="wanted">Instances that the client has named. Coupons of one kind share an empty one.</param>
    /// <param name="piece">The price of one.</param>
    /// <returns>What is used, and how much it takes off in all; null if one of them isn't there or isn't good for this.</returns>
    public (List<Consume> Used, uint Off)? Choose(LocalSave save, IReadOnlyCollection<string> wanted, uint sold, Consume piece)
    {
        var left = save.Items.Where(item => IsGoodFor(item, sold, piece)).ToDictionary(item => item, item => item.Count);
        var (used, off) = (new List<Consume>(), 0u);
        foreach (var instance in wanted)
        {
            if (left.Where(coupon => coupon.Key.InstanceId == instance && coupon.Value > 0).Select(coupon => coupon.Key)
                .MinBy(coupon => PriceWith(coupon, piece.Count)) is not { } best)
                return null;
            left[best]--;
            used.Add(new Consume { Id = best.Id, Count = 1, InstanceId = best.InstanceId });
            off += piece.Count - PriceWith(best, piece.Count);
        }
        return (used, off);
    }

    bool IsGoodFor(CSDTItem item, uint sold, Consume piece) =>
        tables.Prop(item.Id) is { Type: ITEMTYPE.DeductionMall } coupon
        && (item.SurviveTime == 0 || item.SurviveTime > Calendar.Now(clock))
        && MallCoupon.IsUseful(coupon, piece.Count) && MallCoupon.IsFor(coupon, sold, tables.Item(sold)?.Type ?? ITEMTYPE.Null, piece.Id);

    uint PriceWith(CSDTItem item, uint price) => MallCoupon.PriceWith(tables.Prop(item.Id)!, price);
}
