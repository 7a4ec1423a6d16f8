/*
 * Refers to one character entity and carries nothing else about the buff effect.
 */
namespace Mirevo.Client.Battle;

public struct BuffEffectInfoTarget : IEntityData
{
    public Entity characterEntity;
}
