namespace Mirevo.LocalServer.Features;

/// <summary>What the screens after a match ask for.</summary>
sealed class ResultFeature : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqGetEvalAward, CSRspGetEvalAward>(CSMsgID.ReqGetEvalAward, (account, _, response) =>
        {
            if (account.Save.LastAwards != null)
                response.MergeFrom(account.Save.LastAwards);
            return RESULT.Success;
        });
        router.On<CSReqSetHistoryPvpShowPermission, CSRspSetHistoryPvpShowPermission>(CSMsgID.ReqSetHitoryPvpShowPermission,
            (account, request, _) =>
            {
                account.Save.Permission.ShowPvpHistory = request.Permission;
                return RESULT.Success;
            });
    }
}
