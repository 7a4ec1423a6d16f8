namespace Mirevo.LocalServer.Features;

/// <summary>What the screens after a match ask for.</summary>
sealed class ResultFeature(MatchHistory history) : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqGetEvalAward, CSRspGetEvalAward>((account, request, response) =>
        {
            var awards = account.SeenAwards is { } seen && seen.Match == request.PvpId ? seen.Awards : account.Save.LastAwards;
            if (awards == null)
                return RESULT.Success;
            response.MergeFrom(awards);
            foreach (var place in awards.RobotAwards.Keys.Except(request.RobotRankList))
                response.RobotAwards.Remove(place);
            return RESULT.Success;
        });
        router.On<CSReqSetHistoryPvpShowPermission, CSRspSetHistoryPvpShowPermission>((account, request, _) =>
            {
                account.Save.Permission.ShowPvpHistory = request.Permission;
                return RESULT.Success;
            });
    }

    public override void Forget(Account account) => history.Delete(account.Save.Extra.HistoryPvp.Values);
}
