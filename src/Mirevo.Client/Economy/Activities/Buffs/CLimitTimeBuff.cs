namespace Mirevo.Client.Economy;

/// <summary>More experience or candy for a while, or ranks that nobody can lose. A task gives something on top.</summary>
public partial class CLimitTimeBuff : TimedActivity
{
    const float Whole = 10_000;

    public override int ATType => ActivityType.LimitTimeBuff;
    public override uint AttachType => Ref is { UIStylePhone: not 0 and var page } ? page : AttachTab.UIHallLimitTimeBuff;
    protected override Reminder Reminds => Reminder.Daily;

    public TaskInfo? Task => Tasks.FirstOrDefault();

    /// <summary>Protected ranks come and go within the event; the page stays.</summary>
    protected override bool HasTimesOfDay => AttachType == AttachTab.UILimitTimeProtectDan;

    /// <summary>Its row can add something to the days.</summary>
    public override string GetBaginAndEndTimeSm() => Localization.GetCfgText(Ref?.ShowParam) is { Length: > 0 } more
        ? $"{base.GetBaginAndEndTimeSm()} ({more})" : base.GetBaginAndEndTimeSm();

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityTimeLimtedBuff);

    /// <summary>Its times, if it has this effect and has begun.</summary>
    public CSDTBuffAct? GetBuffStartByType(BuffEffectType type) =>
        CurBuffAct is { ActStatus: BUFFACTSTATUS.Start } times && Effect(type) != null ? times : null;

    /// <summary>What experience or candy is multiplied with; 1 without this effect.</summary>
    public float GetTimeLimitAddCount(BuffEffectType type) => 1 + (Effect(type)?.Value ?? 0) / Whole;

    protected override Action? WayTo(ActivityData row) => static () => FunctionSkip.OpenUI("UIHallMain", null);

    BuffEffect? Effect(BuffEffectType type) => Ref?.BuffEffects.FirstOrDefault(effect => effect.Type == (uint)type);
}
