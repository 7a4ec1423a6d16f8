/*
 * Refers to one target entity, with no row or index beside it.
 */
namespace Mirevo.Client.Battle;

public struct JingJiDataEffectInfo : IEntityData
{
    public Entity targetEntity;
}
