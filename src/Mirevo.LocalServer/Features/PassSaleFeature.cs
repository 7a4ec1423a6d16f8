namespace Mirevo.LocalServer.Features;

/// <summary>Sells paid passes: one for all levels, or parts of it one after the other.</summary>
sealed class PassSaleFeature(Tables tables, PassRules rules) : Feature
{
    public override void Register(Router router) =>
        router.On<CSReqUpgradePassport, CSRspUpgradePassport>(Sell);

    RESULT Sell(Account account, CSReqUpgradePassport request, CSRspUpgradePassport response)
    {
        if (account.Save.Passport is not { Period: not 0 } pass
            || tables.Passports.Datas.FirstOrDefault(row => row.Id == request.Id && row.Period == pass.Period)
                is not { Consumes: [var full, ..] } offer
            || !MayHave(pass, offer))
            return RESULT.Fail;
        var price = offer.OnSaleBeginTime != "" && full.Para.Count > 0 ? (uint)full.Para[0] : full.Count;
        if (request.DeductionId != 0)
        {
            if (tables.Prop(request.DeductionId) is not { } coupon || !IsGoodFor(coupon, offer))
                return RESULT.Fail;
            price -= Math.Min(price, coupon.DeductionNum);
            response.Consumes.Add(new Consume { Id = coupon.Id, Count = 1 });
        }
        if (price > 0)
            response.Consumes.Add(new Consume { Id = full.Id, Count = price });
        if (!account.Save.TryTake(response.Consumes))
            return RESULT.PlayerLackMoney;
        pass.LastBuyConsumes = price;
        response.Awards.Add(offer.Awards);
        account.Save.Give(response.Awards);
        if (rules.Own(pass, offer))
            PassRules.TellLevel(account);
        response.TypeIds.Add(pass.TypeIds);
        return RESULT.Success;
    }

    /// <summary>Parts can ask for others before them.</summary>
    bool MayHave(CSDTPassport pass, PassportData offer) =>
        !pass.TypeIds.Contains(offer.TypeId) && rules.PaidLevel(pass) < rules.MaxLevel(pass)
        && (offer.PreCondTypeId == "" || Names(offer.PreCondTypeId).Any(pass.TypeIds.Contains));

    static bool IsGoodFor(PropData coupon, PassportData offer) => coupon.DeductionType == DEDUCTIONTYPE.Passport
        && coupon.DeductionId == offer.Consumes[0].Id && Names(coupon.PurchaseId).Contains(offer.TypeId);

    /// <summary>Types of passes, as tables list them.</summary>
    static IEnumerable<uint> Names(string types) => types.Split('|').Select(type => uint.TryParse(type, out var id) ? id : 0);
}
