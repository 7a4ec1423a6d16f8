/*
 * Tells whether a skill is complete; a default value says it is not.
 */
namespace Mirevo.Client.Battle;

public struct SkillUseState : IEntityData
{
    public bool isSkillComplete;
}
