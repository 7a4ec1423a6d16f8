using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Some events get their times apart from their rows: bonuses and sales.</summary>
sealed class EventTimesFeature(EventCalendar calendar, TimeProvider clock) : Feature
{
    public override void Register(Router router) { }

    /// <summary>After the reply, with which the client makes its events.</summary>
    public override void TellDay(Account account, bool isNewWeek) => account.Notify(CSMsgID.NtfBuffAct, new CSNtfBuffAct
    {
        BuffActs = { calendar.OfSeason()
            .Where(each => each.Row.Type is ACTIVITYTYPE.ActivityLimitTimeBuff or ACTIVITYTYPE.ActivityLimitTimeMall).Select(TimesOf) },
    });

    CSDTBuffAct TimesOf(RunningEvent running)
    {
        var (begin, end) = ((uint)running.Begin, (uint)running.End);
        return new()
        {
            GroupId = running.Row.Id,
            ActType = running.Row.Type,
            ActStatus = running.Runs(Calendar.Now(clock)) ? BUFFACTSTATUS.Start : BUFFACTSTATUS.None,
            ShowTime = begin, StartTime = begin, BuffStartTime = begin,
            EndShowTime = end, EndTime = end, BuffEndTime = end,
        };
    }
}
