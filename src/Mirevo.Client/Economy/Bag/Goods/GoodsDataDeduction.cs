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
                DeductionNum, CurrencyName, Util.GetTimeFormat(EffectBeginTime, TimeFormat), Util.GetTimeFormat(EffectEndTime, TimeFormat));
            return EffectEndTime < Util.GetSvrDateTimeStamp() ? text + Expired : text;
        }
    }
}
