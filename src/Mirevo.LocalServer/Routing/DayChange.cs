namespace Mirevo.LocalServer.Routing;

/// <summary>Begins a new day in every account: at midnight for those who play, at the next login for the others.</summary>
sealed class DayChange(IReadOnlyList<Feature> features, TimeProvider clock)
{
    const int DaysOfWeek = 7;

    /// <summary>Clients know the time in whole seconds only. When they hear of the new day, it must have begun for them, too.</summary>
    static readonly TimeSpan _lag = TimeSpan.FromSeconds(2);

    /// <summary>Also tells the client, which may be in the middle of something.</summary>
    public void Check(IEnumerable<Account> accounts)
    {
        if (clock.GetLocalNow().TimeOfDay < _lag)
            return;
        foreach (var account in accounts.Where(account => account.Lobby != null && account.Save.LastDay != Calendar.Today(clock)))
        {
            var isNewWeek = Begin(account);
            var today = new CSRspLogin();
            account.Change(() =>
            {
                Fill(account, today);
                return RESULT.Success;
            });
            Tell(account, today, isNewWeek);
            foreach (var feature in features)
                feature.TellDay(account, isNewWeek);
        }
    }

    /// <summary>Returns whether a new week has begun too.</summary>
    public bool Begin(Account account)
    {
        var today = Calendar.Today(clock);
        var isNewWeek = account.Save.LastDay / DaysOfWeek != today / DaysOfWeek; // day 0 was a Monday
        if (account.Save.LastDay == today)
            return false;
        account.Change(() =>
        {
            foreach (var feature in features)
                feature.DayEnds(account, isNewWeek);
            var save = account.Save;
            save.LastDay = today;
            save.Stat.CompetitionCntDaily = 0;
            save.Extra.DailyFirstWin = false;
            if (isNewWeek)
            {
                save.Extra.EvalWeekMoney = save.Extra.WeekExp = 0;
                // The same for everybody: the melee takes its rule from it.
                save.Extra.WeekIndex = (uint)(today / DaysOfWeek);
            }
            foreach (var feature in features)
                feature.DayChanged(account, isNewWeek);
            return RESULT.Success;
        });
        return isNewWeek;
    }

    /// <summary>Adds what a client knows of a day. Inside a change of the account.</summary>
    public void Fill(Account account, CSRspLogin today)
    {
        (today.Activity, today.Notice, today.Banners) = (new(), new(), new());
        foreach (var feature in features)
            feature.FillDay(account, today);
    }

    /// <summary>What a login tells in one piece has messages of its own for those who are online.</summary>
    static void Tell(Account account, CSRspLogin today, bool isNewWeek)
    {
        account.Notify(CSMsgID.NtfPassDay,
            new CSNtfPassDayBody { Activity = today.Activity, SignData = today.SignData, ObserveTasks = { today.ObserveTasks } });
        account.Notify(CSMsgID.NtfNotice, new CSNtfNotice { NoticeInfo = today.Notice });
        foreach (var banner in today.Banners.Data)
            account.Notify(CSMsgID.NtfAddBanner, new CSNtfAddBanner { Banner = banner });
        foreach (var news in today.Marquee.Items)
            account.Notify(CSMsgID.NtfMarquee, new CSNtfMarquee { Id = news.Id, Content = news.Content, Flag = news.Flag,
                StartTime = news.StartTime, EndTime = news.EndTime, Frequency = news.Frequency });
        if (!isNewWeek)
            return;
        var week = account.Save.Extra.WeekIndex;
        account.Notify(CSMsgID.NtfRefreshMelee, new CSNtfRefreshMelee { Melee = today.Melee });
        account.Notify(CSMsgID.NtfPassWeek, new CSNtfPassWeekBody { WeekIndex = week, Passport = today.Passport });
        // The client takes the number from here only.
        account.Notify(CSMsgID.NtfWeekIndex, new CSNtfWeekIndex { WeekIndex = week });
    }
}
