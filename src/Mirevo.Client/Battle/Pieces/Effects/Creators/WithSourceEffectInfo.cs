/*
 * Stores row and target for an effect that spans two figures; the index passed in is dropped, so
 * the data keeps 0.
 */
namespace Mirevo.Client.Battle;

/// <summary>An effect between two figures.</summary>
public class WithSourceEffectInfo : EffectInfoCreatorManager.ICreator
{
    public void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) =>
        entityManager.Add(logicEntity, new WithSourceEffectInfoData { configIndex = configIndex, targetEntity = targetEntity });
}
