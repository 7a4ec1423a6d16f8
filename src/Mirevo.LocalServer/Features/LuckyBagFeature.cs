namespace Mirevo.LocalServer.Features;

/// <summary>Bags of gifts that players send to friends of a messenger, as a link.</summary>
sealed class LuckyBagFeature(ServerOptions options) : Feature
{
    const string Page = "https://example.invalid/bag";
    const int SecondsOfWeek = 7 * 24 * 60 * 60;

    public override void Register(Router router) =>
        router.On<CSReqCRBlessBag, CSRspCRBlessBag>((account, request, response) =>
        {
            response.URL = $"{Page}?act={request.ActId}&notice={request.NoticeId}&from={Uri.EscapeDataString(account.Id)}";
            return RESULT.Success;
        });

    public override void TellDay(Account account, bool isNewWeek)
    {
        if (!options.AllEvents)
            return;
        var now = (ulong)Calendar.Now(options.Clock);
        account.Notify(CSMsgID.NtfFortunebagTime, new CSNtfFortuneBagTime { BeginTime = now, EndTime = now + SecondsOfWeek });
    }
}
