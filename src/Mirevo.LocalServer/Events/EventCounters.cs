namespace Mirevo.LocalServer.Events;

/// <summary>Tasks that no match advances: what they ask for is counted elsewhere.</summary>
static class EventCounters
{
    /// <summary>What the player has done of it in all; 0 also for tasks that aren't counted in this way.</summary>
    public static uint Total(LocalSave save, Cond task) => task.Type switch
    {
        CONDTYPE.AccumulativeCost => (uint)Math.Min(save.Spent.GetValueOrDefault((uint)task.Para[1]), uint.MaxValue),
        CONDTYPE.FirstPay => (uint)save.Paid.Values.Sum(static times => times),
        CONDTYPE.AccumulativePay => (uint)Math.Min(save.PaidDonuts, uint.MaxValue),
        CONDTYPE.AccumulativeFollowEachOther => (uint)save.Follows.Count,
        CONDTYPE.ObserveDuration => save.WatchedMatches,
        _ => 0,
    };

    /// <summary>All players together play 8 matches in 3 seconds.</summary>
    public static long MatchesOfAll(long seconds) => Math.Max(0, seconds) * 8 / 3;

    /// <summary>How far the task is since the event has begun; null if only matches or requests advance it.</summary>
    public static uint? Progress(LocalSave save, CSDTActivityGroup own, IReadOnlyList<ActivityData> all, ActivityData task, long now) =>
        task.Cond.Type switch
        {
            CONDTYPE.AccountLevel => save.Base.Level,
            CONDTYPE.AccumulativeLogin => own.LoginDays,
            // They are counted in all, and not for each match.
            CONDTYPE.AllFightTotal => MatchesOfAll(now - own.BeginTime) >= task.Cond.Para[0] ? (uint)task.Cond.Para[0] : null,
            CONDTYPE.AccumulativeNewPlayerTask => (uint)all.Count(other => other.Day > 0 && IsDone(own, other)),
            CONDTYPE.FirstPay or CONDTYPE.AccumulativePay or CONDTYPE.AccumulativeCost or CONDTYPE.AccumulativeFollowEachOther
                or CONDTYPE.ObserveDuration =>
                Total(save, task.Cond) is var total && own.Record.Process.GetValueOrDefault(task.Id) is var before && total > before
                    ? total - before : 0,
            _ => null,
        };

    public static bool IsDone(CSDTActivityGroup own, ActivityData task) => EventState.Task(own, task).Progress >= task.Cond.Para[0];
}
