namespace Mirevo.Client.Battle;

/// <summary>Buffs always show the first effect of the row.</summary>
public class TianYaMoKeEffectInfo : NormalEffectInfo
{
    public override void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) =>
        base.OnCreate(configIndex, entityManager, logicEntity, targetEntity, entityManager.Has<BuffPerformerType>(logicEntity) ? 0 : index);
}
