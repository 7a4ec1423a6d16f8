/*
 * Asks for the normal effect and adds one of three marks, by whether a fighter, a buff or a skill
 * object asks.
 */
namespace Mirevo.Client.Battle;

public class ChaoXiEffectInfo : NormalEffectInfo
{
    public override void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        base.OnCreate(configIndex, entityManager, logicEntity, targetEntity, index);
        // Just the fighter's mark carries the row; BattleChaoXiEffectInfoSystem reads
        // EffectInfoConfigIndex for the other two.
        if (entityManager.Has<CharacterPerformerType>(logicEntity))
            entityManager.Add(logicEntity, new ChaoXiSkillEffectInfo { configIndex = configIndex });
        else if (entityManager.Has<BuffPerformerType>(logicEntity))
            entityManager.Add<ChaoXiBuffEffectInfo>(logicEntity);
        else if (entityManager.Has<SkillObjectPerformerType>(logicEntity))
            entityManager.Add<ChaoXiSkillObjectEffectInfo>(logicEntity);
    }
}
