namespace Mirevo.LocalServer.Events;

/// <summary>How far players are in the events. Another run of the same event begins anew.</summary>
sealed class EventState(EventCalendar calendar, ServerOptions options)
{
    /// <summary>Who stays away for so many days is welcomed back.</summary>
    const int LongTime = 14;

    /// <summary>Whoever has just begun doesn't bring others into the game.</summary>
    const uint LevelToRecruit = 5;

    /// <summary>The client's window for players who were away.</summary>
    const uint ReturnPage = 4;

    readonly TimeProvider _clock = options.Clock;

    /// <summary>The events that a player can take part in now, each with the record.</summary>
    public IEnumerable<(RunningEvent Event, CSDTActivityGroup Own)> Of(Account account)
    {
        foreach (var running in calendar.OfSeason())
            if (account.Save.Events.TryGetValue(running.Row.Id, out var own) && BeginFor(account.Save, running, own) is { } begin
                && IsSameRun(begin, own))
                yield return (running, own);
    }

    /// <summary>Those that have ended for the player since <see cref="Refresh"/> began the last day.</summary>
    public IEnumerable<(RunningEvent Event, CSDTActivityGroup Own)> Over(Account account)
    {
        var running = Of(account).Select(static each => each.Event.Row.Id).ToHashSet();
        foreach (var (id, own) in account.Save.Events.Where(each => !running.Contains(each.Key)))
            if (calendar.Past(id, own.BeginTime) is { } past)
                yield return (past, own);
    }

    /// <summary>Once a day.</summary>
    public void NoteVisit(LocalSave save)
    {
        var today = Calendar.Today(_clock);
        if (save.VisitDay != 0 && today - save.VisitDay >= LongTime)
            save.Returned = Calendar.Seconds(_clock.GetLocalNow().Date, _clock);
        save.VisitDay = today;
    }

    /// <summary>Begins what is new, and forgets what is over when a day begins. Inside a change of the account.</summary>
    public void Refresh(Account account, bool isNewDay)
    {
        var save = account.Save;
        var old = save.Events.ToDictionary();
        if (isNewDay)
            save.Events.Clear();
        foreach (var running in calendar.OfSeason())
        {
            if (running.Row.Type == ACTIVITYTYPE.ActivityGroupBuy && old.GetValueOrDefault(running.Row.Id) is { } before)
                KeepTaken(save, before);
            var kept = old.GetValueOrDefault(running.Row.Id);
            if (BeginFor(save, running, kept) is not { } begin)
                continue;
            var own = kept != null && IsSameRun(begin, kept) ? kept : Begin(save, running, begin);
            foreach (var task in running.Tasks)
                SetOpen(save, own, task, task.Day <= DayOf(begin));
            if (isNewDay || own.LoginDays == 0)
                own.LoginDays++;
            save.Events[running.Row.Id] = own;
        }
    }

    public static CSDTActivityDetail Task(CSDTActivityGroup own, ActivityData task)
    {
        if (!own.Activities.TryGetValue(task.Id, out var state))
            own.Activities.Add(task.Id, state = new CSDTActivityDetail { Id = task.Id });
        return state;
    }

    /// <summary>
    /// Runs of an event are weeks apart, and the midnight at which one began is less than two days away from that of any other time zone.
    /// Records keep the one that they began with: what is counted since then goes on after a journey.
    /// </summary>
    static bool IsSameRun(long begin, CSDTActivityGroup own) => Math.Abs(begin - own.BeginTime) < 2 * EventCalendar.SecondsOfDay;

    /// <summary>Older saves know only from the event's record what was collected of its packages.</summary>
    static void KeepTaken(LocalSave save, CSDTActivityGroup own)
    {
        foreach (var (package, taken) in own.Record.Reward.Where(each => each.Value > save.Taken.GetValueOrDefault(each.Key)).ToList())
            (save.Taken[package], own.Record.Reward[package]) = (taken, 0);
    }

    /// <summary>From 1, for the player.</summary>
    long DayOf(long begin) => Calendar.Today(_clock) - Calendar.DayOf(begin, _clock) + 1;

    /// <summary>Only what happens from then on counts.</summary>
    static void SetOpen(LocalSave save, CSDTActivityGroup own, ActivityData task, bool isOpen)
    {
        var state = Task(own, task);
        if (isOpen && state is { Unlock: false, Progress: 0 } && EventCounters.Total(save, task.Cond) is > 0 and var before)
            own.Record.Process[task.Id] = before;
        state.Unlock = isOpen;
    }

    CSDTActivityGroup Begin(LocalSave save, RunningEvent running, long begin)
    {
        var own = new CSDTActivityGroup { BeginTime = begin, Record = new() };
        if (running.Row.Type == ACTIVITYTYPE.ActivityGroupBuy)
            own.Record.Reward.Add(save.Taken);
        return own;
    }

    /// <summary>When the event began for the player; null if it has nothing for him now.</summary>
    /// <param name="kept">The record, if there is one. It stays where a journey has led back to before the begin.</param>
    long? BeginFor(LocalSave save, RunningEvent running, CSDTActivityGroup? kept)
    {
        long? own = running.Row.Type switch
        {
            _ when running.Row.PageType == ReturnPage => save.Returned,
            // Once for each player, and not once a season.
            ACTIVITYTYPE.ActivityNewPlayer or ACTIVITYTYPE.ActivityFirstPay or ACTIVITYTYPE.ActivityFirstCharge => save.Stat.RegisterTime,
            _ => null,
        };
        if (own == 0 && options.AllEvents)
            own = save.Stat.RegisterTime;
        if (running.Row.Type == ACTIVITYTYPE.ActivityRecruit && save.Base.Level < LevelToRecruit && !options.AllEvents)
            return null;
        if (own is { } begin)
            return begin != 0 && (running.Row.Duration == 0 || DayOf(begin) <= running.Row.Duration) ? begin : null;
        var now = Calendar.Now(_clock);
        return running.Runs(now) || now < running.Begin && kept != null && IsSameRun(running.Begin, kept) ? running.Begin : null;
    }
}
