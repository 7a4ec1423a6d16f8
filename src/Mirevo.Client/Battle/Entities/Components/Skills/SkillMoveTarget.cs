/*
 * Holds only the target position; InitPosition has where a skill object was launched.
 */
namespace Mirevo.Client.Battle;

public struct SkillMoveTarget : IEntityData
{
    public Vector3 position;
}
