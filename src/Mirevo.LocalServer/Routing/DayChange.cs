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
            var day = new CSNtfPassDayBody { Activity = new() };
            foreach (var feature in features)
                feature.FillNewDay(account, day);
            account.Notify(CSMsgID.NtfPassDay, day);
            if (isNewWeek)
                TellWeek(account);
            foreach (var feature in features)
                feature.DayBegan(account);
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

    void TellWeek(Account account)
    {
        var week = new CSNtfPassWeekBody { WeekIndex = account.Save.Extra.WeekIndex };
        foreach (var feature in features)
            feature.FillNewWeek(account, week);
        account.Notify(CSMsgID.NtfPassWeek, week);
        // The client takes the number from here only.
        account.Notify(CSMsgID.NtfWeekIndex, new CSNtfWeekIndex { WeekIndex = week.WeekIndex });
    }
}
