/*
 * Holds the magic earned by damage as a float, so fractions are kept.
 */
namespace Mirevo.Client.Battle;

public struct DamageEarnMagicData : IEntityData
{
    public float damage_earn_magic;
    public byte version;
}
