using Msg;

namespace Mirevo.Protocol;

/// <summary>What a coupon of the mall takes off the price of one piece: an amount or a share.</summary>
public static class MallCoupon
{
    const string Everything = "-1";
    const float Whole = 10000;

    /// <param name="sold">Its number and kind.</param>
    /// <param name="currency">Of the price.</param>
    public static bool IsFor(PropData coupon, uint sold, ITEMTYPE kind, uint currency) => coupon.DeductionId == currency
        && (coupon.PurchaseItemId != "" ? Names(coupon.PurchaseItemId, sold) : Names(coupon.PurchaseType, (uint)kind));

    /// <summary>One worth more than a piece is kept for something better.</summary>
    public static bool IsUseful(PropData coupon, uint price) =>
        coupon.DeductionNum == 0 ? coupon.DeductionRate != 0 : coupon.DeductionNum < price;

    /// <summary>In single precision, with which prices have always been counted.</summary>
    public static uint PriceWith(PropData coupon, uint price) => coupon.DeductionNum == 0
        ? (uint)MathF.Ceiling(price * coupon.DeductionRate / Whole) : price - Math.Min(price, coupon.DeductionNum);

    static bool Names(string list, uint wanted) =>
        list == Everything || list.Split(',').Any(part => uint.TryParse(part, out var number) && number == wanted);
}
