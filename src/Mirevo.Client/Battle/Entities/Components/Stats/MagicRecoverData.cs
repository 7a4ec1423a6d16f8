/*
 * Holds the recovery amount only; the magic itself is in MagicData.
 */
namespace Mirevo.Client.Battle;

public struct MagicRecoverData : IEntityData
{
    public int magic_recover;
    public byte version;
}
