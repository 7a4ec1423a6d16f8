namespace Mirevo.LocalServer.Features;

/// <summary>A gift for every day, the day's almanac, and gifts for sharing it often.</summary>
sealed class SignInFeature(Tables tables, Mailbox mails, TimeProvider clock) : Feature
{
    const int AlmanacLines = 10;

    /// <summary>Counted through the years.</summary>
    int Month => clock.GetLocalNow() is var today ? today.Year * 12 + today.Month : 0;

    public override void Register(Router router)
    {
        router.On<CSReqDaySign, CSRspDaySign>(SignIn);
        router.On<CSReqDayFitAvoid, CSRspDayFitAvoid>(KeepAlmanac);
        router.On<CSReqShareCountAward, CSRspShareCountAward>(TakeShareAward);
    }

    public override void FillDay(Account account, CSRspLogin today) => today.SignData = account.Save.SignIn ?? new();

    public override void DayEnds(Account account, bool isNewWeek)
    {
        if (account.Save.SignIn is { } day && account.Save.SignInMonth != Month)
            mails.SendLeft(account, "Mail_Share",
                tables.ShareGifts.Datas.Where(gift => IsEarned(day, gift)).SelectMany(static gift => gift.Awards));
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        var save = account.Save;
        var old = save.SignIn ?? new();
        var day = save.SignIn = new CSDTSignData { TodayAwardDay = Math.Max(1, old.TodayAwardDay) };
        var isNewMonth = save.SignInMonth != Month;
        if (!isNewMonth)
        {
            day.ShareAward.Add(old.ShareAward);
            day.ShareCount = old.ShareCount;
        }
        save.SignInMonth = Month;
        // Whoever has travelled west has this day once more, and its gift already.
        day.SignList.Add(old.SignList.Where(sign => !isNewMonth || Calendar.DayOf(sign.Day, clock) == save.LastDay));
        if (old.SignList.LastOrDefault()?.AwardDay == old.TodayAwardDay && !IsTaken(day, save.LastDay) && tables.DayGifts.Datas.Count > 0)
            day.TodayAwardDay = old.TodayAwardDay % (uint)tables.DayGifts.Datas.Count + 1;
    }

    RESULT SignIn(Account account, CSReqDaySign request, CSRspDaySign response)
    {
        var day = account.Save.SignIn;
        if (tables.DayGifts.Datas.FirstOrDefault(row => row.Day == day.TodayAwardDay) is not { } gift || IsTaken(day, account.Save.LastDay))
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

    RESULT TakeShareAward(Account account, CSReqShareCountAward request, CSRspShareCountAward response)
    {
        var day = account.Save.SignIn;
        if (tables.ShareGifts.Datas.FirstOrDefault(row => row.Count == request.Count) is not { Awards: [var gift, ..] } row
            || !IsEarned(day, row))
            return RESULT.DissatisfyCondition;
        day.ShareAward.Add(request.Count);
        account.Save.Give([response.AwardInfo = gift]);
        return RESULT.Success;
    }

    static bool IsEarned(CSDTSignData day, MonthShareAward gift) => day.ShareCount >= gift.Count && !day.ShareAward.Contains(gift.Count);

    bool IsTaken(CSDTSignData signed, long day) => signed.SignList.Any(sign => Calendar.DayOf(sign.Day, clock) == day);
}
