/*
 * Hands the target to BattleJingJiSystem, which grows the thorns; row and index are not passed on.
 */
namespace Mirevo.Client.Battle;

public class JingjiEffectInfo : EffectInfoCreatorManager.ICreator
{
    public void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) =>
        entityManager.Add(logicEntity, new JingJiDataEffectInfo { targetEntity = targetEntity });
}
