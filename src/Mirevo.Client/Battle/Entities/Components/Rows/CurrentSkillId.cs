/*
 * Holds a skill's id, apart from the row number in SkillConfigIndex.
 */
namespace Mirevo.Client.Battle;

public struct CurrentSkillId : IEntityData
{
    public int skillId;
}
