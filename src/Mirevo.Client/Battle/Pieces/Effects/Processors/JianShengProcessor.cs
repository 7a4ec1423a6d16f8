namespace Mirevo.Client.Battle;

/// <summary>Shows an effect on the caster for as long as the skill object is there.</summary>
public class JianShengProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var source = EffectOwners.SourceOf(eEntity, eManager);
        if (!eManager.Has<SkillAnimEffectInfo>(source) || BattleWorld.instance is not { bindEffectSystem: { } binding })
            return;
        if (BattleLogicHelper.GetJianshengAnimConfig(new BattleSkillObject(eManager.Get<CPPPtr>(eEntity).cppPointer,
            false).id) is { } config)
            eManager.Write<SkillAnimEffectInfo>(source).handle =
                binding.AddCharacterBindEffect(source, AttachTargetType.SnapToTarget, config.pos,
                    SkinHelper.GetEffectSkinPathAutoCheck(config.effectUrl, source), default, AttachBonePositionComponent.FollowAll, null);
        FighterLook.Act(source, eManager, AnimationId.Action.SKILL_2);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var source = EffectOwners.SourceOf(eEntity, eManager);
        if (!eManager.TryGet<SkillAnimEffectInfo>(source, out var effect))
            return;
        if (effect.handle != 0)
            BattleWorld.instance?.bindEffectSystem.RemoveBindEffect(effect.handle);
        eManager.Write<SkillAnimEffectInfo>(source).handle = 0;
        FighterLook.Act(source, eManager, AnimationId.Action.IDLE);
    }
}
