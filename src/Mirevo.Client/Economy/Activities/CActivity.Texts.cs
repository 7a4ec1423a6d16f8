namespace Mirevo.Client.Economy;

/// <summary>What windows say about times.</summary>
public abstract partial class CActivity
{
    /// <summary>First and last day.</summary>
    public virtual string GetBaginAndEndTimeSm() => Running is { IsLimited: true } time
        ? Dates(Util.GetSvrDateTime(time.Begin), Util.GetSvrDateTime(time.End))
        : "";

    /// <summary>How long it has been running; empty if it isn't.</summary>
    public virtual string GetOpenTimeCountdown() => IsUnderWay ? Remaining(Util.GetSvrUtcTime() - Running.Begin) : "";

    /// <summary>How long it goes on; empty if it isn't running.</summary>
    public virtual string GetCloseTimeCountdown() => IsUnderWay ? Remaining(Running.End - Util.GetSvrUtcTime()) : "";

    /// <summary>How long it goes on, or that it will begin or is over. Empty for what has no end.</summary>
    public virtual string TimeLeft => Running.End == long.MaxValue ? ""
        : IsUnderWay ? TimeParts == 0 ? GetCloseTimeCountdown() : Util.TimeToString((uint)UntilChange, TimeParts, bSimple: true)
        : Localization.GetText(Util.GetSvrUtcTime() < Running.Begin ? $"{Phases}_Start" : $"{Phases}_End");

    /// <summary>Number of units in <see cref="TimeLeft"/>, down to seconds; 0 for days with hours, or hours with minutes.</summary>
    protected virtual int TimeParts => 0;

    /// <summary><see cref="TimeLeft"/> changes each second.</summary>
    public virtual bool ShowsSeconds => IsUnderWay && TimeParts > 0;

    /// <summary>Begins the keys of the texts for the time before and after it.</summary>
    protected virtual string Phases => "Activity_Accumulate";

    /// <summary>Seconds until it begins or ends, for clocks.</summary>
    public virtual long UntilChange => (IsUnderWay ? Running.End : Running.Begin) - Util.GetSvrUtcTime();

    /// <summary>Tells that it is over.</summary>
    public virtual void ShowActivityEndTips()
    {
        var name = AT switch
        {
            ACTIVITYTYPE.ActivityNewPlayer => "Activity_Novice",
            ACTIVITYTYPE.ActivityFirstCharge or ACTIVITYTYPE.ActivityFirstPay => "Activity_FirstCharge",
            ACTIVITYTYPE.ActivityFriendsIngame => "Activity_Invite",
            ACTIVITYTYPE.ActivityAllFight => "Activity_WeMatch",
            ACTIVITYTYPE.ActivityRealationshipStar => "Activity_LuckyStar",
            ACTIVITYTYPE.ActivityReturn => "HallReturnTitleAwardBox",
            ACTIVITYTYPE.ActivityCrvvipRedPacket => "Chirra_Big_Player_Tips_12",
            _ => "",
        };
        if (name != "")
            UIPopupTips.Show(Localization.GetText(name) + Localization.GetText("BattlePassport_Tips_14"));
    }

    protected static string Dates(DateTime begin, DateTime end) =>
        Localization.GetText("Activity_CollectItems_Duration_2", begin.Year, begin.Month, begin.Day, end.Year, end.Month, end.Day);

    static string Remaining(long seconds) => Utility.GetCountDownDayStrMall(Math.Clamp(seconds, 0, int.MaxValue));
}
