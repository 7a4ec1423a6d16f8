using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Sells for candy and donuts what can be worn, and what can be opened. What costs real money is ordered.</summary>
sealed class MallFeature(Tables tables, SetBoxes sets, HeroSkins skins, MallCoupons coupons, SkinShards shards, FlashSale sale,
    ReturnShop returnShop, TimeProvider clock) : Feature
{
    const uint MostAtOnce = 99;
    const uint SecondPrice = 2;

    readonly Lazy<MallOffer> _offer = new(() => new MallOffer(tables, sets));

    public override void Register(Router router)
    {
        router.On<CSReqGetMallGoods, CSRspGetMallGoods>((account, request, response) =>
        {
            _offer.Value.PutOnSale(clock);
            foreach (var tab in (request.MallTabId == 0 ? _offer.Value.Goods : OnShelf().Where(row => row.MallTabId == request.MallTabId))
                .GroupBy(row => row.MallTabId))
                response.MallTabs[tab.Key] = Describe(account, tab);
            return RESULT.Success;
        });
        router.On<CSReqReturnMall, CSRspReturnMall>((account, _, response) =>
        {
            response.Goods[ReturnShop.Tab] = Describe(account, returnShop.For(account));
            return RESULT.Success;
        });
        router.On<CSReqBuyMallGoods, CSRspBuyMallGoods>(Buy);
    }

    public override void FillLogin(Account account, CSRspLogin login) => login.MallTabs.Add(_offer.Value.Tabs);

    public override void FillDay(Account account, CSRspLogin today) =>
        today.Banners.Data.Add(_offer.Value.Goods.Where(goods => goods.Recommend != 0).Select(goods => new CSDTBanner
        {
            Id = goods.Id,
            BannerType = BANNERTYPE.Mall,
            MallGoodsId = goods.Id,
            ShowBeginTime = goods.ShowBeginTime,
        }));

    CSDTMallGoods Describe(Account account, IEnumerable<MallGoodsData> offers) => new()
    {
        MallGoods = { offers.Select(row => new CSDTMallGoodsData
        {
            MallGoods = row, BuyCount = account.Save.CountOf(row, clock), LastResetTime = Purchases.PeriodOf(row, clock),
        }) },
    };

    /// <summary>Also what only an event sells.</summary>
    IEnumerable<MallGoodsData> OnShelf() => _offer.Value.Goods.Concat(sale.Of(_offer.Value.Goods));

    /// <summary>Of the request only the wish counts: the price is the one on the shelf.</summary>
    RESULT Buy(Account account, CSReqBuyMallGoods request, CSRspBuyMallGoods response)
    {
        var save = account.Save;
        if (OnShelf().Concat(returnShop.For(account)).FirstOrDefault(row => row.Id == request.GoodsId) is not { } goods
            || goods.ChargePrivatePara != 0 || request.Count is 0 or > MostAtOnce
            || request.ConsumeNum == SecondPrice && goods.Consumes2Nd.Count == 0)
            return RESULT.Fail;
        if (goods.Contents.Any(content => tables.Prop(content.Id) is { Type: ITEMTYPE.ExperienceCard } trial
            && skins.OwnsLent(save, trial)))
            return RESULT.GoodsBuyCountRunOut;
        var contents = goods.Contents[0].Id;
        if (skins.SeriesOf(contents) is { } series ? series.SkinIds.All(save.OwnsForGood) // the others are made of copies of the first
            : !goods.RepeatedBuy && (request.Count > 1 || goods.Contents.All(content => save.OwnsForGood(content.Id))))
            return RESULT.GoodsBuyCountRunOut;
        if (!save.TryCount(goods, request.Count, clock) || sets.ContentsOf(contents).Any() && !sets.MissingOf(save, contents).Any())
            return RESULT.GoodsBuyCountRunOut;
        _offer.Value.PutOnSale(clock);
        var piece = PriceOf(goods, request.ConsumeNum == SecondPrice);
        piece.Count -= Math.Min(piece.Count, sets.ReductionFor(save, contents));
        if (request.DeductionUid.Count > request.Count || coupons.Choose(save, request.DeductionUid, contents, piece) is not { } reduction)
            return RESULT.NotOwnTheItem;
        var sum = piece.Count * request.Count;
        sum -= Math.Min(sum, reduction.Off + ReductionFor(goods, request.ConsumeNum == SecondPrice, request.Count));
        List<Consume> price = [.. shards.Pay(save, new Consume { Id = piece.Id, Count = sum }), .. reduction.Used];
        if (!save.TryTake(price))
            return RESULT.PlayerLackMoney;
        response.Consumes.Add(price);
        response.Awards.Add(goods.Contents.Times(request.Count));
        save.Give(response.Awards);
        (response.BuyCount, response.LastResetTime) = (save.Bought[goods.Id], Purchases.PeriodOf(goods, clock));
        return RESULT.Success;
    }

    /// <summary>Of one piece. The client works out the same, and shows it on its buttons.</summary>
    static Consume PriceOf(MallGoodsData goods, bool isSecond)
    {
        var piece = (isSecond ? goods.Consumes2Nd : goods.Consumes)[0];
        return new Consume { Id = piece.Id, Count = piece.Para.Count > 0 ? (uint)piece.Para[0] : piece.Count };
    }

    /// <summary>For buying many at once.</summary>
    static uint ReductionFor(MallGoodsData goods, bool isSecond, uint count)
    {
        var (step, off) = isSecond ? (goods.MoneyOff2NdCount, goods.MoneyOff2Nd) : (goods.MoneyOffCount, goods.MoneyOff);
        return step == 0 ? 0 : count / step * off;
    }
}
