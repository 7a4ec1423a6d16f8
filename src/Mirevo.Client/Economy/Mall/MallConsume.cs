using Msg;

namespace Mirevo.Client.Economy;

/// <summary>An offer of the mall in one currency.</summary>
public class MallConsume
{
    /// <summary>The currency.</summary>
    public GoodsData? consumeData;

    /// <summary>What is sold.</summary>
    public GoodsData? goodsData;

    public int OriginalPrice;

    /// <summary>From so many pieces on the present price holds; 0 for none.</summary>
    public int MoneyOffCount;

    /// <summary>The offer as the server tells it.</summary>
    public CSDTMallGoodsData? MallGoodsData;

    [Pending]
    public virtual int CurSellPrice => OriginalPrice;

    /// <summary>Its time is over.</summary>
    [Pending]
    public virtual bool IsShowDown => false;

    /// <summary>After everything that is taken off.</summary>
    [Pending]
    public virtual int GetMallGoodsPrice(int count) => Math.Max(0, count) * CurSellPrice;
}
