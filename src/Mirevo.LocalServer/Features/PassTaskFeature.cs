namespace Mirevo.LocalServer.Features;

/// <summary>Tasks of the battle pass: matches advance them, and their awards are stars.</summary>
sealed class PassTaskFeature(PassRules rules) : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqGetPassportTaskAward, CSRspGetPassportTaskAward>(TakeAward);
        router.On<CSReqUsePassportTaskCard, CSRspUsePassportTaskCard>(UseCards);
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        account.Save.Passport?.DailyRefreshTasks.Clear();
        if (isNewWeek)
            account.Save.Passport?.WeeklyRefreshTasks.Clear();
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
        account.Save.Give(task.Awards.Where(award => award.Id != PassRules.BattleStar));
        if (rules.Add(pass, (uint)task.Awards.Where(award => award.Id == PassRules.BattleStar).Sum(award => award.Count)))
            PassRules.TellLevel(account);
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
