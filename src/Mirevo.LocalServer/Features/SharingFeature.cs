namespace Mirevo.LocalServer.Features;

/// <summary>Gifts for pictures that the player shares.</summary>
sealed class SharingFeature(Tables tables, PassRules pass) : Feature
{
    const string Taken = "1";

    public override void Register(Router router) => router.On<CSReqShareReward, CSRspShareReward>(Share);

    public override void DayChanged(Account account, bool isNewWeek) => account.Save.Extra.ShareReward.Clear();

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        var save = account.Save;
        var score = match.Mode == PVPMODE.TeamBattleRank ? save.Stat.TMMR : save.Stat.MMR;
        if (match.Status.MMRChangeOne > 0 && tables.CupOf(score) > tables.CupOf(score - (uint)match.Status.MMRChangeOne))
            save.RaisedPvpId = save.RewardedPvpId;
    }

    RESULT Share(Account account, CSReqShareReward request, CSRspShareReward response)
    {
        var save = account.Save;
        // Once for each match, all others once a day.
        var taken = request.Typ == DailyShareType.Pvptop3 ? $"match {save.RewardedPvpId}" : Taken;
        if (ShareGifts.Of(tables.Common, request.Typ) is not { } gift || !IsTrue(save, request.Typ)
            || save.Extra.ShareReward.GetValueOrDefault((int)request.Typ) == taken)
            return RESULT.AwardsBeGotten;
        save.Extra.ShareReward[(int)request.Typ] = taken;
        save.Give([gift]);
        if (request.Typ == DailyShareType.Calendar)
            save.SignIn.ShareCount++;
        return RESULT.Success;
    }

    /// <summary>Whether the player has done what the picture shows.</summary>
    bool IsTrue(LocalSave save, DailyShareType picture) => picture switch
    {
        DailyShareType.Pvptop3 => save.RewardedPvpId != 0,
        DailyShareType.RankUpgrade => save.RaisedPvpId != 0 && save.RaisedPvpId == save.RewardedPvpId,
        >= DailyShareType.PassTaskCommon => save.Passport is { } own && pass.Tasks(own)
            .Any(task => ShareGifts.KindOf(task) == picture && PassRules.StateOf(own, task)?.Progress >= task.Cond.Para[0]),
        _ => true,
    };
}
