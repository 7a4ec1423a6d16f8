using Msg;

namespace Mirevo.Client.Economy;

[AutoCreateSingleton]
public class MallGoods : Singleton<MallGoods>
{
    /// <summary>False for what one owns only once.</summary>
    [Pending]
    public bool CanRepeatedBuy(CSDTMallGoodsData mallGoodsData, GoodsData? goodsData) => true;

    /// <summary>Whether a price can be paid in skin shards, and in how many of which.</summary>
    [Pending]
    public bool CheckBuySkinDebris(MallConsume mallConsume, int buyCount, out int commonSkinDebris, out int skinDebris)
    {
        commonSkinDebris = skinDebris = 0;
        return false;
    }
}
