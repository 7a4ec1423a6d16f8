/*
 * Counterpart of DamageEarnMagicData for hurt, also a float with its own version.
 */
namespace Mirevo.Client.Battle;

public struct HurtEarnMagicData : IEntityData
{
    public float hurt_earn_magic;
    public byte version;
}
