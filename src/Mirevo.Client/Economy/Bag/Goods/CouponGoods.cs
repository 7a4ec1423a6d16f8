namespace Mirevo.Client.Economy;

/// <summary>A coupon. Its row in the table of props says what it takes off.</summary>
public abstract class CouponGoods : GoodsData
{
    protected CouponGoods(ItemData baseData, int count) : base(baseData, count)
    {
        PropData = CfgDataMgr.Instance.GetPropInfoCfgInfo(baseData.Id);
        if (PropData is { PurchaseId: { Length: > 0 } ids })
            CanDeductionTypeIds = [.. ids.Split('|').Select(id => uint.TryParse(id, out var number) ? number : 0).Distinct()];
    }

    public PropData? PropData { get; }

    /// <summary>The kinds of pass that it is good for.</summary>
    public List<uint> CanDeductionTypeIds { get; } = [];

    public string CurrencySpriteName => Currency?.GetSpriteName(eSpriteSizeType.Null) ?? "";

    public string CurrencyName => Currency?.NameWithin ?? "";

    /// <summary>Amount of the currency; 0 for coupons that take off a share.</summary>
    public uint DeductionNum => PropData?.DeductionNum ?? 0;

    protected static string Expired => Localization.GetText("Item_Coupon_GeneralDes_1_1", true);

    GoodsData? Currency => PropData == null ? null : GetGoodsData(PropData.DeductionId, ITEMTYPE.Null);
}
