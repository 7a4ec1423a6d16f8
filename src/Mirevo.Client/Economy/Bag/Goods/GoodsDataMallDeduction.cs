namespace Mirevo.Client.Economy;

/// <summary>A coupon for the mall, which takes off an amount or a share.</summary>
public class GoodsDataMallDeduction(ItemData baseData, int count) : CouponGoods(baseData, count)
{
    const string Everything = "-1";

    public override string Des
    {
        get
        {
            if (PropData is not { } row)
                return "";
            var target = row.PurchaseItemId == Everything || row.PurchaseType == Everything
                ? Localization.GetText("Item_Coupon_GeneralDes_1_2", true) : PurchaseName;
            var text = row.DeductionNum != 0 ? Localization.GetText("Item_Coupon_GeneralDes_2", target, row.DeductionNum, CurrencyName)
                : row.DeductionRate != 0 ? Localization.GetText("Item_Coupon_GeneralDes_3", target,
                    $"{(10000 - (float)row.DeductionRate) * -.01f}%", CurrencyName)
                : "";
            return IsExpire ? text + Expired : text;
        }
    }

    /// <summary>Names of the things, or kinds of things, that it is good for.</summary>
    public string PurchaseName => PropData switch
    {
        { PurchaseItemId: { Length: > 0 } ids } =>
            string.Join('/', ids.Split(',').Select(id => uint.TryParse(id, out var number) ? GetGoodsName(number) : "")),
            { PurchaseType: { Length: > 0 } types } =>
            string.Join('/', types.Split(',').Select(type => Localization.GetCfgText("ItemType_" + type.Trim()))),
        _ => "",
    };

    /// <summary>Remaining time, or the fixed period.</summary>
    public string GetSurviveTime =>
        IsFixedEffectTime ? $"{BaseData!.EffectBeginTime}-{BaseData.EffectEndTime}" : Util.GetTimeRemain2(RemainTime);
}
