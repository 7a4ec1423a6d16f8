namespace Mirevo.Client.Economy;

/// <summary>A chest that glows until it is opened.</summary>
public class OpenZTBoxAnimationEvent : OpenBoxAnimationEvent
{
    Node? _idleEffect;

    public override void AddDownBoxEffect()
    {
        base.AddDownBoxEffect();
        _idleEffect = Add("jinyin_idle_bone01", "Bone001");
    }

    public override void AddWobbleEffect()
    {
        Add("jinyin_huang_Bone001_" + Qulity, "Bone001");
        Add("niao_huang_Bone003_cheng", "Bone003");
        Play("XY_Shake");
        Play("XY_Star_Shake");
        Remove(ref _idleEffect);
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        _idleEffect = null;
    }
}
