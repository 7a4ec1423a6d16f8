/*
 * Requests the effect that BattleChenLunShouWeiEffectInfoSystem loads, and clears the mark that
 * would keep it from loading again.
 */
namespace Mirevo.Client.Battle;

public class ChenLunShouWeiEffectInfo : EffectInfoCreatorManager.ICreator
{
    public void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        // Variant 0 if the carrier cast the buff itself, otherwise 1.
        var isForOther = EffectOwners.SourceOf(logicEntity, entityManager) != EffectOwners.CarrierOf(logicEntity, entityManager);
        entityManager.Add(logicEntity, new ChenLunShouWeiInfo { configIndex = configIndex, index = isForOther ? 1 : 0 });
        entityManager.Remove<EffectLoadComplete>(logicEntity);
    }
}
