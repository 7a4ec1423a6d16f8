using Google.Protobuf.Collections;

namespace Mirevo.LocalServer.Features;

/// <summary>The battle pass: matches and tasks give stars, stars give levels, and levels give goods.</summary>
sealed class PassFeature(Tables tables, TimeProvider clock) : Feature
{
    const uint BattleStar = 1003;
    const uint PriceUnit = 10_000;
    static readonly uint[] starsByRank = [200, 180, 160, 140, 100, 80, 60, 40];

    public override void Register(Router router)
    {
        router.On<CSReqActivatePassport, CSRspActivatePassport>(CSMsgID.ReqActivatePassport, Activate);
        router.On<CSReqBuyPassportLevel, CSRspBuyPassportLevel>(CSMsgID.ReqBuyPassportLevel, BuyLevels);
        router.On<CSReqUpgradePassport, CSRspUpgradePassport>(CSMsgID.ReqUpgradePassport, Upgrade);
        router.On<CSReqGetPassportLevelAward, CSRspGetPassportLevelAward>(CSMsgID.ReqGetPassportLevelAward, TakeLevelAwards);
        router.On<CSReqGetPassportTaskAward, CSRspGetPassportTaskAward>(CSMsgID.ReqGetPassportTaskAward, TakeTaskAward);
    }

    public override void FillLogin(Account account, CSRspLogin login) => login.Passport = account.Save.Passport ??= Open();

    /// <summary>After the login reply, because the client adds what the old pass still gave to the goods of that reply.</summary>
    public override void AfterLogin(Account account)
    {
        var old = account.Save.Passport;
        if (old.Period == (Running()?.Id ?? 0) || Calendar.Now(clock) < old.BeginTime) // a clock that is behind must not end it
            return;
        var close = new CSNtfPassportClose { ClosePeriod = old.Period };
        account.Change(() =>
        {
            close.PassportLevelAwards.Add(LevelAwards(old, 0, PASSPORTLEVALAWARD.LevelawardAll));
            close.PassportTaskAwards.Add(Tasks(old).Where(task => IsDone(old, task)).SelectMany(task => task.Awards).Where(award => award.Id != BattleStar));
            account.Save.Give(close.PassportLevelAwards.Concat(close.PassportTaskAwards));
            account.Save.Passport = Open();
            return RESULT.Success;
        });
        account.Notify(CSMsgID.NtfPassportClose, close);
        account.Notify(CSMsgID.NtfPassportOpen, new CSNtfPassportOpen { OldPeriod = old.Period, Passport = account.Save.Passport });
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        if (account.Save.Passport is not { } pass)
            return;
        pass.DailyRefreshTasks.Clear();
        if (!isNewWeek)
            return;
        pass.WeeklyRefreshTasks.Clear();
        pass.WeekBattleStar = 0;
        pass.WeekIndex++;
    }

