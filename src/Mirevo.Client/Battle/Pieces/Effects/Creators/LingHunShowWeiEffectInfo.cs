/*
 * Leaves row and target on the entity for BattleLingHunShowWeiSystem, which builds the four pieces
 * from them.
 */
namespace Mirevo.Client.Battle;

public class LingHunShowWeiEffectInfo : EffectInfoCreatorManager.ICreator
{
    public void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) =>
        entityManager.Add(logicEntity, new LingHunShowWeiEffectInfoData { targetEntity = targetEntity, configIndex = configIndex });
}
