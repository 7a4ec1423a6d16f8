/*
 * Asks for a normal effect through the base class, then adds ChaoXiBlowUpEffectInfoData to the
 * same entity as a further mark.
 */
namespace Mirevo.Client.Battle;

public class ChaoXiBlowUpEffectInfo : NormalEffectInfo
{
    public override void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        base.OnCreate(configIndex, entityManager, logicEntity, targetEntity, index);
        entityManager.Add<ChaoXiBlowUpEffectInfoData>(logicEntity);
    }
}
