using Google.Protobuf.Collections;

namespace Mirevo.LocalServer.Features;

/// <summary>What the tables say about the battle pass, and what follows from it for a player's record.</summary>
sealed class PassRules(Tables tables, TimeProvider clock)
{
    public const uint BattleStar = 1003;
    const int DaysOfWeek = 7;

    /// <returns>An empty record if no pass is running.</returns>
    public CSDTPassport Open()
    {
        if (tables.CurrentPass(clock) is not { } period)
            return new();
        var pass = new CSDTPassport
        {
            Period = period.Id,
            Level = 1,
            IsRecommend = true,
        };
        SetDays(pass);
        pass.WeekIndex = WeekOf(pass);
        return pass;
    }

    /// <summary>It begins and ends at the player's midnight, also after a journey into another time zone.</summary>
    public void SetDays(CSDTPassport pass)
    {
        if (tables.PassportPeriods.Datas.FirstOrDefault(row => row.Id == pass.Period) is { } period)
            (pass.BeginTime, pass.EndTime) =
                (Calendar.Seconds(period.PassportBeginDate, clock), Calendar.Seconds(period.PassportEndDate, clock));
    }

    /// <summary>Whether another pass, or none, has taken its place. A clock that is behind doesn't end it.</summary>
    public bool IsOver(CSDTPassport pass) => pass.Period != (tables.CurrentPass(clock)?.Id ?? 0) && Calendar.Now(clock) >= pass.BeginTime;

    /// <summary>Counted from the begin, so that whoever starts late or was away has the tasks of all weeks so far.</summary>
    public uint WeekOf(CSDTPassport pass) =>
        (uint)Math.Max(0, (Calendar.Today(clock) - Calendar.DayOf(pass.BeginTime, clock)) / DaysOfWeek) + 1;

    public uint MaxLevel(CSDTPassport pass) =>
        tables.PassportPeriods.Datas.FirstOrDefault(period => period.Id == pass.Period)?.MaxLevel ?? 0;

    /// <summary>What reaching a level costs.</summary>
    public uint StarsFor(uint level) =>
        tables.PassportLevels.Datas.FirstOrDefault(row => LevelRange.Of(row.Level, row.Loop, row.Spacing).Contains(level))?.BattleStar ?? 0;

    /// <summary>
    /// What the levels up to another one cost. Collected stars stay; only on the last level there is no use for them, so they count.
    /// </summary>
    public uint StarsTo(CSDTPassport pass, uint level)
    {
        var stars = 0u;
        for (var next = pass.Level + 1; next <= level; next++)
            stars += StarsFor(next);
        return level == MaxLevel(pass) ? stars - Math.Min(stars, pass.Star) : stars;
    }

    /// <returns>Whether the level has risen.</returns>
    public bool Add(CSDTPassport pass, uint stars)
    {
        var (old, most) = (pass.Level, MaxLevel(pass));
        pass.Star += stars;
        while (pass.Level < most && pass.Star >= StarsFor(pass.Level + 1))
            pass.Star -= StarsFor(++pass.Level);
        if (pass.Level == most)
            pass.Star = 0;
        return pass.Level != old;
    }

    /// <summary>Up to this level, the player's passes unlock the paid awards; 0 without any.</summary>
    public uint PaidLevel(CSDTPassport pass) => pass.TypeIds
        .Select(id => LevelRange.Ends(tables.PassportTypes.Datas.FirstOrDefault(type => type.TypeId == id)?.UnlockLevel ?? "")?.Last
            ?? MaxLevel(pass)).DefaultIfEmpty().Max();

    /// <summary>The player owns a paid pass from now on, wherever it came from.</summary>
    /// <returns>Whether the level has risen.</returns>
    public bool Own(CSDTPassport pass, PassportData offer)
    {
        pass.TypeIds.Add(offer.TypeId);
        (pass.Type, pass.Coefficient) = (offer.Type, Math.Max(pass.Coefficient, offer.Coefficient));
        if (offer.ShowUpLevel == 0)
            return false;
        var old = pass.Level;
        pass.Level = Math.Min(old + offer.ShowUpLevel, MaxLevel(pass));
        Add(pass, 0);
        return pass.Level != old;
    }

    /// <summary>Stars count for the pass, and everything else goes into the bag.</summary>
    public void Give(Account account, IReadOnlyCollection<Award> awards)
    {
        account.Save.Give(awards.Where(static award => award.Id != BattleStar));
        var stars = (uint)awards.Where(static award => award.Id == BattleStar).Sum(static award => award.Count);
        if (stars > 0 && Add(account.Save.Passport, stars))
            TellLevel(account);
    }

    /// <summary>The client adds the stars of a response itself, and takes the level from here.</summary>
    public static void TellLevel(Account account)
    {
        var news = new CSNtfUpgradeBattleStage { Level = account.Save.Passport.Level, BattleStar = account.Save.Passport.Star };
        account.Lobby!.AfterResponse += () => account.Notify(CSMsgID.NtfUpgradeBattleStage, news);
    }

    public IEnumerable<PassportTaskData> Tasks(CSDTPassport pass) => tables.PassportTasks.Datas.Where(task => task.Season == pass.Period);

    /// <summary>Its award waits for the player.</summary>
    public static bool IsDone(CSDTPassport pass, PassportTaskData task) =>
        StateOf(pass, task) is { GetAward: false } state && state.Progress >= task.Cond.Para[0]
        && (!task.IsCharge || pass.TypeIds.Count > 0);

    public static CSDTPassportTask? StateOf(CSDTPassport pass, PassportTaskData task) =>
        ListOf(pass, task).FirstOrDefault(state => state.Id == task.Id);

    /// <returns>The progress now; null if nothing has changed.</returns>
    public static uint? Advance(CSDTPassport pass, PassportTaskData task, uint steps)
    {
        var target = (uint)task.Cond.Para[0];
        var state = StateOf(pass, task);
        if (steps == 0 || state?.Progress >= target)
            return null;
        if (state == null)
            ListOf(pass, task).Add(state = new CSDTPassportTask { Id = task.Id });
        return state.Progress = Math.Min(state.Progress + steps, target);
    }

    static RepeatedField<CSDTPassportTask> ListOf(CSDTPassport pass, PassportTaskData task) => task.Type switch
    {
        PASSPORTTASKTYPE.DailyRefresh => pass.DailyRefreshTasks,
        PASSPORTTASKTYPE.WeeklyRefresh => pass.WeeklyRefreshTasks,
        PASSPORTTASKTYPE.SeasonTask => pass.SeasonTasks,
        _ => task.IsCharge ? pass.WeeklyChargeTasks : pass.WeeklyFreeTasks,
    };
}