    public override void FillNewWeek(Account account, CSNtfPassWeekBody news) => news.Passport = account.Save.Passport;

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (account.Save.Passport is not { } pass)
            return;
        if (match.Counts && pass.Period != 0)
        {
            var most = tables.Common.BattleStarWeekBaseLimit + tables.Common.BattleStarWeekReviseLimit * (pass.WeekIndex - 1);
            var stars = Math.Min(starsByRank[match.Rank], most - Math.Min(most, pass.WeekBattleStar));
            match.Status.ExtraStar = stars * pass.Coefficient / PriceUnit;
            match.Status.ChangeStar = stars + match.Status.ExtraStar;
            pass.WeekBattleStar += stars;
            Add(pass, match.Status.ChangeStar);
            foreach (var task in Tasks(pass).Where(task => task.Week <= pass.WeekIndex))
                Advance(account, pass, task, match.Advances(task.Cond));
        }
        match.Status.CurrencyStar = pass.Star;
        match.Status.PassportLevel = pass.Level;
        match.Status.WeekStar = pass.WeekBattleStar;
    }

    static void Advance(Account account, CSDTPassport pass, PassportTaskData task, uint steps)
    {
        var target = (uint)task.Cond.Para[0];
        var progress = StateOf(pass, task)?.Progress ?? 0;
        if (steps == 0 || progress >= target)
            return;
        if (StateOf(pass, task) is not { } state)
            ListOf(pass, task).Add(state = new CSDTPassportTask { Id = task.Id });
        state.Progress = Math.Min(progress + steps, target);
        account.Notify(CSMsgID.NtfPassportTaskProgress, new CSNtfPassportTaskProgress { Id = task.Id, CurrTaskProgress = state.Progress });
    }

    RESULT Activate(Account account, CSReqActivatePassport request, CSRspActivatePassport response)
    {
        if (account.Save.Passport is not { Period: not 0 } pass)
            return RESULT.PassportUnlock;
        if (pass.Type == PASSPORTTYPE.PassportUnactivated)
            pass.Type = PASSPORTTYPE.PassportFree;
        return RESULT.Success;
    }

    RESULT BuyLevels(Account account, CSReqBuyPassportLevel request, CSRspBuyPassportLevel response)
    {
        if (account.Save.Passport is not { } pass || request.Level <= pass.Level || request.Level > MaxLevel(pass))
            return RESULT.Fail;
        var stars = Enumerable.Range((int)pass.Level + 1, (int)(request.Level - pass.Level)).Sum(level => StarsFor((uint)level)) - pass.Star;
        var price = (Math.Max(0, stars) * tables.Common.BattleStarPriceCount + PriceUnit - 1) / PriceUnit;
        response.Consumes.Add(new Consume { Id = tables.Common.BattleStarPriceId, Count = (uint)price });
        if (!account.Save.TryTake(response.Consumes))
            return RESULT.PlayerLackMoney;
        (pass.Level, pass.Star) = (request.Level, 0);
        response.NewLevel = pass.Level;
        return RESULT.Success;
    }

    RESULT Upgrade(Account account, CSReqUpgradePassport request, CSRspUpgradePassport response)
    {
        var pass = account.Save.Passport;
        if (pass is not { Period: not 0, TypeIds.Count: 0 } || request.DeductionId != 0
            || tables.Passports.Datas.FirstOrDefault(row => row.Id == request.Id && row.Period == pass.Period) is not { } offer)
            return RESULT.Fail;
        response.Consumes.Add(offer.Consumes.Take(1));
        if (!account.Save.TryTake(response.Consumes))
            return RESULT.PlayerLackMoney;
        response.Awards.Add(offer.Awards);
        account.Save.Give(response.Awards);
        pass.TypeIds.Add(offer.TypeId);
        response.TypeIds.Add(pass.TypeIds);
        pass.Type = offer.Type;
        pass.Coefficient = offer.Coefficient;
        if (offer.ShowUpLevel > 0)
        {
            pass.Level = Math.Min(pass.Level + offer.ShowUpLevel, MaxLevel(pass));
            TellLevel(account);
        }
        return RESULT.Success;
    }

    RESULT TakeLevelAwards(Account account, CSReqGetPassportLevelAward request, CSRspGetPassportLevelAward response)
    {
        if (account.Save.Passport is not { } pass || request.Level > pass.Level)
            return RESULT.DissatisfyCondition;
        response.Awards.Add(LevelAwards(pass, request.Level, request.GetType));
        if (response.Awards.Count == 0)
            return RESULT.AwardsBeGotten;
        account.Save.Give(response.Awards);
        response.MaxLevel = pass.Level;
        if (pass.TypeIds.Count > 0 && request.GetType != PASSPORTLEVALAWARD.LevelawardFree)
            response.ChargeLevels.Add(new ChargeLevelSegment { MinLevel = 1, MaxLevel = pass.Level });
        return RESULT.Success;
    }

    /// <summary>Marks the awards as taken.</summary>
    /// <param name="only">0: of all levels so far.</param>
    List<Award> LevelAwards(CSDTPassport pass, uint only, PASSPORTLEVALAWARD kind)
    {
        var awards = new List<Award>();
        var (first, last) = only == 0 ? (1, pass.Level) : (only, only);
        for (var level = first; level <= last; level++)
        {
            if (tables.PassportAwards.Datas.FirstOrDefault(row => row.Season == pass.Period && LevelRange.Covers(row.Level, row.Loop, row.Spacing, level)) is not { } row)
                continue;
            if (kind != PASSPORTLEVALAWARD.LevelawardCharge && row.Awards.Count > 0 && !pass.LevelAwards.Contains(level))
            {
                pass.LevelAwards.Add(level);
                awards.AddRange(row.Awards);
            }
            if (kind != PASSPORTLEVALAWARD.LevelawardFree && pass.TypeIds.Count > 0 && row.ChargeAwards.Count > 0 && !pass.LevelChargeAwards.Contains(level))
            {
                pass.LevelChargeAwards.Add(level);
                awards.AddRange(row.ChargeAwards);
            }
        }
        return awards;
    }

    RESULT TakeTaskAward(Account account, CSReqGetPassportTaskAward request, CSRspGetPassportTaskAward response)
    {
        if (account.Save.Passport is not { } pass || Tasks(pass).FirstOrDefault(task => task.Id == request.Id) is not { } task || !IsDone(pass, task))
            return RESULT.DissatisfyCondition;
        StateOf(pass, task)!.GetAward = true;
        response.Awards.Add(task.Awards);
        account.Save.Give(task.Awards.Where(award => award.Id != BattleStar));
        if (Add(pass, (uint)task.Awards.Where(award => award.Id == BattleStar).Sum(award => award.Count)))
            TellLevel(account);
        return RESULT.Success;
    }

    /// <summary>The client adds the stars of a response itself, and takes the level from here.</summary>
    static void TellLevel(Account account)
    {
        var news = new CSNtfUpgradeBattleStage { Level = account.Save.Passport.Level, BattleStar = account.Save.Passport.Star };
        account.Lobby!.AfterResponse += () => account.Notify(CSMsgID.NtfUpgradeBattleStage, news);
    }

    /// <summary>Returns whether the level has risen.</summary>
    bool Add(CSDTPassport pass, uint stars)
    {
        var (old, most) = (pass.Level, MaxLevel(pass));
        pass.Star += stars;
        while (pass.Level < most && pass.Star >= StarsFor(pass.Level + 1))
            pass.Star -= StarsFor(++pass.Level);
        if (pass.Level == most)
            pass.Star = 0;
        return pass.Level != old;
    }

    CSDTPassport Open() => Running() is not { } period ? new() : new()
    {
        Period = period.Id,
        Level = 1,
        WeekIndex = 1,
        BeginTime = Calendar.Seconds(period.PassportBeginDate, clock),
        EndTime = Calendar.Seconds(period.PassportEndDate, clock),
    };

    PassportPeriodData? Running()
    {
        var now = Calendar.Now(clock);
        return tables.PassportPeriods.Datas.FirstOrDefault(period =>
            Calendar.Seconds(period.PassportBeginDate, clock) <= now && now <= Calendar.Seconds(period.PassportEndDate, clock));
    }

    uint MaxLevel(CSDTPassport pass) => tables.PassportPeriods.Datas.FirstOrDefault(period => period.Id == pass.Period)?.MaxLevel ?? 0;

    uint StarsFor(uint level) =>
        tables.PassportLevels.Datas.FirstOrDefault(row => LevelRange.Covers(row.Level, row.Loop, row.Spacing, level))?.BattleStar ?? 0;

    IEnumerable<PassportTaskData> Tasks(CSDTPassport pass) => tables.PassportTasks.Datas.Where(task => task.Season == pass.Period);

    static bool IsDone(CSDTPassport pass, PassportTaskData task) =>
        StateOf(pass, task) is { GetAward: false } state && state.Progress >= task.Cond.Para[0] && (!task.IsCharge || pass.TypeIds.Count > 0);

    static CSDTPassportTask? StateOf(CSDTPassport pass, PassportTaskData task) => ListOf(pass, task).FirstOrDefault(state => state.Id == task.Id);

    static RepeatedField<CSDTPassportTask> ListOf(CSDTPassport pass, PassportTaskData task) => task.Type switch
    {
        PASSPORTTASKTYPE.DailyRefresh => pass.DailyRefreshTasks,
        PASSPORTTASKTYPE.WeeklyRefresh => pass.WeeklyRefreshTasks,
        PASSPORTTASKTYPE.SeasonTask => pass.SeasonTasks,
        _ => task.IsCharge ? pass.WeeklyChargeTasks : pass.WeeklyFreeTasks,
    };
}
