namespace Mirevo.LocalServer.Features;

/// <summary>Tasks of the battle pass: matches advance them, and their awards are stars.</summary>
sealed class PassTaskFeature(PassRules rules, Mailbox mails) : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqGetPassportTaskAward, CSRspGetPassportTaskAward>(TakeAward);
        router.On<CSReqUsePassportTaskCard, CSRspUsePassportTaskCard>(UseCards);
    }

    public override void DayEnds(Account account, bool isNewWeek)
    {
        if (Running(account) is { } pass)
            mails.SendLeft(account, "Mail_PassTasks", rules.Tasks(pass)
                .Where(task => task.Type == PASSPORTTASKTYPE.DailyRefresh || isNewWeek && task.Type == PASSPORTTASKTYPE.WeeklyRefresh)
                .Where(task => PassRules.IsDone(pass, task)).SelectMany(static task => task.Awards));
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        Running(account)?.DailyRefreshTasks.Clear();
        if (isNewWeek)
            Running(account)?.WeeklyRefreshTasks.Clear();
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (!match.Counts || account.Save.Passport is not { Period: not 0 } pass)
            return;
        foreach (var task in rules.Tasks(pass).Where(task => task.Week <= pass.WeekIndex).OrderBy(CountsOthers))
            if (PassRules.Advance(pass, task, CountsOthers(task) ? NewlyDone(pass, task) : match.Advances(task.Cond)) is { } progress)
                account.Notify(CSMsgID.NtfPassportTaskProgress,
                    new CSNtfPassportTaskProgress { Id = task.Id, CurrTaskProgress = progress });
    }

    RESULT TakeAward(Account account, CSReqGetPassportTaskAward request, CSRspGetPassportTaskAward response)
    {
        if (account.Save.Passport is not { } pass || Find(pass, request.Id) is not { } task || !PassRules.IsDone(pass, task))
            return RESULT.DissatisfyCondition;
        PassRules.StateOf(pass, task)!.GetAward = true;
        response.Awards.Add(task.Awards);
        rules.Give(account, task.Awards);
        return RESULT.Success;
    }

    /// <summary>Cards finish a task at once, if it can be bought off.</summary>
    RESULT UseCards(Account account, CSReqUsePassportTaskCard request, CSRspUsePassportTaskCard response)
    {
        if (account.Save.Passport is not { } pass || Find(pass, request.Id) is not { TaskCardConsumes.Count: > 0 } task
            || task.Week > pass.WeekIndex)
            return RESULT.Fail;
        if (PassRules.Advance(pass, task, (uint)task.Cond.Para[0]) is not { } progress)
            return RESULT.DissatisfyCondition;
        response.Consumes.Add(task.TaskCardConsumes);
        response.Count = (int)progress;
        return account.Save.TryTake(response.Consumes) ? RESULT.Success : RESULT.PlayerLackMoney;
    }

    /// <summary>A pass whose time is over keeps its tasks until it is closed: their stars are worth levels there.</summary>
    CSDTPassport? Running(Account account) => account.Save.Passport is { } pass && !rules.IsOver(pass) ? pass : null;

    /// <summary>The challenge of a season: to finish its other tasks.</summary>
    static bool CountsOthers(PassportTaskData task) => task.Cond.Type == CONDTYPE.CompleteSeasonChallenge;

    uint NewlyDone(CSDTPassport pass, PassportTaskData challenge)
    {
        var done = (uint)rules.Tasks(pass).Count(task => task.Type == PASSPORTTASKTYPE.SeasonTask && !CountsOthers(task)
            && PassRules.StateOf(pass, task)?.Progress >= task.Cond.Para[0]);
        var known = PassRules.StateOf(pass, challenge)?.Progress ?? 0;
        return done - Math.Min(done, known);
    }

    PassportTaskData? Find(CSDTPassport pass, uint id) => rules.Tasks(pass).FirstOrDefault(task => task.Id == id);
}
