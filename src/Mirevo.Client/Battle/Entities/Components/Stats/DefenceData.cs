/*
 * One version covers both defences; the physical one is whole, the magic one may have fractions.
 */
namespace Mirevo.Client.Battle;

public struct DefenceData : IEntityData
{
    public int physic_defence;
    public float magic_defence;
    public byte version;
}
