/*
 * Holds the current action and a version; a default value means IDLE, the first member.
 */
namespace Mirevo.Client.Battle;

public struct AnimationId : IEntityData
{
    public enum Action
    {
        IDLE,
        MOVE,
        JUMP,
        SKILL_1,
        SKILL_2,
        SKILL_3,
        ATTACK_1,
        ATTACK_2,
        DIZZY,
        CATCH,
        VICTORY,
        EXCITE,
        BORN,
        DEAD,
    }

    public Action currentAction;
    /// <summary>
    /// Only 256 values, so compare versions for equality, not for order.
    /// </summary>
    public byte version;
}
