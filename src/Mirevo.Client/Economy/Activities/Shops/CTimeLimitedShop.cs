namespace Mirevo.Client.Economy;

/// <summary>A few things cost less for some days. They lie in a department of the mall that has no door.</summary>
public class CTimeLimitedShop : TimedActivity
{
    public override int ATType => ActivityType.TimeLimitedShop;
    public override uint AttachType => AttachTab.UIHallTimeLimitedShop;
    public override bool CanShowForReview => true;
    protected override Reminder Reminds => Reminder.Once;

    /// <summary>Where its offers lie.</summary>
    public uint MallTab => Ref?.BuffEffects.FirstOrDefault(static effect => effect.Type == (uint)BuffEffectType.Mall)?.Value ?? 0;

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_TimeLimitedShop);
}
