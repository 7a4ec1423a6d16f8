namespace Mirevo.Client.Economy;

/// <summary>An activity whose times aren't in its row: the server tells them apart. It can have a task.</summary>
public abstract class TimedActivity : TaskActivity
{
    /// <summary>When it runs; null until the server has said it.</summary>
    public CSDTBuffAct? CurBuffAct { get; private set; }

    /// <summary>It comes and goes within the time in which it is shown.</summary>
    protected virtual bool HasTimesOfDay => false;

    public override string TimeLeft => Now switch
    {
        State.WillOpen => Localization.GetText("Activity_TimeLimitBuff_Tips_5"),
        State.Open when ShowsSeconds => Util.GetTimeRemain2(UntilChange),
        State.Open => Utility.GetCountDownDayStrMall(End - Util.GetSvrUtcTime()),
        _ => Localization.GetText("Activity_Accumulate_End"),
    };

    /// <summary>On its last day.</summary>
    public override bool ShowsSeconds => Now == State.Open && UntilChange < Util.DAY_MILLION_SECONDS;

    public override long UntilChange => (Now == State.Open ? End : Begin) - Util.GetSvrUtcTime();

    private protected override Period Running => CurBuffAct is { } times ? new(times.StartTime, times.EndTime - 1L) : base.Running;

    protected override State Now
    {
        get
        {
            var now = Util.GetSvrUtcTime();
            if (CurBuffAct is not { } times || now < times.ShowTime)
                return State.Init;
            if (Begin <= now && now < End)
                return State.Open;
            if (now >= times.EndShowTime)
                return State.Finished;
            return now < Begin || HasTimesOfDay ? State.WillOpen : State.Closed;
        }
    }

    long Begin => (HasTimesOfDay ? CurBuffAct?.BuffStartTime : CurBuffAct?.StartTime) ?? 0;

    long End => (HasTimesOfDay ? CurBuffAct?.BuffEndTime : CurBuffAct?.EndTime) ?? 0;

    public override bool InitConfig()
    {
        base.InitConfig();
        return true;
    }

    public override bool OpenUI() => Now is State.WillOpen or State.Open;

    public override void UpdateBuffActivity(CSNtfBuffAct ntf) =>
        CurBuffAct = ntf.BuffActs.FirstOrDefault(each => each.GroupId == GroupId) ?? CurBuffAct;
}
