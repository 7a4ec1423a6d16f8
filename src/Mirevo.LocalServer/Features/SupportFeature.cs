using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Players can support somebody by a code. Here it is the ID of another player.</summary>
sealed class SupportFeature(EventState events, People people) : Feature
{
    public override void Register(Router router) =>
        router.On<CSReqBindSharingCode, CSRspBindSharingCode>((account, request, _) =>
        {
            if (Period(account) == null)
                return RESULT.ShareInvalid;
            if (people.Find(request.Code.Trim()) is not { } creator || creator.Id == account.Id)
                return RESULT.VerificationCodeNotMatch;
            account.Save.Extra.SharingCode = creator.Id;
            return RESULT.Success;
        });

    /// <summary>
    /// Clients hear of it at the login only, so whoever stays must know it already. An event that is there in every season has no end.
    /// </summary>
    public override void FillLogin(Account account, CSRspLogin login)
    {
        var period = Period(account);
        (account.Save.Extra.SharingBeginTime, account.Save.Extra.SharingEndTime) =
            (period?.Begin ?? 0, period is { Row.PrivateData: 0 } ? long.MaxValue : period?.End ?? 0);
    }

    RunningEvent? Period(Account account) =>
        events.Of(account).FirstOrDefault(each => each.Event.Row.Type == ACTIVITYTYPE.ActivitySharingCode).Event;
}
