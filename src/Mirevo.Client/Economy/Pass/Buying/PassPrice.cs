namespace Mirevo.Client.Economy;

/// <summary>What a pass costs, with all that comes off.</summary>
/// <param name="coupon">Null if none fits.</param>
public sealed class PassPrice(PassportData pass, GoodsDataDeduction? coupon)
{
    public GoodsDataDeduction? Coupon => coupon;

    public uint Full { get; } = pass.Consumes.FirstOrDefault()?.Count ?? 0;

    public bool IsOnSale { get; } = pass.OnSaleBeginTime != "" && pass.Consumes.FirstOrDefault()?.Para.Count > 0;

    public bool IsReduced => IsOnSale || coupon != null;

    public uint Now => (uint)Math.Max(0, OnSale - (coupon?.DeductionNum ?? 0));

    /// <summary>Such as "-31%"; empty if it isn't on sale.</summary>
    public string SaleText => !IsOnSale || Full == 0 ? "" : $"-{Math.Round(100 - 100.0 * OnSale / Full)}%";

    public bool IsCandy { get; } = CfgDataMgr.Instance.GetItemType(pass.Consumes.FirstOrDefault()?.Id ?? 0) == ITEMTYPE.Money;

    /// <summary>Sprite of the currency.</summary>
    public string Currency { get; } = GoodsData.Create(pass.Consumes.FirstOrDefault()?.Id ?? 0, 0)?.GetSpriteName(eSpriteSizeType.Null)
        ?? "";

    long OnSale => IsOnSale ? pass.Consumes[0].Para[0] : Full;
}
