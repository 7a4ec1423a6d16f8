namespace Mirevo.LocalServer;

/// <summary>
/// Coupons of the mall, one for each piece that is bought. The client chooses them in the same way, and shows the price with them.
/// </summary>
sealed class MallCoupons(Tables tables, TimeProvider clock)
{
    const string Everything = "-1";
    const float Whole = 10000;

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

    /// <summary>Coupons worth more than a piece are kept for something better.</summary>
    bool IsGoodFor(CSDTItem item, uint sold, Consume piece) =>
        tables.Prop(item.Id) is { Type: ITEMTYPE.DeductionMall } coupon && coupon.DeductionId == piece.Id
        && (item.SurviveTime == 0 || item.SurviveTime > Calendar.Now(clock))
        && (coupon.DeductionNum == 0 ? coupon.DeductionRate != 0 : coupon.DeductionNum < piece.Count)
        && (coupon.PurchaseItemId != "" ? Names(coupon.PurchaseItemId, sold) : Names(coupon.PurchaseType, (uint?)tables.Item(sold)?.Type));

    uint PriceWith(CSDTItem item, uint price) => tables.Prop(item.Id) is { DeductionNum: 0 } share
        ? (uint)MathF.Ceiling(price * share.DeductionRate / Whole) : price - tables.Prop(item.Id)!.DeductionNum;

    static bool Names(string list, uint? wanted) =>
        list == Everything || list.Split(',').Any(part => uint.TryParse(part, out var number) && number == wanted);
}
