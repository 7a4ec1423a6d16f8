/*
 * Holds the attack range as a whole number, with a version beside it.
 */
namespace Mirevo.Client.Battle;

public struct AttackRangeData : IEntityData
{
    public int atk_range;
    public byte version;
}
