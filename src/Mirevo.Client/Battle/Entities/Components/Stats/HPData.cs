/*
 * Holds the current hit points; the upper limit is in HPMaxData.
 */
namespace Mirevo.Client.Battle;

public struct HPData : IEntityData
{
    public int hp;
    public byte version;
}
