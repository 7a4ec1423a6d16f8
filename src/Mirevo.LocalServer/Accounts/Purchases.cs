namespace Mirevo.LocalServer.Accounts;

/// <summary>How often a player has bought an offer of the mall. Some limits begin anew after a time.</summary>
static class Purchases
{
    /// <summary>
    /// When the running period has begun, in Unix seconds; 0 for offers that count for ever. The first of a week begins with it.
    /// </summary>
    public static long PeriodOf(MallGoodsData offer, TimeProvider clock)
    {
        if (offer.SellCountResetInterval == 0)
            return 0;
        var now = Calendar.Now(clock);
        return now - (now - Calendar.ThisWeek(clock).Begin) % offer.SellCountResetInterval;
    }

    /// <summary>In the running period. A journey to another time zone moves its begin by some hours, and makes no new one of it.</summary>
    public static uint CountOf(this LocalSave save, MallGoodsData offer, TimeProvider clock) =>
        PeriodOf(offer, clock) - save.BoughtSince.GetValueOrDefault(offer.Id) > offer.SellCountResetInterval / 2
            ? 0 : save.Bought.GetValueOrDefault(offer.Id);

    /// <returns>False if that is more than the offer allows.</returns>
    public static bool TryCount(this LocalSave save, MallGoodsData offer, uint count, TimeProvider clock)
    {
        var sum = (ulong)save.CountOf(offer, clock) + count;
        if (offer.SellCountLimit != 0 && sum > offer.SellCountLimit)
            return false;
        save.Bought[offer.Id] = (uint)Math.Min(sum, uint.MaxValue);
        if (PeriodOf(offer, clock) is not 0 and var since)
            save.BoughtSince[offer.Id] = since;
        return true;
    }
}
