namespace Mirevo.Client.Battle;

/// <summary>Gone for a while.</summary>
public class HuiJinProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager) =>
        FighterLook.Show(EffectOwners.CarrierOf(eEntity, eManager), eManager, false);

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        FighterLook.Show(owner, eManager, true);
        FighterLook.Act(owner, eManager, AnimationId.Action.SKILL_2);
    }
}
