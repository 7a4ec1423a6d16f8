namespace Mirevo.LocalServer.Events;

/// <summary>
/// Which events run when. Each season of eight weeks has the same: the table names the week of an event, and how many days it lasts, up to
/// a Sunday. Those without a week always run, and begin for each player on another day.
/// </summary>
sealed class EventCalendar(Tables tables, ServerOptions options)
{
    public const long SecondsOfDay = 24 * 60 * 60;

    const int WeeksOfSeason = 8, DaysOfWeek = 7, Themes = 3;

    readonly TimeProvider _clock = options.Clock;
    (DateTime Day, IReadOnlyList<RunningEvent> Events) _known = (default, []);

    /// <summary>All events of this season, with their times. The client is told of them at once.</summary>
    public IReadOnlyList<RunningEvent> OfSeason()
    {
        var today = _clock.GetLocalNow().Date;
        if (_known.Day != today)
            _known = (today, Find());
        return _known.Events;
    }

    /// <returns>An event as it was when it began then, maybe in another season; null if the table has it no longer.</returns>
    public RunningEvent? Past(uint id, long begin) => tables.EventGroups.Datas.FirstOrDefault(row => row.Id == id) is { } row
        ? new(row, [.. tables.EventTasks.Datas.Where(task => task.GroupId == id)], begin, Math.Min(Calendar.Now(_clock),
            begin + (row.Duration == 0 ? WeeksOfSeason * DaysOfWeek : row.Duration) * SecondsOfDay) - 1)
        : null;

    IReadOnlyList<RunningEvent> Find()
    {
        var season = tables.CurrentSeason(_clock);
        var monday = Begin(season);
        var tasks = tables.EventTasks.Datas.ToLookup(task => task.GroupId);
        return [.. tables.EventGroups.Datas.Where(row => options.AllEvents || row.Open && IsOfTheme(row, season))
            .Select(row => At(row, [.. tasks[row.Id]], monday))];
    }

    /// <summary>The season's first Monday. A season that is longer than usual has its events again and again.</summary>
    DateTime Begin(SeasonData? season)
    {
        var today = _clock.GetLocalNow().Date;
        var first = Calendar.MondayOf(season == null ? today : Calendar.Date(season.BeginDate));
        return first.AddDays((today - first).Days / (WeeksOfSeason * DaysOfWeek) * WeeksOfSeason * DaysOfWeek);
    }

    /// <summary>0 between seasons.</summary>
    public static uint ThemeOf(SeasonData? season) => season == null ? 0 : (season.Id - 1) % Themes + 1;

    static bool IsOfTheme(ActivityGroupData row, SeasonData? season) => row.ActivityId == 0 || row.ActivityId == ThemeOf(season);

    RunningEvent At(ActivityGroupData row, IReadOnlyList<ActivityData> tasks, DateTime monday)
    {
        var (begin, end) = (monday, monday.AddDays(WeeksOfSeason * DaysOfWeek));
        if (row.PrivateData != 0 && !options.AllEvents)
        {
            var weeks = ((int)row.Duration + DaysOfWeek - 1) / DaysOfWeek;
            end = monday.AddDays(((int)row.PrivateData - 1 + weeks) * DaysOfWeek);
            begin = end.AddDays(-row.Duration);
        }
        var shown = row.Clone();
        var running = new RunningEvent(shown, tasks, Calendar.Seconds(begin, _clock), Calendar.Seconds(end, _clock) - 1);
        (shown.Open, shown.Zone) = (true, "0");
        shown.BeginShowTime = shown.BeginTime = Calendar.Text(running.Begin);
        shown.EndShowTime = shown.EndTime = Calendar.Text(running.End);
        return running;
    }
}

/// <param name="Row">With its times, in UTC.</param>
/// <param name="Begin">In Unix seconds, like <paramref name="End"/>.</param>
/// <param name="End">Its last second.</param>
sealed record RunningEvent(ActivityGroupData Row, IReadOnlyList<ActivityData> Tasks, long Begin, long End)
{
    public bool Runs(long now) => Begin <= now && now <= End;
}
