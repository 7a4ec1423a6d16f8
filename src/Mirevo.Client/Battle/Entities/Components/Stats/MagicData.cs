/*
 * Holds the current magic; the upper limit is in MagicMaxData.
 */
namespace Mirevo.Client.Battle;

public struct MagicData : IEntityData
{
    public int magic;
    public byte version;
}
