namespace Mirevo.Client.Battle;

/// <summary>The first effect of the row on the figure, the second between it and its target.</summary>
public class EMoWuShiEffectInfo : NormalEffectInfo
{
    public override void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        entityManager.Add(logicEntity, new WithSourceEffectInfoData { configIndex = configIndex, index = 1, targetEntity = targetEntity });
        base.OnCreate(configIndex, entityManager, logicEntity, targetEntity, index);
    }
}
