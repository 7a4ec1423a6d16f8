namespace Mirevo.LocalServer.Events;

/// <summary>Some looks of the mall cost less for a few days. They lie in a department of their own, which the event names.</summary>
sealed class FlashSale(EventCalendar calendar, Tables tables, TimeProvider clock)
{
    const int Looks = 6;

    /// <summary>How often each player can buy what costs real money.</summary>
    public const uint MostForMoney = 2;

    /// <summary>Of the usual price, in percent.</summary>
    const uint Share = 70;

    /// <summary>Offers have other numbers than the same goods in the mall, where they can be sold in three ways.</summary>
    const uint FirstId = 2_000_000_000;

    /// <summary>The number of the offer that a payment buys. Every channel has a price of its own.</summary>
    public static uint OfferOf(ChargeData charge) => FirstId + (uint)charge.PrivatePara;

    public IEnumerable<MallGoodsData> Of(IReadOnlyList<MallGoodsData> mall)
    {
        var now = Calendar.Now(clock);
        if (calendar.OfSeason()
            .FirstOrDefault(each => each.Row.Type == ACTIVITYTYPE.ActivityLimitTimeMall && each.Runs(now)) is not { } sale)
            return [];
        var looks = mall.Where(MallOffer.IsLook).ToArray();
        var step = Math.Max(1, looks.Length / Looks);
        return looks.Skip((int)(Calendar.DayOf(sale.Begin, clock) % step)).Chunk(step).Take(Looks).Select(few => Offer(few[0], sale))
            .Concat(ForMoney(sale));
    }

    /// <summary>Clients without a shop for real money leave them out.</summary>
    IEnumerable<MallGoodsData> ForMoney(RunningEvent sale) => tables.Charges.Datas
        .Where(charge => charge.Type == CHARGETYPE.ChargeMall).DistinctBy(charge => charge.PrivatePara)
        .Select(charge => new MallGoodsData
        {
            Id = OfferOf(charge),
            MallTabId = sale.Row.BuffEffects[0].Value,
            Contents = { charge.Awards },
            ChargePrivatePara = (uint)charge.PrivatePara,
            SellCountLimit = MostForMoney,
            RepeatedBuy = true,
            ShowBeginTime = sale.Begin,
            ShowEndTime = sale.End,
        });

    static MallGoodsData Offer(MallGoodsData usual, RunningEvent sale)
    {
        var offer = usual.Clone();
        (offer.Id, offer.MallTabId) = (FirstId + usual.Id, sale.Row.BuffEffects[0].Value);
        (offer.Recommend, offer.Recommend2Nd, offer.Recommend3Rd) = (0, 0, 0);
        (offer.ShowBeginTime, offer.ShowEndTime) = (sale.Begin, sale.End);
        (offer.OnSaleBeginTime, offer.OnSaleEndTime) = (offer.OnSale2NdBeginTime, offer.OnSale2NdEndTime) = (sale.Begin, sale.End);
        foreach (var price in offer.Consumes.Concat(offer.Consumes2Nd))
        {
            price.Para.Clear();
            price.Para.Add(price.Count * Share / 100);
        }
        return offer;
    }
}
