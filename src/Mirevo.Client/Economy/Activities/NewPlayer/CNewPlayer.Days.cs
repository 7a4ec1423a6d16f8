namespace Mirevo.Client.Economy;

/// <summary>The player's days. The first one ends with the server's next day, however short it is. All times are in seconds.</summary>
public partial class CNewPlayer
{
    /// <summary>When the player began; 0 for nobody who takes part.</summary>
    public long NoviceStartTimeStamp { get; private set; }

    /// <summary>In days.</summary>
    public uint ActivityDuration => Ref?.Duration ?? 0;

    /// <summary>The first change of day after the start.</summary>
    public long NoviceStartNexDateTimeStamp => SelfPlayerInfo.NextDayFrom(NoviceStartTimeStamp);

    /// <summary>From 1.</summary>
    public uint CurDay
    {
        get
        {
            var past = Util.GetSvrUtcTime() - NoviceStartNexDateTimeStamp;
            return past <= 0 ? 1 : (uint)Math.Min(ActivityDuration, (past + Util.DAY_MILLION_SECONDS - 1) / Util.DAY_MILLION_SECONDS + 1);
        }
    }

    public uint RemainDays => ActivityDuration - Math.Min(ActivityDuration, CurDay);

    /// <summary>The end of the last day.</summary>
    public long NoviceEndTimeStamp => NoviceStartNexDateTimeStamp + ((long)ActivityDuration - 1) * Util.DAY_MILLION_SECONDS;

    private protected override Period Running =>
        NoviceStartTimeStamp > 0 ? new(NoviceStartTimeStamp, NoviceEndTimeStamp - 1) : Period.Never;

    /// <summary>When a day begins.</summary>
    public long GetTaskDateTimeStamp(uint day) => NoviceStartNexDateTimeStamp + Math.Max((long)day - 2, 0) * Util.DAY_MILLION_SECONDS;
}
