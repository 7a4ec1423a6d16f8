/*
 * Draws one offer on top of what the base class draws. The first price entry with IsSale decides
 * badge, icon and percentage together; null goods count as no sale.
 */
namespace Mirevo.Client.Economy;

/// <summary>An offer of an event, with what comes off its price.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/TimeLimitedShopView")]
public class TimeLimitedShopView : UIMallGoods
{
    public Node DiscountBG;
    public Text Discount;
    public Image picTimeIcon;

    public override void InitUI(MallGoods? goods)
    {
        base.InitUI(goods);
        var price = goods?.ListMallConsume.Find(static price => price.IsSale);
        DiscountBG.SetActive(price != null);
        picTimeIcon.SetSpriteDynamic(price != null ? "huodong-xianshishangdian-icon-01" : "huodong-xianshishangdian-icon-02");
        // From 300 down to 200 is 33.3 percent, shown as -34%.
        if (price != null)
            Discount.Content = $"-{PercentOff(price.OriginalPrice, price.SalePrice)}%";
    }

    /// <summary>Rounded up.</summary>
    internal static int PercentOff(int before, int now) => (int)Math.Ceiling((before - now) * 100d / before);

    /// <summary>Without a sale, until the player can buy it again.</summary>
    protected override long EndOf(MallGoods goods) => goods.NextChange;

    /// <summary>
    /// Goods without a record, or with a limit of 0, get an empty text instead of a count.
    /// </summary>
    protected override string LimitOf(MallGoods goods) => goods.MallGoodsData is { MallGoods.SellCountLimit: not 0 and var limit } record
        ? Localization.GetText("Activity_TimeLimitedShop_Item_BuyLimit", record.BuyCount, limit)
        : "";
}
