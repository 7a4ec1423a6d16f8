/*
 * Holds the recovery amount only; the hit points themselves are in HPData.
 */
namespace Mirevo.Client.Battle;

public struct HPRecoverData : IEntityData
{
    public int hp_recover;
    public byte version;
}
