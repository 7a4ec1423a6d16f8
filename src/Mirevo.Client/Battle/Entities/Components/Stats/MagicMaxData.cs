/*
 * Versioned apart from MagicData, so limit and current value can change separately.
 */
namespace Mirevo.Client.Battle;

public struct MagicMaxData : IEntityData
{
    public int magic_max;
    public byte version;
}
