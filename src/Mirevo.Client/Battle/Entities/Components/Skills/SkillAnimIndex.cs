/*
 * Holds a single index, without a version to show that it changed.
 */
namespace Mirevo.Client.Battle;

public struct SkillAnimIndex : IEntityData
{
    public int skillAnimIndex;
}
