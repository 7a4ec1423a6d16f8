namespace Mirevo.LocalServer.Features;

/// <summary>Sells for candy and donuts what can be worn, and what can be opened. Real money buys nothing here.</summary>
sealed class MallFeature(Tables tables) : Feature
{
    const uint MostAtOnce = 99;

    readonly Lazy<MallOffer> offer = new(() => new MallOffer(tables));

    public override void Register(Router router)
    {
        router.On<CSReqGetMallGoods, CSRspGetMallGoods>(CSMsgID.ReqGetMallGoods, (account, request, response) =>
        {
            var goods = offer.Value.Goods.Where(row => row.MallTabId == request.MallTabId)
                .Select(row => new CSDTMallGoodsData { MallGoods = row, BuyCount = account.Save.Bought.GetValueOrDefault(row.Id) });
            response.MallTabs[(uint)request.MallTabId] = new CSDTMallGoods { MallGoods = { goods } };
            return RESULT.Success;
        });
        router.On<CSReqBuyMallGoods, CSRspBuyMallGoods>(CSMsgID.ReqBuyMallGoods, Buy);
    }

    public override void FillLogin(Account account, CSRspLogin login) => login.MallTabs.Add(offer.Value.Tabs);

    RESULT Buy(Account account, CSReqBuyMallGoods request, CSRspBuyMallGoods response)
    {
        var save = account.Save;
        if (offer.Value.Goods.FirstOrDefault(row => row.Id == request.GoodsId) is not { } goods || request.Count is 0 or > MostAtOnce)
            return RESULT.Fail;
        var bought = save.Bought.GetValueOrDefault(goods.Id);
        if (goods.SellCountLimit > 0 && bought + request.Count > goods.SellCountLimit)
            return RESULT.GoodsBuyCountRunOut;
        var price = goods.Consumes.Select(part => new Consume { Id = part.Id, Count = part.Count * request.Count }).ToList();
        if (!save.TryTake(price))
            return RESULT.PlayerLackMoney;
        response.Consumes.Add(price);
        response.Awards.Add(goods.Contents.Times(request.Count));
        save.Give(response.Awards);
        save.Bought[goods.Id] = response.BuyCount = bought + request.Count;
        return RESULT.Success;
    }
}
