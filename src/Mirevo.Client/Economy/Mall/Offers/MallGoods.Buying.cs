namespace Mirevo.Client.Economy;

public partial class MallGoods
{
    /// <summary>
    /// Whether the player may buy it now. What one has for good isn't sold or lent again, and chests only as long as they hold anything
    /// new.
    /// </summary>
    public static bool CanRepeatedBuy(CSDTMallGoodsData? mallGoodsData, GoodsData? goodsData)
    {
        if (goodsData?.Type == ITEMTYPE.ExperienceCard && CardRequests.IsUseless(goodsData.ID))
            return false;
        if (mallGoodsData?.MallGoods is { RepeatedBuy: true })
            return true;
        if (goodsData == null)
            return false;
        if (goodsData is GoodsDataBox box && (box.PropData == null || box.PropData.Reductionswitch && mallGoodsData?.BuyCount > 0
            || box.AwardDatas(true) is not { Count: > 0 }))
            return false;
        if (goodsData.Type == ITEMTYPE.ChessSkin)
            return ChessSkinManager.Instance.GetSkinSeriesDataByGoodId(goodsData.ID)?.SkinIds
                .Any(skin => CfgDataMgr.Instance.GetItemBaseData(skin) != null && !BagDataMgr.Instance.IsOwnedForGood(skin)) == true;
        return !BagDataMgr.Instance.IsOwnedForGood(goodsData.ID);
    }

    /// <summary>The last step of every purchase for a currency of the game: asks for what is missing, then buys.</summary>
    public static void OnBuyMallGoods(MallConsume? mallConsume, int count) => new MallPayment(mallConsume, count).Start();

    /// <summary>Whether a price can be paid in skin shards, and how many of each kind are needed.</summary>
    public static bool CheckBuySkinDebris(MallConsume mallConsume, int buyCount, out int commonSkinDebris, out int skinDebris) =>
        SkinShards.Cover(mallConsume, buyCount, out commonSkinDebris, out skinDebris);

    public static string GetDesBySkinDebris(MallConsume mallConsume) => SkinShards.Explain(mallConsume);

    /// <summary>For shops that also sell for real money.</summary>
    public void BuyMallGoods()
    {
        if (!IsForMoney || MallGoodsData?.MallGoods is not { } row)
            FunctionSkip.OnMallGoodsBuyClick(ZeroIndexMallConsume, 1);
        else if (row.SellCountLimit != 0 && PurchasePeriod.Bought(MallGoodsData) >= row.SellCountLimit)
            UIPopupTips.ShowLocalized("HallMall_9");
        else if (FindCharge(row.ChargePrivatePara) is { } charge)
            PayManager.StartPayOnce(charge);
    }

    /// <summary>Its price in real money, or empty.</summary>
    public string GetPriceByPrivatePara =>
        MallGoodsData?.MallGoods is { } row && FindCharge(row.ChargePrivatePara) is { } charge
            ? ShopMgr.Instance.GetChannelInfoByChargeData(charge, true) : "";

    static ChargeData? FindCharge(uint privatePara)
    {
        var channel = (CHANELTYPE)PlatformBridge.Instance.GetPayChannelId();
        var found = ShopMgr.Instance.GetChargeDatas(channel, CHARGETYPE.ChargeMall).Find(row => row.PrivatePara == privatePara);
        if (found == null)
            Log.Error($"[CTimeLimitedShop:GetPriceByPrivatePara] Cannot find data, privatePara: {privatePara} channelType: {channel}");
        return found;
    }
}
