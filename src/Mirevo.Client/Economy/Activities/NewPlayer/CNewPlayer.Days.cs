namespace Mirevo.Client.Economy;

/// <summary>The player's days. The first one ends with the server's next day, however short it is. All times are in seconds.</summary>
public partial class CNewPlayer
{
    /// <summary>When the player began; 0 for nobody who takes part.</summary>
    public long NoviceStartTimeStamp { get; private set; }

    /// <summary>In days.</summary>
    public uint ActivityDuration => Ref?.Duration ?? 0;

    /// <summary>The first change of day after the start.</summary>
    public long NoviceStartNexDateTimeStamp => GetTaskDateTimeStamp(2);

    /// <summary>From 1.</summary>
    public uint CurDay
    {
        get
        {
            var (now, day) = (Util.GetSvrUtcTime(), 1u);
            while (day < ActivityDuration && GetTaskDateTimeStamp(day + 1) < now)
                day++;
            return day;
        }
    }

    public uint RemainDays => ActivityDuration - Math.Min(ActivityDuration, CurDay);

    /// <summary>The end of the last day.</summary>
    public long NoviceEndTimeStamp => GetTaskDateTimeStamp(ActivityDuration + 1);

    private protected override Period Running =>
        NoviceStartTimeStamp > 0 ? new(NoviceStartTimeStamp, NoviceEndTimeStamp - 1) : Period.Never;

    /// <summary>When a day begins.</summary>
    public long GetTaskDateTimeStamp(uint day) => ServerDays.Next(NoviceStartTimeStamp + 1, Math.Max((long)day - 2, 0));
}
