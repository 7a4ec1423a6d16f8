namespace Mirevo.Client.Economy;

/// <summary>A coupon for the battle pass.</summary>
public class GoodsDataDeduction(ItemData baseData, int count) : CouponGoods(baseData, count)
{
    const string TimeFormat = "yyyy/MM/dd HH:mm";

    public override string Des
    {
        get
        {
            if (PropData == null)
                return "";
            var text = PropData.DeductionType != DEDUCTIONTYPE.Passport ? "" : Localization.GetText("Item_Coupon_GeneralDes_1",
                DeductionNum, CurrencyName, Util.GetTimeDateFormat(EffectBeginTime, TimeFormat),
                Util.GetTimeDateFormat(EffectEndTime, TimeFormat));
            return EffectEndTime < Util.GetSvrUtcTime() ? text + Expired : text;
        }
    }
}
