/*
 * Pairs a target entity with a config index, so both must be set together.
 */
namespace Mirevo.Client.Battle;

public struct LingHunShowWeiEffectInfoData : IEntityData
{
    public Entity targetEntity;
    public int configIndex;
}
