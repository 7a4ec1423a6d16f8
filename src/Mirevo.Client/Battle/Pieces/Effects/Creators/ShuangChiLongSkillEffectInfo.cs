/*
 * Swaps the index for a buff before the normal request is made, so that variant follows the
 * caster's skillAnimIndex.
 */
namespace Mirevo.Client.Battle;

/// <summary>Buffs look like the skill they come from.</summary>
public class ShuangChiLongSkillEffectInfo : NormalEffectInfo
{
    public override void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        // If the source is gone or has no SkillAnimIndex, the index passed in stays.
        if (entityManager.Has<BuffPerformerType>(logicEntity)
            && entityManager.TryGet<SkillAnimIndex>(EffectOwners.SourceOf(logicEntity, entityManager), out var skill))
            index = skill.skillAnimIndex;
        base.OnCreate(configIndex, entityManager, logicEntity, targetEntity, index);
    }
}
