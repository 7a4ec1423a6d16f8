using Mirevo.LocalServer.Cast;
using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Players can support somebody by a code. Here these are people of the cast, by their ID.</summary>
sealed class SupportFeature(EventState events) : Feature
{
    public override void Register(Router router) =>
        router.On<CSReqBindSharingCode, CSRspBindSharingCode>((account, request, _) =>
        {
            if (Period(account) == null)
                return RESULT.ShareInvalid;
            if (CastList.Find(request.Code.Trim()) is not { } creator)
                return RESULT.VerificationCodeNotMatch;
            account.Save.Extra.SharingCode = creator.Id;
            return RESULT.Success;
        });

    public override void FillLogin(Account account, CSRspLogin login)
    {
        var period = Period(account);
        (account.Save.Extra.SharingBeginTime, account.Save.Extra.SharingEndTime) = (period?.Begin ?? 0, period?.End ?? 0);
    }

    RunningEvent? Period(Account account) =>
        events.Of(account).FirstOrDefault(each => each.Event.Row.Type == ACTIVITYTYPE.ActivitySharingCode).Event;
}
