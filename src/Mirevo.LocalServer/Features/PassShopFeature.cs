namespace Mirevo.LocalServer.Features;

/// <summary>What the battle pass sells for its coins.</summary>
sealed class PassShopFeature(Tables tables) : Feature
{
    const uint MostAtOnce = 99;

    public override void Register(Router router) =>
        router.On<CSReqExchangePassportGoods, CSRspExchangePassportGoods>(Sell);

    /// <summary>What is renewed can be bought again.</summary>
    public override void DayChanged(Account account, bool isNewWeek)
    {
        if (account.Save.Passport is not { BuyData: var bought } pass)
            return;
        foreach (var old in bought.Where(entry => Find(pass, entry.Id)?.RefreshType switch
        {
            REFRESHTYPE.Day => true,
            REFRESHTYPE.Week => isNewWeek,
            _ => false,
        }).ToList())
            bought.Remove(old);
    }

    RESULT Sell(Account account, CSReqExchangePassportGoods request, CSRspExchangePassportGoods response)
    {
        if (account.Save.Passport is not { Period: not 0 } pass || Find(pass, request.Id) is not { Consumes: [var price, ..] } offer
            || request.Count is 0 or > MostAtOnce)
            return RESULT.Fail;
        if (pass.Level < offer.PassportLevel)
            return RESULT.DissatisfyCondition;
        if (pass.BuyData.FirstOrDefault(entry => entry.Id == offer.Id) is not { } bought)
            pass.BuyData.Add(bought = new CSDTExchangePassportGoodsData { Id = offer.Id });
        bought.Count += request.Count;
        if (offer.BuyLimit > 0 && bought.Count > offer.BuyLimit)
            return RESULT.DissatisfyCondition;
        if (!account.Save.TryTake([new Consume { Id = price.Id, Count = price.Count * request.Count }]))
            return RESULT.PlayerLackMoney;
        account.Save.Give(offer.Awards.Times(request.Count));
        response.BuyData.Add(bought);
        return RESULT.Success;
    }

    PassportShopData? Find(CSDTPassport pass, uint id) =>
        tables.PassportShop.Datas.FirstOrDefault(row => row.SeasonId == pass.Period && row.Id == id);
}
