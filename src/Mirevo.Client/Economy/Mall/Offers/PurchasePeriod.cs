namespace Mirevo.Client.Economy;

/// <summary>Offers with a limit can be bought again after some time.</summary>
static class PurchasePeriod
{
    /// <summary>When the limit is lifted, in server time; 0 for never. Begins a new period if the last one has ended.</summary>
    public static long Next(CSDTMallGoodsData offer)
    {
        if (!IsLimited(offer))
            return 0;
        long length = offer.MallGoods.SellCountResetInterval;
        var periods = Math.Max(0, (Util.GetSvrUtcTime() - offer.LastResetTime + length - 1) / length);
        var next = offer.LastResetTime + periods * length;
        if (periods > 1)
            (offer.BuyCount, offer.LastResetTime) = (0, next - length);
        return next;
    }

    /// <summary>How often the player has bought it in the period that runs now.</summary>
    public static uint Bought(CSDTMallGoodsData offer)
    {
        Next(offer);
        return offer.BuyCount;
    }

    static bool IsLimited(CSDTMallGoodsData offer) =>
        offer is { LastResetTime: > 0, MallGoods: { SellCountResetInterval: not 0, SellCountLimit: not 0 } };
}
