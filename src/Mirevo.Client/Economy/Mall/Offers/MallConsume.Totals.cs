namespace Mirevo.Client.Economy;

/// <summary>
/// What several pieces cost. From the price of one piece comes off what the player already has of a chest, then one coupon for each piece,
/// and from the sum a reduction for buying many.
/// </summary>
public partial class MallConsume
{
    int UnitPrice => CurSellPrice - CalcRandBoxPreferentialPrice;

    /// <summary>What a chest costs less because of what the player already has of its contents.</summary>
    public int CalcRandBoxPreferentialPrice
    {
        get
        {
            if (consumeData == null || (goodsData as GoodsDataBox)?.GetHideRepeatRandChestAward is not { } owned)
                return 0;
            var sum = 0L;
            foreach (var row in owned)
            {
                if (row.Reductiontype != consumeData.ID || row.Reduction < 1)
                {
                    Log.Error(
                        $"The offer {MallId} can't get cheaper: pool {row.PoolId} takes off {row.Reduction} of {row.Reductiontype}, but the price is in {consumeData.Type}.");
                    return 0;
                }
                sum += (long)row.AwardItem.Count * row.Reduction;
            }
            return (int)Math.Min(sum, int.MaxValue);
        }
    }

    /// <summary>The price of all pieces after sale and coupons.</summary>
    public int GetMallDeductionsPrice(int count)
    {
        var price = UnitPrice;
        if (count < 1 || price < 1)
            return 0;
        var coupons = CalcCostDedutionDatas(count);
        var sum = (long)(count - coupons.Count) * price;
        foreach (var coupon in coupons)
            sum += Coupons.PriceWith(coupon, price);
        return (int)Math.Min(sum, int.MaxValue);
    }

    /// <summary>What comes off for buying many at once.</summary>
    public int GetMoneyOffCount(int count) => MoneyOffCount < 1 || count < MoneyOffCount ? 0 : count / MoneyOffCount * MoneyOff;

    /// <summary>Price after all reductions. Every button shows it, and it is what the server takes.</summary>
    public virtual int GetMallGoodsPrice(int count) => count < 1 ? 0 : Math.Max(0, GetMallDeductionsPrice(count) - GetMoneyOffCount(count));

    /// <summary>What makes the pieces cheaper than their full price, and by how much. Each coupon is listed by itself.</summary>
    public IEnumerable<(string Reason, int Amount)> Reductions(int count)
    {
        var ofBox = Math.Min(CalcRandBoxPreferentialPrice, CurSellPrice);
        return new (string, int)[]
        {
            (Localization.GetText("Store_DiscountTips_UIContent_4", true), (OriginalPrice - CurSellPrice) * count),
            (Localization.GetText("Box_Reduction_UIContent_2", true), ofBox * count),
            (Localization.GetText("Store_DiscountTips_UIContent_5", true), GetMoneyOffCount(count)),
        }.Where(line => line.Item2 > 0)
            .Concat(CalcCostDedutionDatas(count).Select(coupon => (coupon.Name, UnitPrice - Coupons.PriceWith(coupon, UnitPrice))));
    }

    /// <summary>The coupons that a purchase uses, at most one for each piece.</summary>
    public List<GoodsDataMallDeduction> CalcCostDedutionDatas(int count)
    {
        var price = UnitPrice;
        return IsShowDown || count < 1 || price < 1 || !MallGoods.CanRepeatedBuy(MallGoodsData, goodsData)
            ? []
            : Coupons.Choose(BagDataMgr.Instance.GetDeductionMallGoodsDatas(DEDUCTIONTYPE.Mall).Where(IsDedutionMatchMallGoods), price,
                count);
    }

    bool IsDedutionMatchMallGoods(GoodsDataMallDeduction coupon) =>
        !coupon.IsExpire && consumeData != null && goodsData != null && coupon.PropData is { } row
        && MallCoupon.IsFor(row, goodsData.ID, goodsData.Type, consumeData.ID);
}
