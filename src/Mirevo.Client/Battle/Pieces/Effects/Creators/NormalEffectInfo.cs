/*
 * Turns a request into a NormalEffectInfoData on the entity and serves other creators as their
 * base step.
 */
namespace Mirevo.Client.Battle;

/// <summary>An effect on a figure, or one that a skill object carries.</summary>
public class NormalEffectInfo : EffectInfoCreatorManager.ICreator
{
    public virtual void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        // A fighter is its own target, whatever was passed in.
        entityManager.Add(logicEntity, new NormalEffectInfoData
        {
            index = index,
            configIndex = configIndex,
            targetEntity = entityManager.Has<CharacterPerformerType>(logicEntity) ? logicEntity : targetEntity,
            isSkillObject = entityManager.Has<SkillObjectPerformerType>(logicEntity),
        });
        // Marks left from an earlier effect would make the new one count as done.
        entityManager.Remove<EffectLoadComplete>(logicEntity);
        entityManager.Remove<BattleEffectInfoPlayAudioSystem.NormalEffectPlayComplete>(logicEntity);
    }
}
