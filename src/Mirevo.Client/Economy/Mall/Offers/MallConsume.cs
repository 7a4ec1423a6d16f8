namespace Mirevo.Client.Economy;

/// <summary>One price of an offer.</summary>
public partial class MallConsume
{
    public uint MallId;

    /// <summary>1 for the first price, 2 for the second.</summary>
    public uint ConsumeId;
    public long OnSaleBeginTime;
    public long OnSaleEndTime;

    /// <summary>The currency, with the normal price as its count.</summary>
    public GoodsData? consumeData;

    /// <summary>What is sold.</summary>
    public GoodsData? goodsData;
    public int OriginalPrice;
    public int SalePrice;

    /// <summary>Whoever buys this many at once gets <see cref="MoneyOff"/> back; 0 for no such reduction.</summary>
    public int MoneyOffCount;
    public int MoneyOff;

    /// <summary>The server's offer.</summary>
    public CSDTMallGoodsData? MallGoodsData;

    public virtual bool IsShow => Shelf.IsShow(MallGoodsData);

    /// <summary>The offer has ended.</summary>
    public virtual bool IsShowDown => Shelf.IsShowDown(MallGoodsData);

    public bool IsSale =>
        SalePrice > 0 && MallGoods.CanRepeatedBuy(MallGoodsData, goodsData) && Shelf.IsWithin(OnSaleBeginTime, OnSaleEndTime);

    public virtual int CurSellPrice => IsSale ? SalePrice : OriginalPrice;

    /// <summary>When the sale ends or the player can buy again, in server time; 0 for neither.</summary>
    public long NextChange => OnSaleEndTime > 0 && Shelf.IsWithin(OnSaleBeginTime, OnSaleEndTime) ? OnSaleEndTime : GetBuyNextTime;

    /// <summary>When the player's purchases are counted anew; 0 for never.</summary>
    public long GetBuyNextTime => MallGoodsData == null ? 0 : PurchasePeriod.Next(MallGoodsData);

    /// <returns>Null for an offer without this price, or with one that can't be paid.</returns>
    public static MallConsume? Creat(uint consumeId, CSDTMallGoodsData record, Consume? price,
        uint moneyOffCount, uint moneyOff, long onSaleBeginTime, long onSaleEndTime)
    {
        if (price == null)
            return null;
        var row = record.MallGoods;
        var (currency, sold) = (GoodsData.Create(price.Id, price.Count), GoodsData.Create(row.Contents[0].Id, row.Contents[0].Count));
        if (currency is not { Count: > 0 } || sold is not { Count: > 0 })
        {
            Log.Error(
                $"Price {consumeId} of the offer {row.Id} can't be paid: {price.Count} of {price.Id} for {row.Contents[0].Count} of {row.Contents[0].Id}.");
            return null;
        }
        return new MallConsume
        {
            MallId = row.Id, ConsumeId = consumeId, MallGoodsData = record, consumeData = currency, goodsData = sold,
            OriginalPrice = currency.Count, SalePrice = (int)price.Para.FirstOrDefault(), MoneyOffCount = (int)moneyOffCount,
            MoneyOff = (int)moneyOff, OnSaleBeginTime = onSaleBeginTime, OnSaleEndTime = onSaleEndTime,
        };
    }
}
