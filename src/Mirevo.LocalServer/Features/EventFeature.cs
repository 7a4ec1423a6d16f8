using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Events with tasks: what runs, how far each player is, and the awards.</summary>
sealed class EventFeature(Tables tables, EventCalendar calendar, EventState events, Apprentices apprentices, GroupBuy groupBuy,
    OrderFeature orders, Mailbox mails, TimeProvider clock) : Feature
{
    /// <summary>Where the record of a community challenge counts the player's matches. Its tasks stop at their goals.</summary>
    const uint Played = 0;

    public override void Register(Router router)
    {
        router.On<CSReqGetActivityAward, CSRspGetActivityAward>(Collect);
        router.On<CSReqSkipInterface, CSRspSkipInterface>(Visit);
        router.On<CSReqActivityPicShare, Nothing>(Share);
        router.On<CSReqGetActRecord, CSRspGetActRecord>((account, request, response) =>
        {
            response.GroupId = request.GroupId;
            response.Record = StateOf(account).Groups.GetValueOrDefault(request.GroupId)?.Record;
            return response.Record == null ? RESULT.Fail : RESULT.Success;
        });
        router.On<CSReqAllFightInfo, CSRspAllFightInfo>(CountMatches);
        router.Answering += Look;
        orders.Delivered += Look;
    }

    /// <summary>The rows go out before the reply, because the client makes its events when that arrives.</summary>
    public override void FillLogin(Account account, CSRspLogin login)
    {
        events.Refresh(account, isNewDay: false);
        TellRows(account);
    }

    public override void FillDay(Account account, CSRspLogin today)
    {
        Look(account);
        today.Activity = StateOf(account);
    }

    public override void DayEnds(Account account, bool isNewWeek)
    {
        foreach (var (past, own) in events.Over(account))
        {
            Look(account, past, own, past.End);
            var gifts = tables.ReturnGifts.Datas.Where(gift => gift.GroupId == past.Row.Id && RefusalFor(own, gift) == null);
            mails.SendLeft(account, "Mail_Event",
            [
                .. past.Tasks.Where(task => RefusalFor(past, own, task) == null).SelectMany(static task => task.Awards),
                .. gifts.SelectMany(static gift => gift.Awards),
                .. past.Row.Type == ACTIVITYTYPE.ActivityGroupBuy ? groupBuy.Left(account.Save, own, past.End) : [],
            ]);
        }
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        events.NoteVisit(account.Save);
        events.Refresh(account, isNewDay: true);
    }

    /// <summary>A season begins on a Monday.</summary>
    public override void TellDay(Account account, bool isNewWeek)
    {
        if (isNewWeek)
            TellRows(account);
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        foreach (var (running, own) in events.Of(account))
        {
            if (running.Row.Type == ACTIVITYTYPE.ActivityAllFight && match.Counts)
                own.Record.Process[Played] = PlayedIn(running, own) + 1;
            foreach (var task in running.Tasks)
                Advance(account, running, own, task,
                    task.Cond.Type == CONDTYPE.RecruitWithrecruitFight ? WithApprentice(match, own) : match.Advances(task.Cond));
        }
        Look(account);
    }

    void TellRows(Account account) => account.Notify(CSMsgID.NtfActivityConfig, new CSNtfActivityConfig
    {
        All = true,
        Groups = { calendar.OfSeason().Select(running => new ActivityGroup { Group = running.Row, Activities = { running.Tasks } }) },
    });

    /// <summary>Some events tell the client more than how far the tasks are.</summary>
    CSDTActivity StateOf(Account account)
    {
        foreach (var (running, own) in events.Of(account))
            if (running.Row.Type == ACTIVITYTYPE.ActivityReturn)
                own.Record.Params = ByteString.CopyFromUtf8($$"""{"rtntick":{{own.BeginTime}},"rtninv":{{running.Row.RepeatType}}}""");
            else if (running.Row.Type == ACTIVITYTYPE.ActivityRecruit)
                own.Record.Params = apprentices.Describe(own);
        var state = new CSDTActivity();
        foreach (var (running, own) in events.Of(account))
        {
            var told = state.Groups[running.Row.Id] = own.Clone();
            if (running.Row.Type == ACTIVITYTYPE.ActivityGroupBuy)
                told.Record = groupBuy.Describe(account.Save, own);
        }
        return state;
    }

    uint WithApprentice(PlayedMatch match, CSDTActivityGroup own) =>
        match.Counts && apprentices.Of(own)
            .Any(each => each.State.Status == PlayerRecruitStatus.RecruitSuccess && match.Has(each.Id)) ? 1u : 0;

    /// <summary>Counts what isn't told by a match. Inside a change of the account.</summary>
    public void Look(Account account)
    {
        foreach (var (running, own) in events.Of(account))
            Look(account, running, own, Calendar.Now(clock));
    }

    static void Look(Account account, RunningEvent running, CSDTActivityGroup own, long now)
    {
        foreach (var task in running.Tasks.OrderByDescending(task => task.Day)) // the first rows count the others
            if ((Apprentices.Progress(own, task.Cond, now)
                ?? EventCounters.Progress(account.Save, own, running.Tasks, task, now)) is { } progress)
                Set(account, running, own, task, progress);
    }

    static void Advance(Account account, RunningEvent running, CSDTActivityGroup own, ActivityData task, uint steps)
    {
        var state = EventState.Task(own, task);
        if (steps > 0 && state.Unlock)
            Set(account, running, own, task, state.Progress + steps);
    }

    static void Set(Account account, RunningEvent running, CSDTActivityGroup own, ActivityData task, uint progress)
    {
        var state = EventState.Task(own, task);
        if (task.Cond.Type is not (CONDTYPE.AccumulativeCost or CONDTYPE.AccumulativePay)) // players see the whole sum
            progress = Math.Min(progress, (uint)task.Cond.Para[0]);
        if (progress <= state.Progress || !state.Unlock)
            return;
        state.Progress = progress;
        account.Notify(CSMsgID.NtfActivityProgress,
            new CSNtfActivityProgress { GroupId = running.Row.Id, Id = task.Id, Progress = progress });
    }

    /// <summary>Some tasks only want the player to find a window.</summary>
    RESULT Visit(Account account, CSReqSkipInterface request, CSRspSkipInterface response)
    {
        foreach (var (running, own) in events.Of(account))
            foreach (var task in running.Tasks.Where(task => task.Cond.Type == CONDTYPE.SkipClientInterface
                && task.Cond.Para[1] == request.InterfaceId))
                Advance(account, running, own, task, 1);
        return RESULT.Success;
    }

    RESULT Share(Account account, CSReqActivityPicShare request, Nothing response)
    {
        var (running, own) = events.Of(account).FirstOrDefault(each => each.Event.Row.Id == request.GroupId);
        if (running?.Tasks.FirstOrDefault(task => task.Id == request.ActivityId) is not { Cond.Type: CONDTYPE.DailyShare } task)
            return RESULT.Fail;
        Advance(account, running, own, task, 1);
        return RESULT.Success;
    }

    RESULT Collect(Account account, CSReqGetActivityAward request, CSRspGetActivityAward response)
    {
        var (running, own) = events.Of(account).FirstOrDefault(each => each.Event.Row.Id == request.GroupId);
        if (running?.Row.Type == ACTIVITYTYPE.ActivityReturn)
            return CollectGift(account, own, request, response);
        if (running?.Row.Type == ACTIVITYTYPE.ActivityGroupBuy)
            return request.GrpBuy is { } wanted ? groupBuy.Collect(account.Save, own, wanted, response) : RESULT.Fail;
        if (running?.Tasks.FirstOrDefault(task => task.Id == request.Id) is not { } task)
            return RESULT.Fail;
        if (RefusalFor(running, own, task) is { } refusal)
            return refusal;
        EventState.Task(own, task).GetAward = true;
        response.Awards.Add(task.Awards);
        account.Save.Give(task.Awards);
        return RESULT.Success;
    }

    /// <returns>Null if the award waits for the player.</returns>
    static RESULT? RefusalFor(RunningEvent running, CSDTActivityGroup own, ActivityData task)
    {
        var state = EventState.Task(own, task);
        if (state.GetAward)
            return RESULT.AwardsBeGotten;
        return !state.Unlock || !EventCounters.IsDone(own, task) || task.IsRecruiter && !Apprentices.IsBound(own)
            || task.Cond.Type == CONDTYPE.AllFightTotal && !HasHelped(running, own) ? RESULT.DissatisfyCondition : null;
    }

    /// <summary>For coming back again, on so many days.</summary>
    RESULT CollectGift(Account account, CSDTActivityGroup own, CSReqGetActivityAward request, CSRspGetActivityAward response)
    {
        if (tables.ReturnGifts.Datas.FirstOrDefault(row => row.GroupId == request.GroupId && row.Day == request.Id) is not { } gift)
            return RESULT.Fail;
        if (RefusalFor(own, gift) is { } refusal)
            return refusal;
        own.Record.Reward.Add(gift.Day, 1);
        response.Awards.Add(gift.Awards);
        account.Save.Give(gift.Awards);
        return RESULT.Success;
    }

    static RESULT? RefusalFor(CSDTActivityGroup own, ActReturnRewardItem gift) =>
        own.LoginDays < gift.Day ? RESULT.DissatisfyCondition
        : own.Record.Reward.ContainsKey(gift.Day) ? RESULT.AwardsBeGotten : null;

    /// <summary>What all players reach together is for those who took part.</summary>
    static bool HasHelped(RunningEvent running, CSDTActivityGroup own) =>
        running.Tasks.Any(task => task.Cond.Type != CONDTYPE.AllFightTotal && EventCounters.IsDone(own, task));

    /// <summary>Older saves know it only from the tasks.</summary>
    static uint PlayedIn(RunningEvent running, CSDTActivityGroup own) => own.Record.Process.TryGetValue(Played, out var played) ? played
        : running.Tasks.Where(task => task.Cond.Type == CONDTYPE.AllFightOne)
            .Select(task => EventState.Task(own, task).Progress).DefaultIfEmpty().Max();

    RESULT CountMatches(Account account, CSReqAllFightInfo request, CSRspAllFightInfo response)
    {
        var (running, own) = events.Of(account).FirstOrDefault(each => each.Event.Row.Type == ACTIVITYTYPE.ActivityAllFight);
        if (running == null)
            return RESULT.Fail;
        response.FightNum = (int)PlayedIn(running, own);
        response.GlobalFightNum = EventCounters.MatchesOfAll(Calendar.Now(clock) - own.BeginTime) + response.FightNum;
        response.Percent = Math.Min(99, response.FightNum * 8);
        return RESULT.Success;
    }
}
