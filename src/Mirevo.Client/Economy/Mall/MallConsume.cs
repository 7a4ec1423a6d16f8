namespace Mirevo.Client.Economy;

/// <summary>A mall offer in one currency.</summary>
public class MallConsume
{
    /// <summary>The currency.</summary>
    public GoodsData? consumeData;

    /// <summary>What is sold.</summary>
    public GoodsData? goodsData;

    public int OriginalPrice;

    /// <summary>Number of items from which the current price applies; 0 for none.</summary>
    public int MoneyOffCount;

    /// <summary>The server's offer.</summary>
    public CSDTMallGoodsData? MallGoodsData;

    [Pending]
    public virtual int CurSellPrice => OriginalPrice;

    /// <summary>The offer has ended.</summary>
    [Pending]
    public virtual bool IsShowDown => false;

    /// <summary>Price after all discounts.</summary>
    [Pending]
    public virtual int GetMallGoodsPrice(int count) => Math.Max(0, count) * CurSellPrice;
}
