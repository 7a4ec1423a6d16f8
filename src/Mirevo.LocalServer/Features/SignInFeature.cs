namespace Mirevo.LocalServer.Features;

/// <summary>A gift for every day, the day's almanac, and gifts for pictures that the player shares.</summary>
sealed class SignInFeature(Tables tables, TimeProvider clock) : Feature
{
    const string Taken = "1";
    const int AlmanacLines = 10;

    public override void Register(Router router)
    {
        router.On<CSReqDaySign, CSRspDaySign>(SignIn);
        router.On<CSReqDayFitAvoid, CSRspDayFitAvoid>(KeepAlmanac);
        router.On<CSReqShareReward, CSRspShareReward>(Share);
        router.On<CSReqShareCountAward, CSRspShareCountAward>(TakeShareAward);
    }

    public override void FillLogin(Account account, CSRspLogin login) => login.SignData = account.Save.SignIn ?? new();

    public override void FillNewDay(Account account, CSNtfPassDayBody news) => news.SignData = account.Save.SignIn;

    public override void DayChanged(Account account, bool isNewWeek)
    {
        var save = account.Save;
        save.Extra.ShareReward.Clear();
        var old = save.SignIn ?? new();
        var day = save.SignIn = new CSDTSignData { TodayAwardDay = Math.Max(1, old.TodayAwardDay) };
        if (old.SignList.LastOrDefault()?.AwardDay == old.TodayAwardDay && tables.DayGifts.Datas.Count > 0)
            day.TodayAwardDay = old.TodayAwardDay % (uint)tables.DayGifts.Datas.Count + 1;
        var today = clock.GetLocalNow();
        var month = today.Year * 12 + today.Month;
        if (save.SignInMonth == month)
        {
            day.SignList.Add(old.SignList);
            day.ShareAward.Add(old.ShareAward);
            day.ShareCount = old.ShareCount;
        }
        save.SignInMonth = month;
    }

    RESULT SignIn(Account account, CSReqDaySign request, CSRspDaySign response)
    {
        var day = account.Save.SignIn;
        if (tables.DayGifts.Datas.FirstOrDefault(row => row.Day == day.TodayAwardDay) is not { } gift || IsTaken(account.Save))
            return RESULT.AwardsBeGotten;
        // The player's day ends a moment after midnight.
        var latest = Calendar.EndOf(account.Save.LastDay, clock);
        day.SignList.Add(new Sign { Day = (uint)Math.Min(Calendar.Now(clock), latest), AwardDay = day.TodayAwardDay });
        response.Day = day.TodayAwardDay;
        response.TodaySign = true;
        response.Awards.Add(gift.Awards);
        account.Save.Give(gift.Awards);
        return RESULT.Success;
    }

    /// <summary>The client draws it, and must find it again later that day.</summary>
    static RESULT KeepAlmanac(Account account, CSReqDayFitAvoid request, CSRspDayFitAvoid response)
    {
        var day = account.Save.SignIn;
        if (day.Fit.Count + day.Avoid.Count > 0 || request.Fit.Count + request.Avoid.Count > AlmanacLines)
            return RESULT.Fail;
        day.Fit.Add(request.Fit);
        day.Avoid.Add(request.Avoid);
        day.LuckyChess = request.LuckyChess;
        day.FortuneProverb = request.FortuneProverb;
        return RESULT.Success;
    }

    RESULT Share(Account account, CSReqShareReward request, CSRspShareReward response)
    {
        var save = account.Save;
        var isWin = request.Typ == DailyShareType.Pvptop3; // once for each match, all others once a day
        var taken = isWin ? $"match {save.RewardedPvpId}" : Taken;
        if (GiftFor(request.Typ) is not { Count: > 0 } gift || isWin && save.RewardedPvpId == 0
            || save.Extra.ShareReward.GetValueOrDefault((int)request.Typ) == taken)
            return RESULT.AwardsBeGotten;
        save.Extra.ShareReward[(int)request.Typ] = taken;
        save.Give([gift]);
        if (request.Typ == DailyShareType.Calendar)
            save.SignIn.ShareCount++;
        return RESULT.Success;
    }

    Award? GiftFor(DailyShareType type)
    {
        var common = tables.Common;
        return type switch
        {
            DailyShareType.UserInfo => new() { Id = common.ShareRewardUserInfoId, Count = common.ShareRewardUserInfoCount },
            DailyShareType.FriendRank => new() { Id = common.ShareRewardFriendRankId, Count = common.ShareRewardFriendRankCount },
            DailyShareType.Pvpcount => new() { Id = common.ShareRewardPVPCountId, Count = common.ShareRewardPVPCountCount },
            DailyShareType.Chess => new() { Id = common.ShareRewardChessId, Count = common.ShareRewardChessCount },
            DailyShareType.Calendar => new() { Id = common.ShareRewardCalendarId, Count = common.ShareRewardCalendarCount },
            DailyShareType.RankUpgrade => common.RankUpShareReward.FirstOrDefault(),
            DailyShareType.Pvptop3 => common.WinShareReward.FirstOrDefault(),
            DailyShareType.FriendInvite => common.FriendInviteReaward.FirstOrDefault(),
            DailyShareType.PassLevelShar => common.PassLevelShareReaward.FirstOrDefault(),
            DailyShareType.PassTaskCommon => common.PassCommonQuestShareReaward.FirstOrDefault(),
            DailyShareType.PtaskMoney or DailyShareType.PtaskScatter or DailyShareType.PtaskRecruitArmy or DailyShareType.PtaskArmyTeeth =>
                common.PassSpecialQuestShareReaward.FirstOrDefault(),
            _ => null,
        };
    }

    RESULT TakeShareAward(Account account, CSReqShareCountAward request, CSRspShareCountAward response)
    {
        var day = account.Save.SignIn;
        if (tables.ShareGifts.Datas.FirstOrDefault(row => row.Count == request.Count) is not { Awards: [var gift, ..] }
            || day.ShareCount < request.Count || day.ShareAward.Contains(request.Count))
            return RESULT.DissatisfyCondition;
        day.ShareAward.Add(request.Count);
        account.Save.Give([response.AwardInfo = gift]);
        return RESULT.Success;
    }

    bool IsTaken(LocalSave save) => save.SignIn.SignList.Any(sign => Calendar.DayOf(sign.Day, clock) == save.LastDay);
}
