namespace Mirevo.Client.Economy;

/// <summary>Which coupons make a purchase cheapest, and by how much.</summary>
static class Coupons
{
    /// <summary>One coupon for each piece, the most useful first.</summary>
    public static List<GoodsDataMallDeduction> Choose(IEnumerable<GoodsDataMallDeduction> owned, int price, int count)
    {
        List<GoodsDataMallDeduction> left = [.. owned.SelectMany(coupon => Enumerable.Repeat(coupon, Math.Min(coupon.Count, count)))];
        List<GoodsDataMallDeduction> chosen = [];
        var shares = left.FindAll(IsShare);
        shares.Sort((a, b) => (a.PropData!.DeductionRate, a.ExpireTime).CompareTo((b.PropData!.DeductionRate, b.ExpireTime)));
        var amounts = left.FindAll(coupon => !IsShare(coupon) && MallCoupon.IsUseful(coupon.PropData!, (uint)price));
        amounts.Sort((a, b) => b.DeductionNum.CompareTo(a.DeductionNum));
        while (chosen.Count < count && (shares.Count > 0 || amounts.Count > 0))
        {
            var byShare = shares.Count > 0 ? PriceWith(shares[0], price) : int.MaxValue;
            var from = amounts.Count > 0 && PriceWith(amounts[0], price) < byShare ? amounts : shares;
            chosen.Add(from[0]);
            from.RemoveAt(0);
        }
        return chosen;
    }

    public static int PriceWith(GoodsDataMallDeduction coupon, int price) => (int)MallCoupon.PriceWith(coupon.PropData!, (uint)price);

    /// <summary>A coupon with both counts as one for an amount.</summary>
    static bool IsShare(GoodsDataMallDeduction coupon) => coupon is { DeductionNum: 0, PropData.DeductionRate: not 0 };
}
