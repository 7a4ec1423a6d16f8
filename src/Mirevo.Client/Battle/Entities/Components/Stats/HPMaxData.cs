/*
 * Has a version of its own, so the maximum can change without touching HPData.
 */
namespace Mirevo.Client.Battle;

public struct HPMaxData : IEntityData
{
    public int hp_max;
    public byte version;
}
