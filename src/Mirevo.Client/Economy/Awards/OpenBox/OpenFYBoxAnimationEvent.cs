namespace Mirevo.Client.Economy;

/// <summary>A sealed chest, which rises out of the ground.</summary>
public class OpenFYBoxAnimationEvent : OpenBoxAnimationEvent
{
    Node? _wobbleEffect;

    protected override (string Effect, string Sound) Arrival => ("shangsheng_cheng", "FY_Born");

    protected override (string Effect, string Sound) Burst => ("fengyin_zha_", "FY_Exposure_1");

    public override void AddDownBoxEffect()
    {
        base.AddDownBoxEffect();
        Add("shangsheng_Dummy001_cheng", "Dummy001");
    }

    public override void AddWobbleEffect()
    {
        _wobbleEffect = Add("fengyin_huang_" + Qulity, "Dummy001");
        Play("FY_Shake");
    }

    /// <summary>It holds still before it bursts.</summary>
    public void ClearWobbleEffect() => Remove(ref _wobbleEffect);

    protected override void HookDisable()
    {
        base.HookDisable();
        _wobbleEffect = null;
    }
}
