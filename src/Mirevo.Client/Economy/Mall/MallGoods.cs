namespace Mirevo.Client.Economy;

[AutoCreateSingleton]
public class MallGoods : Singleton<MallGoods>
{
    /// <summary>False for items that can only be owned once.</summary>
    [Pending]
    public bool CanRepeatedBuy(CSDTMallGoodsData mallGoodsData, GoodsData? goodsData) => true;

    /// <summary>Whether a price can be paid in skin shards, and how many of each kind are needed.</summary>
    [Pending]
    public bool CheckBuySkinDebris(MallConsume mallConsume, int buyCount, out int commonSkinDebris, out int skinDebris)
    {
        commonSkinDebris = skinDebris = 0;
        return false;
    }
}
