using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>The season's market: looks for what events have given.</summary>
sealed class ExchangeFeature(Tables tables, EventState events) : Feature
{
    public override void Register(Router router) => router.On<CSReqActItemExch, CSRspGetActivityAward>(Exchange);

    RESULT Exchange(Account account, CSReqActItemExch request, CSRspGetActivityAward response)
    {
        if (tables.Exchanges.Datas.FirstOrDefault(row => row.Id == request.ExchId) is not { } row)
            return RESULT.Fail;
        var (running, own) = events.Of(account).FirstOrDefault(each => each.Event.Row.Id == row.GroupId);
        if (running == null)
            return RESULT.Fail;
        var done = own.Record.Process.GetValueOrDefault(row.Id);
        if (done >= row.LimitedCount)
            return RESULT.GoodsBuyCountRunOut;
        if (!account.Save.TryTake(row.Conds))
            return RESULT.MaterialIsNotEnough;
        own.Record.Process[row.Id] = done + 1;
        response.Consumes.Add(row.Conds);
        response.Awards.Add(row.Awards);
        account.Save.Give(row.Awards);
        return RESULT.Success;
    }
}
